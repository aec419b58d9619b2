using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Ui;

/// <summary>A letter's place on its base line, in units from the upper left corner of the text; y grows downwards.</summary>
/// <param name="Color">Its own colour by a tag, or null for that of the text.</param>
/// <param name="Slant">How far it leans, as a share of its height.</param>
public readonly record struct GlyphPosition(Glyph Glyph, float X, float Y, float Size, Color? Color, float Slant);
