using Driftrow.Engine.Graphics;

namespace Driftrow.Engine;

/// <summary>A graphics device for headless runs. It draws nothing, and render targets read back as transparent.</summary>
public sealed class NullGraphicsDevice : IGraphicsDevice
{
    public GraphicsQuality Quality { get; set; } = GraphicsQuality.Medium;

    public void Capture() { }

    public void Draw(float blend) { }

    public void Render(Camera camera) { }

    public void Render(Camera camera, Shader shader) { }

    public void Blit(Texture source, RenderTarget target, Material material) { }

    public void Clear(RenderTarget target, Color color) { }

    public void Release(RenderTarget target) { }

    public uint[] Read(RenderTarget target) => new uint[target.Width * target.Height];
}
