namespace Norvella.CrossPromo;

internal static class AdUsage
{
    /// <summary>
    /// Returns true if the ad is usable. For a destroyed ad it throws, or returns false where exceptions are only logged.
    /// </summary>
    public static bool CheckNotDestroyed(bool isDestroyed)
    {
        if (!isDestroyed)
            return true;
        Exceptions.Throw(
            new InvalidOperationException("This ad is disposed and should no longer be used. Request new ad through the service.")
        );
        return false;
    }
}
