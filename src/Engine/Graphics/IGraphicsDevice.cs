using Driftrow.Engine.Graphics;

namespace Driftrow.Engine;

/// <summary>Draws what the scenes hold. The simulation never draws; it only hands over data.</summary>
public interface IGraphicsDevice
{
    GraphicsQuality Quality { get; set; }

    /// <summary>Called after each step of the rules, so that moving things can be blended between two steps.</summary>
    void Capture();

    /// <param name="blend">How far the display is between the last two steps, from 0 to 1.</param>
    void Draw(float blend);

    /// <summary>Draws what one camera sees into its target, at once.</summary>
    void Render(Camera camera);

    /// <inheritdoc cref="Camera.RenderWithShader"/>
    void Render(Camera camera, Shader shader);

    /// <inheritdoc cref="Rendering.Blit"/>
    void Blit(Texture source, RenderTarget target, Material material);

    /// <inheritdoc cref="RenderTarget.Clear"/>
    void Clear(RenderTarget target, Color color);

    /// <inheritdoc cref="RenderTarget.Release"/>
    void Release(RenderTarget target);

    /// <summary>Reads a target back, the top row first.</summary>
    uint[] Read(RenderTarget target);
}
