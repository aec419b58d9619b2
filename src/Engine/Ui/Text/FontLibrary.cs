using Driftrow.Engine.Resources;

namespace Driftrow.Engine.Ui;

/// <summary>The fonts of the interface, read when first used.</summary>
internal sealed class FontLibrary
{
    private readonly Lazy<FontFace> symbols;
    private readonly Lazy<FontFace> medium;
    private readonly Lazy<FontFace> semiBold;

    public FontLibrary()
    {
        symbols = new(() => new FontFace(Read("fonts/DejaVuSans-Bold"), substitute: null));
        medium = new(() => new FontFace(Read("fonts/Fredoka-Medium"), symbols.Value));
        semiBold = new(() => new FontFace(Read("fonts/Fredoka-SemiBold"), symbols.Value));
    }

    public static FontLibrary Current => Host.Current.Get<FontLibrary>();

    public FontFace this[FontWeight weight] => weight == FontWeight.Medium ? medium.Value : semiBold.Value;

    /// <summary>Takes text that is only measured, never shown.</summary>
    public TextBlock Scratch { get; } = new();

    private static byte[] Read(string name) =>
        ResourceStore.Bytes(name) ?? throw new InvalidOperationException($"The font {name} is missing.");
}
