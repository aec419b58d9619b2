namespace Driftrow.Engine;

/// <summary>How often frames are drawn. The rules keep the pace of <see cref="Clock.TargetRate"/> whatever it is.</summary>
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

    /// <summary>The most frames a second; 0 leaves it to the display.</summary>
    public static int Limit
    {
        get => CurrentLimit.Value;
        set => CurrentLimit.Value = Math.Max(0, value);
    }

    internal static void Report(float seconds) => Guard.Raise(Listeners.Value, seconds);
}
