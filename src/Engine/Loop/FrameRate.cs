namespace Driftrow.Engine;

/// <summary>The rendering frame rate. The simulation runs at <see cref="Clock.TargetRate"/> regardless.</summary>
public static class FrameRate
{
    private static readonly PerHost<int> currentLimit = new();
    private static readonly PerHost<Action<float>?> listeners = new();

    /// <summary>Raised once for each drawn frame, with its real duration in seconds.</summary>
    public static event Action<float>? FrameDrawn
    {
        add => listeners.Value += value;
        remove => listeners.Value -= value;
    }

    /// <summary>The maximum frames per second; 0 follows the display's refresh rate.</summary>
    public static int Limit
    {
        get => currentLimit.Value;
        set => currentLimit.Value = Math.Max(0, value);
    }

    internal static void Report(float seconds) => Guard.Raise(listeners.Value, seconds);
}
