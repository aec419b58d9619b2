using System.Numerics;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>Fills what is left of a picture with sky. Most cameras look down, and then this costs nothing.</summary>
internal sealed class SkyRenderer(Texture noise)
{
    private readonly ShaderProgram program = new("sky.vertex", "sky.fragment", "NO_SHADOWS");
    private readonly uint noCorners = Rlgl.LoadVertexArray();

    public void Draw(Camera camera, View view, float time, Action<ShaderProgram> light)
    {
        var clouds = GpuTexture.IdOf(noise);
        program.Use();
        light(program);
        program.Set("time", time);
        program.Set("noise", TextureSlots.Noise, clouds);
        program.Set("toWorld", DirectionsOf(camera, view));
        Rlgl.DisableBackfaceCulling();
        Rlgl.EnableVertexArray(noCorners);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>Takes x and y of the picture, and 1 for z, to the direction that is seen there.</summary>
    private static Matrix4x4 DirectionsOf(Camera camera, View view)
    {
        var projection = camera.Projection;
        var up = view.IsUpsideDown ? -1 : 1;
        return Matrix4x4.CreateScale(1 / projection.M11, up / projection.M22, 1) * view.Turn;
    }
}
