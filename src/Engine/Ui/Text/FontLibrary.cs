using System.IO;
using Driftrow.Engine.Resources;

namespace Driftrow.Engine.Ui;

/// <summary>The UI's fonts, loaded on first use.</summary>
public sealed class FontLibrary
{
    private readonly Lazy<FontFace> symbols;
    private readonly Lazy<FontFace> medium;
    private readonly Lazy<FontFace> semiBold;

    public FontLibrary()
    {
        symbols = new(() => Read("fonts/DejaVuSans-Bold", fallback: null));
        medium = new(() => Read("fonts/Fredoka-Medium", symbols.Value));
        semiBold = new(() => Read("fonts/Fredoka-SemiBold", symbols.Value));
    }

    public static FontLibrary Current => Host.Current.Get<FontLibrary>();

    internal FontFace this[FontWeight weight] => weight == FontWeight.Medium ? medium.Value : semiBold.Value;

    /// <summary>A reusable block for text that is only measured, never drawn.</summary>
    internal TextBlock Scratch { get; } = new();

    /// <summary>Reads all fonts now.</summary>
    /// <exception cref="FileNotFoundException">A font is missing.</exception>
    /// <exception cref="InvalidDataException">A font is damaged.</exception>
    public void Load()
    {
        _ = medium.Value;
        _ = semiBold.Value;
    }

    private static FontFace Read(string name, FontFace? fallback)
    {
        var file = ResourceStore.Bytes(name) ?? throw new FileNotFoundException($"The font assets/{name}.ttf is missing.");
        return FontFace.Read(file, fallback) ?? throw new InvalidDataException($"The font assets/{name}.ttf is damaged.");
    }
}
