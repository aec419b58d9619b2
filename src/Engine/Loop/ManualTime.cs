namespace Driftrow.Engine;

/// <summary>A time source that is advanced manually, for tests and tools.</summary>
public sealed class ManualTime : ITimeSource
{
    public ManualTime(DateTimeOffset? start = null) => Now = start ?? new DateTimeOffset(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);

    public double Seconds { get; private set; }

    public DateTimeOffset Now { get; private set; }

    public void Advance(double seconds)
    {
        Seconds += seconds;
        Now += TimeSpan.FromSeconds(seconds);
    }

    /// <summary>Moves only the wall clock, as when the player changes the system time or the computer sleeps.</summary>
    public void JumpWallClock(TimeSpan by) => Now += by;
}
