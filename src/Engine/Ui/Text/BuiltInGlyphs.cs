using SkiaSharp;

namespace Driftrow.Engine.Ui;

/// <summary>Characters that none of the shipped fonts has, drawn from outlines of our own.</summary>
internal static class BuiltInGlyphs
{
    // SVG paths in thousandths of the text size from the base line; y grows downwards.
    private const string LeftLenticularBracket = "M90 -800H560Q290 -350 560 100H90Z M165 -725V25H437Q255 -350 437 -725Z";
    private const string RightLenticularBracket = "M540 -800H70Q340 -350 70 100H540Z M465 -725V25H193Q375 -350 193 -725Z";
    private const float BracketAdvance = 0.63f;
    private const float UnitsPerSize = 1000;

    /// <returns>Null for every other character.</returns>
    public static Glyph? Create(int character) =>
        character switch
        {
            '〖' => FromOutline(LeftLenticularBracket, BracketAdvance),
            '〗' => FromOutline(RightLenticularBracket, BracketAdvance),
            _ => null,
        };

    private static Glyph FromOutline(string outline, float advance)
    {
        using var unit = Scaled(1);
        return new Glyph(advance, unit.TightBounds, Scaled);

        SKPath Scaled(float size)
        {
            var path = SKPath.ParseSvgPathData(outline);
            path.Transform(SKMatrix.CreateScale(size / UnitsPerSize, size / UnitsPerSize));
            return path;
        }
    }
}
