/*
 * Prepares a camera's part of a framebuffer for drawing, turning the fractions in its viewport
 * into pixels. The framebuffer and viewport stay set for the drawing that follows, while the
 * scissor test ends switched off and the colour mask fully open.
 */
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

internal static class ViewportClear
{
    /// <summary>Binds a framebuffer, sets the camera's viewport and clears it. For an overlay camera only the depth is cleared.</summary>
    public static void BindAndClear(Camera camera, uint framebuffer, int width, int height)
    {
        var viewport = camera.Viewport;
        var (x, y) = ((int)(viewport.X * width), (int)(viewport.Y * height));
        var partWidth = (int)(viewport.Width * width);
        var partHeight = (int)(viewport.Height * height);
        var background = camera.Background ?? (camera.Daylight ?? RenderScene.Current.Daylight).Background;
        Rlgl.EnableFramebuffer(framebuffer);
        Rlgl.Viewport(x, y, partWidth, partHeight);
        // Clearing ignores the viewport, so the scissor keeps it off the other parts of the
        // framebuffer.
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(x, y, partWidth, partHeight);
        // Clearing obeys the depth mask; with it off, the old depths would remain.
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(!camera.IsOverlay, !camera.IsOverlay, !camera.IsOverlay, !camera.IsOverlay);
        Rlgl.ClearColor((byte)(background.R * 255), (byte)(background.G * 255), (byte)(background.B * 255), (byte)(background.A * 255));
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableScissorTest();
    }
}
