/*
 * Reads the engine clock at construction and again on each query, cutting the difference to whole
 * milliseconds: 0.0129 s gives "12ms".
 */
using Driftrow.Engine;

namespace Norvella.Utility;

/// <summary>Measures the time since its creation.</summary>
public sealed class TimeTracker
{
    private readonly double start = Clock.PreciseSeconds;

    public int Millis => (int)((Clock.PreciseSeconds - start) * 1000);

    public string ElapsedMs => $"{Millis}ms";

    public override string ToString() => ElapsedMs;
}
