namespace Driftrow.Engine.Ui;

/// <summary>A glyph's rectangle in the atlas, in pixels, including its padding.</summary>
internal readonly record struct AtlasRect(int X, int Y, int Width, int Height, int Generation);
