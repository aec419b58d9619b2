using System.Numerics;

namespace Driftrow.Engine.Graphics;

/// <summary>Static shortcuts to the current host's render scene and graphics device.</summary>
public static class Rendering
{
    /// <summary>Sun, sky and haze.</summary>
    public static Daylight Daylight
    {
        get => RenderScene.Current.Daylight;
        set => RenderScene.Current.Daylight = value;
    }

    /// <summary>
    /// Draws a mesh for one step, without a scene object. Call it in every step for as long as the mesh should be visible, and in the same
    /// order, so that its motion can be interpolated.
    /// </summary>
    public static void DrawMesh(MeshData mesh, Matrix4x4 world, Material material, int part = 0, int layer = 0) =>
        RenderScene.Current.DrawOnce(new OneFrameMesh(mesh, world, material, part, layer));

    /// <summary>Copies a texture into a target now, through the shader of a material.</summary>
    public static void Blit(Texture source, RenderTarget target, Material material) =>
        Host.Current.Platform.Graphics.Blit(source, target, material);
}
