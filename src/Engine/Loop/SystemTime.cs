/*
 * Measures real time in two ways: Seconds counts up from the type's initialization and ignores
 * changes to the system clock, which Now follows.
 */
using System.Diagnostics;

namespace Driftrow.Engine;

#pragma warning disable RS0030 // This is the one place that reads the machine's clock.

/// <summary>The machine's own clocks.</summary>
public sealed class SystemTime : ITimeSource
{
    private static readonly long start = Stopwatch.GetTimestamp();

    public double Seconds => Stopwatch.GetElapsedTime(start).TotalSeconds;

    public DateTimeOffset Now => DateTimeOffset.Now;
}
