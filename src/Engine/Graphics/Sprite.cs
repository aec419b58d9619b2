using System.Drawing;

namespace Driftrow.Engine.Graphics;

/// <summary>A texture, or a region of one, for use in the UI.</summary>
public sealed class Sprite
{
    /// <param name="texture">The source texture.</param>
    /// <param name="region">The part to show in pixels, measured from the top left; all of it when left out.</param>
    public Sprite(Texture texture, Rectangle? region = null)
    {
        Texture = texture;
        Region = region ?? new Rectangle(0, 0, texture.Width, texture.Height);
    }

    /// <summary>A white placeholder for a missing sprite.</summary>
    public static Sprite Blank { get; } = new(Texture.White) { Name = "blank" };

    public string Name { get; init; } = "";

    public Texture Texture { get; }

    public Rectangle Region { get; }

    public int Width => Region.Width;

    public int Height => Region.Height;
}
