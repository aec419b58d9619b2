using Driftrow.Engine;
using Driftrow.Engine.Resources;
using SkiaSharp;

namespace Norvella.Utility;

/// <summary>Checks whether a font has glyphs for all characters of a text.</summary>
public static class FontUtility
{
    private static readonly PerHost<SKTypeface?> currentDefault = new();

    /// <summary>The fallback font for texts with missing glyphs. Defaults to the app's font with the widest coverage.</summary>
    public static SKTypeface DefaultFont
    {
        get => currentDefault.Value ??= LoadDefault();
        set => currentDefault.Value = value;
    }

    public static bool FontHasCharacter(SKTypeface font, char character)
    {
        if (character is '\t' or '\n' or '\r' or '\u007f' or '\u00a0' or '\u2019')
            return true;
        using var face = new SKFont(font);
        return face.ContainsGlyph(character);
    }

    /// <returns>The given font, or <see cref="DefaultFont"/> when a glyph is missing.</returns>
    public static SKTypeface ValidateText(SKTypeface font, string text)
    {
        foreach (var character in text)
        {
            if (char.IsSurrogate(character) || FontHasCharacter(font, character))
                continue;
            Log.WarningFormat("Unsupported character {0} ({1}) in text \"{2}\"", character, (int)character, text);
            return DefaultFont;
        }

        return font;
    }

    private static SKTypeface LoadDefault()
    {
        using var data = ResourceStore.Bytes("fonts/DejaVuSans-Bold") is { } bytes ? SKData.CreateCopy(bytes) : null;
        return data == null ? SKTypeface.Default : SKTypeface.FromData(data);
    }
}
