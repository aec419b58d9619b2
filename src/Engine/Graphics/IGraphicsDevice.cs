using Driftrow.Engine.Graphics;

namespace Driftrow.Engine;

/// <summary>Renders the scenes. The simulation never draws; it only provides data.</summary>
public interface IGraphicsDevice
{
    GraphicsQuality Quality { get; set; }

    /// <summary>Records poses after each fixed step, so that motion can be interpolated between steps.</summary>
    void Capture();

    /// <param name="blend">The interpolation factor between the last two steps, from 0 to 1.</param>
    void Draw(float blend);

    /// <summary>Renders a camera into its target immediately.</summary>
    void Render(Camera camera);

    /// <inheritdoc cref="Camera.RenderWithShader"/>
    void Render(Camera camera, Shader shader);

    /// <inheritdoc cref="Rendering.Blit"/>
    void Blit(Texture source, RenderTarget target, Material material);

    /// <inheritdoc cref="RenderTarget.Clear"/>
    void Clear(RenderTarget target, Color color);

    /// <inheritdoc cref="RenderTarget.Release"/>
    void Release(RenderTarget target);

    /// <summary>Reads a target's pixels back from the GPU, top row first.</summary>
    uint[] Read(RenderTarget target);
}
