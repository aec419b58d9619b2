using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

internal static class ViewportClear
{
    /// <summary>Binds a framebuffer, sets the camera's viewport and clears it. For an overlay camera only the depth is cleared.</summary>
    public static void Part(Camera camera, uint frame, int width, int height)
    {
        var part = camera.Viewport;
        var (x, y) = ((int)(part.X * width), (int)(part.Y * height));
        var partWidth = (int)(part.Width * width);
        var partHeight = (int)(part.Height * height);
        var ground = camera.Background ?? (camera.Daylight ?? RenderScene.Current.Daylight).Background;
        Rlgl.EnableFramebuffer(frame);
        Rlgl.Viewport(x, y, partWidth, partHeight);
        Rlgl.EnableScissorTest();
        Rlgl.Scissor(x, y, partWidth, partHeight);
        Rlgl.EnableDepthMask();
        Rlgl.ColorMask(!camera.IsOverlay, !camera.IsOverlay, !camera.IsOverlay, !camera.IsOverlay);
        Rlgl.ClearColor((byte)(ground.R * 255), (byte)(ground.G * 255), (byte)(ground.B * 255), (byte)(ground.A * 255));
        Rlgl.ClearScreenBuffers();
        Rlgl.ColorMask(true, true, true, true);
        Rlgl.DisableScissorTest();
    }
}
