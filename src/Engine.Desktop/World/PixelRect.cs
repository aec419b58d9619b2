namespace Driftrow.Engine.Desktop.World;

/// <summary>A rectangle of a framebuffer, in pixels from its lower left corner.</summary>
internal readonly record struct PixelRect(int X, int Y, int Width, int Height);
