using Driftrow.Engine.Graphics;

namespace Driftrow.Engine;

/// <summary>No picture at all, for runs without a display: everything has its size and is blank.</summary>
public sealed class NullPicture : IPicture
{
    public PictureQuality Quality { get; set; } = PictureQuality.Medium;

    public void Capture() { }

    public void Draw(float blend) { }

    public void Render(Camera camera) { }

    public uint[] Read(RenderTarget target) => new uint[target.Width * target.Height];
}
