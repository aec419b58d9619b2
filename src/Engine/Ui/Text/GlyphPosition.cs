using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>A laid-out glyph. X and Y are its origin on the baseline, in units from the text's upper left corner; y points down.</summary>
/// <param name="Color">The colour set by a tag, or null for the text's colour.</param>
/// <param name="Slant">The italic shear, as a fraction of the glyph's height.</param>
public readonly record struct GlyphPosition(Glyph Glyph, float X, float Y, float Size, Color? Color, float Slant);
