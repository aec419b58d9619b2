/*
 * Defines the named colours that the models draw with, so a change here recolours each model that
 * uses the entry. Models derive lighter and darker tones from an entry with Shade, and varied ones
 * with Vary, so a new tone seldom needs a new field. The fields are readonly, but the elements of
 * the arrays can still be assigned, so treat those as constants too.
 */
namespace Driftrow.Content.Models;

/// <summary>The colours shared by all models, which keep the world's look consistent.</summary>
public static class Palette
{
    public static readonly Color[] Planks =
    [
        Color.Hex(0xD29468),
        Color.Hex(0xCC8C60),
        Color.Hex(0xD69A70),
        Color.Hex(0xC8875A),
        Color.Hex(0xD19266),
    ];

    /// <summary>
    /// Darker than each of the plank colours, so it stands out between them.
    /// </summary>
    public static readonly Color PlankGap = Color.Hex(0x7A4A2E);
    public static readonly Color Nail = Color.Hex(0x96603F);
    public static readonly Color Beam = Color.Hex(0x9C6238);
    public static readonly Color Post = Color.Hex(0xB4754A);
    public static readonly Color Rail = Color.Hex(0xB9773F);
    /// <summary>
    /// Paler than Bark and Post, which sets off the cut ends of logs and posts.
    /// </summary>
    public static readonly Color CutWood = Color.Hex(0xF0CB92);
    public static readonly Color Rope = Color.Hex(0xF6E7C4);
    public static readonly Color Bark = Color.Hex(0xB57B4A);

    public static readonly Color Grass = Color.Hex(0x72BE52);
    /// <summary>
    /// This and the next two run from light to dark; palm fronds cycle through them, and the
    /// topiary uses them from top to bottom.
    /// </summary>
    public static readonly Color LeafLight = Color.Hex(0x8FD44F);
    public static readonly Color Leaf = Color.Hex(0x62BE48);
    public static readonly Color LeafDark = Color.Hex(0x4DAE4A);
    /// <summary>
    /// This and the next two darken with moisture; the palm's mound is WetSand at its foot and Sand
    /// above.
    /// </summary>
    public static readonly Color Sand = Color.Hex(0xEBB57C);
    public static readonly Color DampSand = Color.Hex(0xD69D5A);
    public static readonly Color WetSand = Color.Hex(0xB77B45);
    public static readonly Color Soil = Color.Hex(0x7C4E35);
    public static readonly Color[] Sandstone = [Color.Hex(0xD9AC86), Color.Hex(0xD3A27A), Color.Hex(0xDEB592), Color.Hex(0xD6A88C)];
    public static readonly Color Stone = Color.Hex(0x8AA3A8);
    /// <summary>
    /// Rock uses this for faces that point upwards and StoneDark for those that point down.
    /// </summary>
    public static readonly Color StoneLight = Color.Hex(0xA9C2BC);
    public static readonly Color StoneDark = Color.Hex(0x5F7F8A);

    public static readonly Color Wall = Color.Hex(0xFBE6BD);
    public static readonly Color WallShade = Color.Hex(0xF5DAA8);

    public static readonly Color Coral = Color.Hex(0xFF7A62);
    public static readonly Color Red = Color.Hex(0xF2694F);
    public static readonly Color Cream = Color.Hex(0xFFF3DC);
    /// <summary>
    /// Slightly warm, with blue at 240 against red at 255.
    /// </summary>
    public static readonly Color White = Color.Hex(0xFFF9F0);
    public static readonly Color Yellow = Color.Hex(0xFFD257);
    public static readonly Color Orange = Color.Hex(0xFF9A3C);
    public static readonly Color Aqua = Color.Hex(0x3FC1C9);
    public static readonly Color Teal = Color.Hex(0x2FA7B5);
    public static readonly Color Pink = Color.Hex(0xFF7F9E);
    public static readonly Color Purple = Color.Hex(0x9B7BDB);
    public static readonly Color Blue = Color.Hex(0x4C8FE0);
    public static readonly Color Gold = Color.Hex(0xFFC93C);
    /// <summary>
    /// Tools are made of this unless they are golden.
    /// </summary>
    public static readonly Color Steel = Color.Hex(0xC3D0D6);
    public static readonly Color Glass = Color.Hex(0xFFE89A);
    public static readonly Color Ink = Color.Hex(0x4A3130);
}
