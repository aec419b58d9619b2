namespace Norvella.CrossPromo;

internal static class AdUsage
{
    /// <summary>Reports the use of a destroyed ad; returns false if that is only logged.</summary>
    public static bool Check(bool isDestroyed)
    {
        if (!isDestroyed)
            return true;
        Exceptions.Throw(
            new InvalidOperationException("This ad is disposed and should no longer be used. Request new ad through the service.")
        );
        return false;
    }
}
