namespace Driftrow.Content.Rewards;

/// <summary>The box and text styles that the rewards screens add to the game's <see cref="Style"/>.</summary>
internal static class RewardsStyle
{
    /// <summary>The dark blue background of messages and of the Discord and piggy bank screens.</summary>
    public static readonly BoxLook DarkPanel = Style.Panel with
    {
        Top = Color.Hex(0x14506E),
        Bottom = Color.Hex(0x071F30),
        Highlight = 0.3f,
    };

    /// <summary>A lighter card on the dark background.</summary>
    public static readonly BoxLook DarkCard = new()
    {
        Fill = Color.White.WithAlpha(0.1f),
        Radius = 40,
        BorderWidth = 4,
        BorderColor = Color.White.WithAlpha(0.2f),
    };

    public static readonly BoxLook Sky = Style.Card with
    {
        Top = Color.Hex(0x52CDE0),
        Bottom = Color.Hex(0xB5F1EC),
        BorderColor = Color.White,
        ShadowColor = default,
    };

    /// <summary>The glowing disc behind an icon on the dark background.</summary>
    public static readonly BoxLook Halo = Sky with
    {
        Radius = 200,
        BorderWidth = 8,
        ShadowColor = Color.Hex(0x6FD8E6, 0.5f),
        ShadowBlur = 40,
        ShadowOffset = 0,
    };

    /// <summary>A card that is selected or ready to claim.</summary>
    public static readonly BoxLook Highlight = Style.Card with
    {
        Top = Color.Hex(0xFFF6C9),
        Bottom = Color.Hex(0xFFDF83),
        BorderWidth = 7,
        BorderColor = Color.Hex(0xF5A623),
    };

    /// <summary>A recessed area of a panel.</summary>
    public static readonly BoxLook Recessed = Style.BarTrack with { Top = Color.Hex(0xF1DDB9), Bottom = Color.Hex(0xF7E8CD), Radius = 40 };

    /// <summary>Dims a card that can't be used.</summary>
    public static readonly BoxLook Dimmed = new() { Fill = Style.Sand.WithAlpha(0.55f), Radius = 40 };

    public static readonly BoxLook Tick = Style.SwitchOn with { ShadowColor = Style.Shade(0.28f), ShadowBlur = 6, ShadowOffset = 4 };
    public static readonly BoxLook MascotTile = Style.Tile with { Top = Color.Hex(0x7A5AD0), Bottom = Color.Hex(0x4B3399), Radius = 44 };

    public static readonly TextLook TextOnDark = new() { Size = 46, Color = Color.White };
    public static readonly TextLook SmallTextOnDark = new() { Size = 32, Color = Color.Hex(0xA9D6E5) };
}
