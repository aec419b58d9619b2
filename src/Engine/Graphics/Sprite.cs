using System.Drawing;

namespace Driftrow.Engine.Graphics;

/// <summary>A picture, or a part of one, as interfaces and signs show it.</summary>
public sealed class Sprite
{
    /// <param name="texture">The picture.</param>
    /// <param name="region">The part to show in pixels, measured from the top left; all of it when left out.</param>
    public Sprite(Texture texture, Rectangle? region = null)
    {
        Texture = texture;
        Region = region ?? new Rectangle(0, 0, texture.Width, texture.Height);
    }

    /// <summary>What stands in where there is no picture.</summary>
    public static Sprite Blank { get; } = new(Texture.White) { Name = "blank" };

    public string Name { get; init; } = "";

    public Texture Texture { get; }

    public Rectangle Region { get; }

    public int Width => Region.Width;

    public int Height => Region.Height;
}
