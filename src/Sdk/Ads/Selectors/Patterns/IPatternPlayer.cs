namespace Norvella.Advertisements.Selectors;

/// <summary>Walks through a pattern, one step for each show.</summary>
public interface IPatternPlayer<out TEntry>
{
    TEntry CurrentStep { get; }

    string Name { get; }

    /// <summary>Whether the first entry follows the last; otherwise the last one stays.</summary>
    bool Loop { get; }

    int Index { get; set; }

    /// <summary>Called when the position may have changed, maybe several times for one step.</summary>
    Action? OnStepChanged { get; set; }

    void Reset();

    void AdvanceStep();
}
