namespace Driftrow.Engine.Graphics;

/// <summary>The settings that trade image quality for speed.</summary>
/// <param name="RenderScale">The world's resolution relative to the window's. The UI is always at full resolution.</param>
/// <param name="ShadowSize">Pixels along each side of the shadow map; 0 for no shadows.</param>
/// <param name="SmoothEdges">Whether to use 4x multisampling; takes effect at the next start.</param>
public sealed record GraphicsQuality(float RenderScale, int ShadowSize, bool SmoothEdges)
{
    public static GraphicsQuality Medium { get; } = new(1, 2048, false);

    public static GraphicsQuality High { get; } = new(1, 2048, true);
}
