namespace Driftrow.Engine;

/// <summary>The clocks of one host. Each step of the rules moves them on together.</summary>
public sealed class FrameClock
{
    /// <summary>After a stall the game moves on by no more than this in one frame.</summary>
    public const float LongestDelta = 0.1f;

    private readonly ITimeSource source;
    private double time;
    private double physicsLead;
    private float delta;
    private DateTimeOffset? heldNow;

    internal FrameClock(ITimeSource source) => this.source = source;

    /// <summary>Counts the steps; 0 before the first.</summary>
    public long Frame { get; private set; }

    /// <summary>Seconds of the game: scaled, and still while the scale is 0.</summary>
    public double Time => time;

    /// <summary>Game seconds of this step; the fixed length inside a physics step.</summary>
    public float Delta => InPhysics ? FixedDelta : delta;

    /// <summary>How fast the game's time runs; 0 stops it.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>Seconds on the wall since the last step.</summary>
    public float UnscaledDelta { get; private set; }

    /// <summary>Length of a physics step in game seconds.</summary>
    public float FixedDelta => 1f / TargetRate;

    /// <summary>Steps of the rules in a second.</summary>
    public int TargetRate { get; set; } = 30;

    /// <summary>Seconds on the wall since the start, up to this step; time spent in the background does not count.</summary>
    public double Realtime { get; private set; }

    public DateTimeOffset Now => heldNow ?? source.Now;

    internal bool InPhysics { get; private set; }

    internal void Advance(double seconds)
    {
        // The first frame has nothing to catch up with.
        if (Frame++ == 0)
            seconds = 0;
        UnscaledDelta = (float)seconds;
        Realtime += seconds;
        delta = Math.Min((float)seconds, LongestDelta) * Scale;
        time += delta;
        physicsLead += delta;
    }

    /// <summary>Enters the next physics step, if game time has come far enough for one.</summary>
    internal bool EnterPhysics()
    {
        // Half a thousandth forgives the rounding of sums, so that one frame keeps meaning one step.
        InPhysics = physicsLead >= FixedDelta - 0.0005f;
        if (InPhysics)
            physicsLead -= FixedDelta;
        return InPhysics;
    }

    /// <summary>Lets the wall clock show an earlier moment, for steps that hear late of a sleep that began then.</summary>
    internal void HoldNow(DateTimeOffset? moment) => heldNow = moment;
}
