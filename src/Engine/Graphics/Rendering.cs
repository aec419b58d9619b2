using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Short ways to what the display shows.</summary>
public static class Rendering
{
    /// <summary>Sun, sky and haze.</summary>
    public static Daylight Daylight
    {
        get => RenderScene.Current.Daylight;
        set => RenderScene.Current.Daylight = value;
    }

    /// <summary>
    /// Shows a mesh during this step, without an object. Call it in every frame or late step for as long as it is to be
    /// seen, in the same order, so that it moves smoothly.
    /// </summary>
    public static void DrawMesh(MeshData mesh, Matrix4x4 world, Material material, int part = 0, int layer = 0) =>
        RenderScene.Current.DrawOnce(new OneFrameMesh(mesh, world, material, part, layer));

    /// <summary>Copies a texture into a target now, through the shader of a material.</summary>
    public static void Blit(Texture source, RenderTarget target, Material material) =>
        Host.Current.Platform.Graphics.Blit(source, target, material);
}
