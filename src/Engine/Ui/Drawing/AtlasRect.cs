namespace Driftrow.Engine.Ui;

/// <summary>Where the atlas holds a letter, in pixels, the free edge around it included.</summary>
internal readonly record struct AtlasRect(int X, int Y, int Width, int Height, int Generation);
