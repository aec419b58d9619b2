using System.Numerics;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>Draws the sky in all pixels that nothing else covers. This is nearly free for cameras that look down.</summary>
internal sealed class SkyRenderer(Texture noise)
{
    private readonly ShaderProgram program = new("sky.vertex", "sky.fragment", "NO_SHADOWS");
    private readonly uint emptyVertexArray = Rlgl.LoadVertexArray();

    public void Draw(Camera camera, View view, float time, Action<ShaderProgram> setLighting)
    {
        var clouds = GpuTexture.IdOf(noise);
        program.Use();
        setLighting(program);
        program.Set("time", time);
        program.Set("noise", TextureSlots.Noise, clouds);
        program.Set("toWorld", ClipToDirection(camera, view));
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(emptyVertexArray);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Returns the matrix that transforms (clip x, clip y, 1) to a view direction in world space.</summary>
    private static Matrix4x4 ClipToDirection(Camera camera, View view)
    {
        var projection = camera.Projection;
        var up = view.IsUpsideDown ? -1 : 1;
        return Matrix4x4.CreateScale(1 / projection.M11, up / projection.M22, 1) * view.ToWorld;
    }
}
