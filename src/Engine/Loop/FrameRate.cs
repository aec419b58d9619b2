namespace Driftrow.Engine;

/// <summary>The rendering frame rate. The simulation runs at <see cref="Clock.TargetRate"/> regardless.</summary>
public static class FrameRate
{
    private static readonly PerHost<int> CurrentLimit = new();
    private static readonly PerHost<Action<float>?> Listeners = new();

    /// <summary>Raised once for each drawn frame, with its real duration in seconds.</summary>
    public static event Action<float>? FrameDrawn
    {
        add => Listeners.Value += value;
        remove => Listeners.Value -= value;
    }

    /// <summary>The maximum frames per second; 0 follows the display's refresh rate.</summary>
    public static int Limit
    {
        get => CurrentLimit.Value;
        set => CurrentLimit.Value = Math.Max(0, value);
    }

    internal static void Report(float seconds) => Guard.Raise(Listeners.Value, seconds);
}
