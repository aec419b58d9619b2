/*
 * Holds the shared look of the UI as constants and prebuilt style values, many of them derived
 * from another with a with expression. Static fields are initialised from top to bottom, so a
 * style must stand below every field it reads; moved above, it would copy an unset value. A change
 * to a base style also reaches the styles derived from it, except in the properties they override.
 * The methods On and Shade build variants on demand, and Shade reads no field, so initialisers can
 * call it anywhere.
 */
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>The UI's shared colours, box styles, text styles, sizes and timings. Sizes are in canvas units, times in seconds.</summary>
public static class Style
{
    // Colours
    public static readonly Color Ink = Color.Hex(0x6A3D22);
    public static readonly Color InkSoft = Color.Hex(0x8A5A38);
    public static readonly Color Cream = Color.Hex(0xFFFBF1);
    public static readonly Color Sand = Color.Hex(0xFCE7C4);
    public static readonly Color Deep = Color.Hex(0x1F6E86);
    public static readonly Color Good = Color.Hex(0x26762C);
    public static readonly Color Bad = Color.Hex(0xC23B2A);

    // Sizes
    public const float Gap = 24;
    public const float SmallGap = 12;
    public const float PanelPadding = 36;
    /// <summary>
    /// On a world canvas this is 120 * 0.01 = 1.2 world units.
    /// </summary>
    public const float ButtonHeight = 120;
    public const float RowHeight = 229;
    public const float LineHeight = 72;
    public const float FieldHeight = 88;
    public const float IconSize = 92;
    public const float BarHeight = 38;

    /// <summary>The size of one canvas unit on a world canvas, in world units.</summary>
    public const float UnitInWorld = 0.01f;

    // Timings
    public const float PressTime = 0.07f;
    /// <summary>
    /// PointerRouter counts a click as a repeat only if strictly less than this has passed since
    /// the last one on the same object.
    /// </summary>
    public const float DoubleClickTime = 0.35f;
    /// <summary>
    /// A rate rather than a duration: 90 letters take 2 seconds.
    /// </summary>
    public const float LettersPerSecond = 45;

    // Text
    public static readonly TextLook Body = new() { Size = 36, Color = Ink };
    public static readonly TextLook Heading = Body with { Size = 44 };
    public static readonly TextLook Small = new() { Size = 32, Color = InkSoft };
    public static readonly TextLook Number = new() { Size = 60, Color = Ink };
    /// <summary>
    /// Base of Title, Ribbon, OnBar, OnBadge and the button text from On. They all keep its white;
    /// only Ribbon and On also keep its size and shadow.
    /// </summary>
    public static readonly TextLook OnColor = new()
    {
        Size = 58,
        Color = Color.White,
        Outline = 0.08f,
        OutlineColor = Color.Hex(0x2C7A33),
        Shadow = 0.05f,
    };
    public static readonly TextLook Title = OnColor with { Size = 76, OutlineColor = Deep, Outline = 0.1f, Shadow = 0.07f };
    /// <summary>
    /// Builds on Title, not OnColor, so it has the Deep outline and Title's stronger shadow at half
    /// the size.
    /// </summary>
    public static readonly TextLook Subtitle = Title with { Size = 38 };
    public static readonly TextLook Ribbon = OnColor with { OutlineColor = Color.Hex(0xB2402F), Outline = 0.07f };
    /// <summary>
    /// The shadow is zeroed explicitly, because OnColor would otherwise pass on its 0.05.
    /// </summary>
    public static readonly TextLook OnBar = OnColor with { Size = 32, OutlineColor = Color.Hex(0x4B6B2A), Outline = 0.12f, Shadow = 0 };

    public static readonly TextLook OnBadge = OnColor with { Size = 36, OutlineColor = Color.Hex(0x9E2A1E), Outline = 0.06f, Shadow = 0 };

    // Boxes
    public static readonly BoxLook Panel = new()
    {
        Top = Cream,
        Bottom = Sand,
        Radius = 60,
        BorderWidth = 8,
        Highlight = 1,
        ShadowColor = Shade(0.32f),
        ShadowBlur = 28,
        ShadowOffset = 12,
    };
    public static readonly BoxLook ShadeOverGame = new() { Fill = Shade(0.5f) };
    public static readonly BoxLook Card = new()
    {
        Top = Color.White,
        Bottom = Color.Hex(0xFFF1D8),
        Radius = 40,
        BorderWidth = 5,
        BorderColor = Color.Hex(0xF3D3A0),
        ShadowColor = Shade(0.16f),
        ShadowBlur = 8,
        ShadowOffset = 6,
    };
    /// <summary>
    /// Base of Coral, Tile, Badge and Knob, and through Tile of SunnyTile. A new border, highlight
    /// or shadow here shows up in each of them that doesn't set its own.
    /// </summary>
    public static readonly BoxLook Pill = new()
    {
        Top = Color.Hex(0xFFF9EC),
        Bottom = Color.Hex(0xFFE9C6),
        Radius = 200,
        BorderWidth = 6,
        Highlight = 1,
        ShadowColor = Shade(0.28f),
        ShadowBlur = 14,
        ShadowOffset = 8,
    };
    /// <summary>
    /// Has the same gradient as the Red button, but as separate literals, so a change to one must
    /// be repeated in the other to keep them matched.
    /// </summary>
    public static readonly BoxLook Coral = Pill with { Top = Color.Hex(0xFF9468), Bottom = Color.Hex(0xF2694F) };
    public static readonly BoxLook Tile = Pill with { Top = Color.Hex(0x6FD8E6), Bottom = Color.Hex(0x2FA9C4), Radius = 32 };
    /// <summary>
    /// Takes its radius of 32 from Tile and its border and shadow from Pill.
    /// </summary>
    public static readonly BoxLook SunnyTile = Tile with { Top = Color.Hex(0xFFEBA3), Bottom = Color.Hex(0xFFCB52) };
    public static readonly BoxLook Badge = Pill with
    {
        Top = Color.Hex(0xFF6B5A),
        Bottom = Color.Hex(0xE03A2F),
        BorderWidth = 5,
        ShadowBlur = 6,
        ShadowOffset = 4,
    };
    public static readonly BoxLook BarTrack = new()
    {
        Top = Color.Hex(0xE6CFA8),
        Bottom = Color.Hex(0xEFDDBD),
        Radius = 200,
    };
    public static readonly BoxLook BarFill = new()
    {
        Top = Color.Hex(0xA5E35C),
        Bottom = Color.Hex(0x5FBF3F),
        Radius = 200,
        Highlight = 1,
    };
    public static readonly BoxLook Field = new()
    {
        Fill = Color.White,
        Radius = 24,
        BorderWidth = 5,
        BorderColor = Color.Hex(0xE3BF8B),
    };
    /// <summary>
    /// Field sets no shadow, so colour, blur and offset are all supplied here.
    /// </summary>
    public static readonly BoxLook FieldList = Field with { ShadowColor = Shade(0.3f), ShadowBlur = 20, ShadowOffset = 8 };
    public static readonly BoxLook Knob = Pill with { ShadowBlur = 8, ShadowOffset = 4 };

    /// <summary>
    /// Follows the green of BarFill, so recolouring progress bars recolours switches too. The
    /// border width equals that of SwitchOff, which keeps both states the same shape.
    /// </summary>
    public static readonly BoxLook SwitchOn = BarFill with { BorderWidth = 5 };
    public static readonly BoxLook SwitchOff = new()
    {
        Top = Color.Hex(0xCDBBA0),
        Bottom = Color.Hex(0xD9C9AE),
        Radius = 200,
        BorderWidth = 5,
    };
    public static readonly BoxLook ScrollBar = new() { Fill = Color.Hex(0xC99A66, 0.6f), Radius = 10 };

    // Buttons
    public static readonly ButtonLook Green = ButtonLook.Of(top: 0x9BE86A, bottom: 0x4FB83E, lip: 0x2F8A35);
    /// <summary>
    /// Repeats the gradient of Tile as literals; the two don't follow each other.
    /// </summary>
    public static readonly ButtonLook Blue = ButtonLook.Of(top: 0x6FD8E6, bottom: 0x2FA9C4, lip: 0x1F7F98);
    /// <summary>
    /// The lip is also the outline colour of Ribbon, again as a separate literal.
    /// </summary>
    public static readonly ButtonLook Red = ButtonLook.Of(top: 0xFF9468, bottom: 0xF2694F, lip: 0xB2402F);
    public static readonly ButtonLook Yellow = ButtonLook.Of(top: 0xFFD96B, bottom: 0xF5A623, lip: 0xB8741A);
    public static readonly ButtonLook Grey = ButtonLook.Of(top: 0xD9D2C5, bottom: 0xB5AB9B, lip: 0x8A8071);

    /// <summary>Returns the text style for a button of this style.</summary>
    public static TextLook On(ButtonLook look) => OnColor with { OutlineColor = look.TextOutlineColor };

    /// <summary>Returns the UI's shadow colour with an opacity.</summary>
    public static Color Shade(float alpha) => Color.Hex(0x14303C, alpha);
}
