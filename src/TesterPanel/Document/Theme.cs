/*
 * Holds the colours, sizes and ready-made looks that the style rules and Controls assign to
 * elements. The small factory methods at the end build the looks, so corner radius and button
 * behaviour are each set in one place. Static fields are initialised from top to bottom, so a
 * colour must be declared above the looks that use it, as Accent is above Fill.
 */
namespace Norvella.TesterGUI;

/// <summary>The panel's colours and box styles. Sizes are in panel units.</summary>
internal static class Theme
{
    public const float Gap = 4;
    public const float LineHeight = 26;
    public const float DisabledAlpha = 0.4f;

    public static readonly Color Accent = Color.Hex(0x5CB8D1);
    public static readonly Color DimText = Color.Hex(0xA9B4C0);

    public static readonly BoxLook Bar = new() { Fill = Color.Hex(0x171B21, 0.97f) };
    public static readonly BoxLook PageColumn = new() { Fill = Color.Hex(0x1D2229, 0.92f) };
    public static readonly BoxLook ConsoleArea = new() { Fill = Color.Hex(0x0D1014, 0.8f) };
    public static readonly BoxLook Page = RoundedBox(0x252C35);
    public static readonly BoxLook Box = RoundedBox(0x1A1F26);
    /// <summary>
    /// The with expression adds a border to a copy of the rounded box.
    /// </summary>
    public static readonly BoxLook Field = RoundedBox(0x12161B) with { BorderWidth = 1, BorderColor = Color.Hex(0x566373) };
    public static readonly BoxLook StatusOn = RoundedBox(0x24603C);
    public static readonly BoxLook Track = Pill(Color.Hex(0x4A5563));
    public static readonly BoxLook Fill = Pill(Accent);
    public static readonly BoxLook Knob = Pill(Color.Hex(0xEDF1F5));
    public static readonly BoxLook ScrollBar = Pill(Color.Hex(0x8795A5, 0.7f));

    public static readonly ButtonLook Button = Flat(RoundedBox(0x3D5166));
    public static readonly ButtonLook Confirm = Flat(RoundedBox(0x2B7548));
    public static readonly ButtonLook Cancel = Flat(RoundedBox(0x92403F));
    public static readonly ButtonLook PageHeader = Flat(RoundedBox(0x323C48));
    public static readonly ButtonLook SectionHeader = Flat(new BoxLook { Fill = new Color(1, 1, 1, 0.06f), Radius = 4 });
    public static readonly ButtonLook Bare = Flat(BoxLook.None);

    private static BoxLook RoundedBox(int color) => new() { Fill = Color.Hex(color), Radius = 4 };

    /// <summary>
    /// The radius of 20 exceeds half the height of the parts that use it, such as 8 for a switch 16
    /// units high, so their ends are round.
    /// </summary>
    private static BoxLook Pill(Color color) => new() { Fill = color, Radius = 20 };

    /// <summary>
    /// A locked button keeps its face colour. That it is disabled shows in the LockedAlpha of 0.4,
    /// which Controls sets.
    /// </summary>
    private static ButtonLook Flat(BoxLook face) => new(face, BoxLook.None) { Lip = 1, KeepsLookWhenLocked = true };
}
