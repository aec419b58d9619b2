namespace Driftrow.Engine.Input;

/// <summary>All fingers that touch the window, first come first; the primary pointer is one of them while it is pressed.</summary>
public static class Touches
{
    public static int Count => Host.Current.Input.Touches.Count;

    public static Touch At(int index) => Host.Current.Input.Touches[index];
}
