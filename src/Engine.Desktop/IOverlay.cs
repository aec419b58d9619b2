namespace Driftrow.Engine.Desktop;

/// <summary>Something flat that is drawn over the world, in pixels from the top left, with the library's own functions.</summary>
public interface IOverlay
{
    /// <summary>Comes before all drawing of a picture.</summary>
    /// <param name="blend">How far the picture is between the last two steps, from 0 to 1.</param>
    void Prepare(float blend);

    /// <summary>Draws what lies in the world and may be hidden there, over what the main camera saw and into the same frame.</summary>
    /// <inheritdoc cref="Draw"/>
    void DrawInWorld(int width, int height);

    /// <param name="width">The drawable area's width in pixels.</param>
    /// <param name="height">Its height.</param>
    void Draw(int width, int height);
}
