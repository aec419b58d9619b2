namespace Driftrow.Engine.Desktop;

/// <summary>A 2D layer drawn over the world, in pixels from the top left.</summary>
public interface IOverlay
{
    /// <summary>Called once per frame, before anything is drawn.</summary>
    /// <param name="blend">The interpolation factor between the last two steps, from 0 to 1.</param>
    void Prepare(float blend);

    /// <summary>Draws the depth-tested, world-space content into the main camera's framebuffer.</summary>
    /// <inheritdoc cref="Draw"/>
    void DrawInWorld(int width, int height);

    /// <param name="width">The drawable area's width in pixels.</param>
    /// <param name="height">The drawable area's height in pixels.</param>
    void Draw(int width, int height);
}
