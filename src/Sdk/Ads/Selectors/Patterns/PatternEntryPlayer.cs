/*
 * Parses a pattern string into one entry per character and keeps a position in it. Reset and
 * AdvanceStep move through the Index setter, which keeps the position within the list and notifies
 * OnStepChanged.
 */
namespace Norvella.Advertisements.Selectors;

/// <summary>Plays a pattern such as "cmm": cross-promotion first, then mediation twice.</summary>
public class PatternEntryPlayer : IPatternPlayer<PatternEntry>
{
    public const string PayerName = "Payer";
    public const string DefaultName = "Default";

    /// <summary>
    /// Never empty, because the constructor replaces a missing pattern with "m"; CurrentStep and
    /// the clamping in Index rely on this.
    /// </summary>
    private readonly List<PatternEntry> patternEntries;
    private int index;

    public PatternEntryPlayer(string name, string? patternString, bool loop)
    {
        if (string.IsNullOrEmpty(patternString))
        {
            Log.Warning("[PatternSelector] null pattern string provided, using \"m\" as a fallback.");
            patternString = "m";
        }

        Name = name;
        Loop = loop;
        PatternString = patternString.ToLowerInvariant();
        patternEntries = PatternString.Select(PatternEntryExtensions.ToPatternEntry).ToList();
    }

    public virtual PatternEntry CurrentStep => patternEntries[index];

    public virtual string Name { get; }

    public virtual bool Loop { get; set; }

    public string PatternString { get; }

    /// <summary>The current position. A value past the end wraps to 0 when looping, and is clamped to the last entry otherwise.</summary>
    public virtual int Index
    {
        get => index;
        set
        {
            // Negative values become 0. For "cmm", a value of 3 gives 0 when looping and 2
            // otherwise.
            if (value < patternEntries.Count)
                index = Math.Max(0, value);
            else
                index = Loop ? 0 : patternEntries.Count - 1;
            OnStepChanged?.Invoke();
        }
    }

    public virtual Action? OnStepChanged { get; set; }

    public virtual void Reset() => MoveTo(0);

    public virtual void AdvanceStep() => MoveTo(index + 1);

    private void MoveTo(int step)
    {
        Index = step;
        // The Index setter has already notified once, so a handler runs twice per move and must
        // tolerate that.
        OnStepChanged?.Invoke();
    }
}
