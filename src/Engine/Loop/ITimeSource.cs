namespace Driftrow.Engine;

/// <summary>The one source that all clocks and awaited delays follow.</summary>
public interface ITimeSource
{
    /// <summary>Seconds that passed on the wall since some fixed moment; never runs backwards.</summary>
    double Seconds { get; }

    DateTimeOffset Now { get; }
}
