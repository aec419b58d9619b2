/*
 * Copies the cached static layer of a shadow or height map into its combined framebuffer, where
 * the caller then draws the moving objects on top.
 */
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>Imports rlBlitFramebuffer directly, because Raylib-cs declares it without its parameters.</summary>
internal static partial class NativeBlit
{
    /// <summary>
    /// These are OpenGL's buffer bits and can be combined: HeightMap copies both, ShadowMap only
    /// depth.
    /// </summary>
    public const int Depth = 0x100;
    public const int Color = 0x4000;

    private const uint ReadFramebuffer = 0x8CA8;
    private const uint DrawFramebuffer = 0x8CA9;

    /// <summary>Copies an area of one square framebuffer to another, and leaves the destination bound.</summary>
    public static void Copy(uint from, uint to, int side, PixelRect area, int bufferMask)
    {
        Rlgl.BindFramebuffer(ReadFramebuffer, from);
        Rlgl.BindFramebuffer(DrawFramebuffer, to);
        // Source and destination corners are equal, so pixels keep their place and are not scaled.
        Blit(
            area.X,
            area.Y,
            area.X + area.Width,
            area.Y + area.Height,
            area.X,
            area.Y,
            area.X + area.Width,
            area.Y + area.Height,
            bufferMask
        );
        // Replaces the split read and draw bindings. The viewport spans the whole map, not just
        // the copied area, because the caller's projection covers all of it.
        Rlgl.EnableFramebuffer(to);
        Rlgl.Viewport(0, 0, side, side);
    }

    [LibraryImport("raylib", EntryPoint = "rlBlitFramebuffer")]
    private static partial void Blit(
        int fromX,
        int fromY,
        int fromRight,
        int fromTop,
        int toX,
        int toY,
        int toRight,
        int toTop,
        int bufferMask
    );
}
