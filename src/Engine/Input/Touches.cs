namespace Driftrow.Engine.Input;

/// <summary>The active touches in the order they began, including the primary pointer while it is pressed.</summary>
public static class Touches
{
    public static int Count => Host.Current.Input.Touches.Count;

    public static Touch At(int index) => Host.Current.Input.Touches[index];
}
