/*
 * Keeps a texture of distances to the floating objects around the camera and draws the water
 * surface with it. Update refills the field and uploads it, and Draw hands the texture and the
 * area it covers to the shader, so Update belongs before Draw.
 */
using System.Numerics;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;
using Material = Driftrow.Engine.Graphics.Material;

namespace Driftrow.Engine.Desktop.World;

/// <summary>Draws the water and keeps its map of distances to whatever floats.</summary>
internal sealed unsafe class Sea
{
    /// <summary>
    /// 384 cells over 96 world units make each cell 0.25 units wide.
    /// </summary>
    private const int Cells = 384;
    private const float CoveredSize = 96;
    private const float Stride = 12;
    private const float MeshSize = 160;
    private const int MeshCells = 110;

    private readonly ShaderProgram program = new("water.vertex", "water.fragment");
    private readonly MeshData surface = WaterMesh.Build(MeshSize, MeshCells);
    private readonly Texture noise = WaterNoise.Build();
    private readonly Material plain = new();
    private readonly DistanceField field = new(Cells);
    private readonly uint distances = Surface.NewColor(Cells, Cells, PixelFormat.UncompressedR32);
    private readonly MeshBatches batches = new();
    private int version = -1;

    public void Update(Stage stage, Vector3 eye)
    {
        // Snapping to steps of 12 lets the field stay put while the eye moves a little. An eye at
        // x = 20, z = 20 gives the centre (24, 36), as z is shifted one step further.
        var center = new Vector2(MathF.Round(eye.X / Stride), MathF.Round(eye.Z / Stride) + 1) * Stride;
        if (version == stage.FloaterVersion && center == field.Center) return;
        version = stage.FloaterVersion;
        field.Cover(center, CoveredSize);
        foreach (var floater in stage.Floaters) field.Add(floater.Footprint);
        // The array is pinned so that the garbage collector can't move it during the upload.
        fixed (float* data = field.Cells) Rlgl.UpdateTexture(distances, 0, 0, Cells, Cells, PixelFormat.UncompressedR32, data);
    }

    public void Draw(WaterSurface water, View view, float time, Action<ShaderProgram> light)
    {
        var pose = Matrix4x4.CreateTranslation(MathF.Round(view.Eye.X), water.Transform.Position.Y, MathF.Round(view.Eye.Z) + 25);
        // The shadow mode reduces the key to the mesh, which is enough as the program is bound
        // below. It also drops transparent materials, so plain must stay opaque.
        batches.Begin(view.Eye, isShadow: true);
        batches.Add(surface, plain, pose);
        batches.Upload();
        program.Use();
        light(program);
        program.Set("viewProjection", view.ToClip);
        program.Set("time", time);
        program.Set("noise", 1, GpuTexture.IdOf(noise));
        program.Set("distance", 2, distances);
        program.Set("distanceArea", new Vector3(field.Center, 1 / field.Size));
        batches.DrawSolid(static _ => { });
    }
}
