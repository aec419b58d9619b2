namespace Driftrow.Engine;

/// <summary>The time source behind all clocks and awaited delays.</summary>
public interface ITimeSource
{
    /// <summary>Monotonic real time in seconds, from an arbitrary origin.</summary>
    double Seconds { get; }

    DateTimeOffset Now { get; }
}
