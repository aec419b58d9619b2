namespace Driftrow.Engine.Graphics;

/// <summary>What a machine can draw in time.</summary>
/// <param name="RenderScale">The world's resolution against the window's; the interface is always sharp.</param>
/// <param name="ShadowSize">Pixels along each side of the shadow map; 0 for no shadows.</param>
/// <param name="SmoothEdges">Four samples a pixel; takes effect at the next start.</param>
public sealed record GraphicsQuality(float RenderScale, int ShadowSize, bool SmoothEdges)
{
    public static GraphicsQuality Low { get; } = new(0.75f, 1024, false);

    public static GraphicsQuality Medium { get; } = new(1, 2048, false);

    public static GraphicsQuality High { get; } = new(1, 2048, true);
}
