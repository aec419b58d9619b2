/*
 * Keeps per-key flags in arrays indexed by the numeric value of Key. InputState calls BeginStep
 * before it applies a step's events through the other methods. Presses and releases end in Set,
 * which marks a key as changed only when its held state flips.
 */
namespace Driftrow.Engine.Input;

/// <summary>Tracks for each key whether it is held, and whether it changed or repeated in this step.</summary>
internal sealed class KeyStates
{
    /// <summary>
    /// As a length, this fits only while the values of Key run from 0 without gaps.
    /// </summary>
    private static readonly int count = Enum.GetValues<Key>().Length;

    private readonly bool[] held = new bool[count];
    private readonly bool[] changed = new bool[count];
    private readonly bool[] repeated = new bool[count];

    public bool HasAnyChanged { get; private set; }

    public bool IsHeld(Key key) => held[(int)key];

    public bool HasChanged(Key key) => changed[(int)key];

    public bool HasRepeated(Key key) => repeated[(int)key];

    public void BeginStep()
    {
        HasAnyChanged = false;
        Array.Clear(changed);
        Array.Clear(repeated);
    }

    public void Press(Key key) => Set(key, true);

    public void Release(Key key) => Set(key, false);

    /// <summary>
    /// A repeat counts only while the key is held, so one that arrives after ReleaseAll is ignored.
    /// </summary>
    public void Repeat(Key key) => repeated[(int)key] = held[(int)key];

    public void ReleaseAll()
    {
        for (var key = 0; key < count; key++)
            Set((Key)key, false);
    }

    private void Set(Key key, bool value)
    {
        if (held[(int)key] == value)
            return;
        held[(int)key] = value;
        HasAnyChanged = true;
        changed[(int)key] = true;
    }
}
