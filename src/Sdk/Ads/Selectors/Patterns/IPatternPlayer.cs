namespace Norvella.Advertisements.Selectors;

/// <summary>Iterates over a pattern, one step per show.</summary>
public interface IPatternPlayer<out TEntry>
{
    TEntry CurrentStep { get; }

    string Name { get; }

    /// <summary>Whether the pattern restarts after its last entry; otherwise the last entry repeats.</summary>
    bool Loop { get; }

    int Index { get; set; }

    /// <summary>Called when the position may have changed, maybe several times for one step.</summary>
    Action? OnStepChanged { get; set; }

    void Reset();

    void AdvanceStep();
}
