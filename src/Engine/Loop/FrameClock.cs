namespace Driftrow.Engine;

/// <summary>The clocks of one host. Each simulation step advances them together.</summary>
public sealed class FrameClock
{
    /// <summary>The upper limit of a frame's game time in seconds, before scaling; it applies after a stall.</summary>
    public const float MaxDelta = 0.1f;

    private readonly ITimeSource source;
    private double time;
    private double physicsAccumulator;
    private float delta;
    private DateTimeOffset? nowOverride;

    internal FrameClock(ITimeSource source) => this.source = source;

    /// <summary>The number of the current step; 0 before the first.</summary>
    public long Frame { get; private set; }

    /// <summary>Game time in seconds, affected by <see cref="Scale"/>.</summary>
    public double Time => time;

    /// <summary>The length of this step in game seconds; <see cref="FixedDelta"/> inside a physics step.</summary>
    public float Delta => InPhysics ? FixedDelta : delta;

    /// <summary>How fast the game's time runs; 0 stops it.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Real seconds since the previous step.</summary>
    public float UnscaledDelta { get; private set; }

    /// <summary>Length of a physics step in game seconds.</summary>
    public float FixedDelta => 1f / TargetRate;

    /// <summary>Simulation steps per second.</summary>
    public int TargetRate { get; set; } = 30;

    /// <summary>Real seconds from the start up to this step, excluding time spent in the background.</summary>
    public double Realtime { get; private set; }

    public DateTimeOffset Now => nowOverride ?? source.Now;

    internal bool InPhysics { get; private set; }

    internal void Advance(double seconds)
    {
        // The first frame has nothing to catch up with.
        if (Frame++ == 0)
            seconds = 0;
        UnscaledDelta = (float)seconds;
        Realtime += seconds;
        delta = Math.Min((float)seconds, MaxDelta) * Scale;
        time += delta;
        physicsAccumulator += delta;
    }

    /// <summary>Begins the next physics step if enough game time has accumulated; returns whether it did.</summary>
    internal bool TryBeginPhysicsStep()
    {
        // The tolerance absorbs rounding errors, so that each frame runs exactly one physics step.
        InPhysics = physicsAccumulator >= FixedDelta - 0.0005f;
        if (InPhysics)
            physicsAccumulator -= FixedDelta;
        return InPhysics;
    }

    /// <summary>Overrides <see cref="Now"/>, so that pause callbacks raised after a system sleep see the time at which it began.</summary>
    internal void OverrideNow(DateTimeOffset? moment) => nowOverride = moment;
}
