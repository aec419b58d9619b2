namespace Driftrow.Engine.Desktop.World;

/// <summary>A part of a frame buffer, from its lower left corner.</summary>
internal readonly record struct PixelRect(int X, int Y, int Width, int Height);
