namespace Driftrow.Engine.Desktop;

/// <summary>Something flat that is drawn over the world, in pixels from the top left, with the library's own functions.</summary>
public interface IOverlay
{
    /// <param name="width">The drawable area's width in pixels.</param>
    /// <param name="height">Its height.</param>
    /// <param name="blend">How far the picture is between the last two steps, from 0 to 1.</param>
    void Draw(int width, int height, float blend);
}
