/*
 * Keeps a distance map near the camera and draws the sea as instances of one flat patch. Update
 * has to run before Draw for the map to follow the camera and the floaters; Draw only reads the
 * texture and field that Update left behind. Floaters at rest go into a field that is blurred and
 * kept, and a copy of it takes the moving ones, so that movement alone does not rebuild the
 * resting part.
 */
using System.Numerics;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;
using Material = Driftrow.Engine.Graphics.Material;

namespace Driftrow.Engine.Desktop.World;

/// <summary>Draws the water and maintains its map of distances to floating objects.</summary>
internal sealed unsafe class WaterRenderer(Texture noise)
{
    private const int Cells = 384;
    /// <summary>
    /// 96 units over 384 cells make a cell 0.25 units wide.
    /// </summary>
    private const float CoveredSize = 96;
    private const float RecenterStep = 12;
    private const float PatchSize = 16;
    private const int PatchCells = 11;

    /// <summary>The number of patches drawn in each direction from the camera; haze hides the rest.</summary>
    private const int PatchRadius = 9;

    private readonly ShaderProgram shadowed = new("water.vertex", "water.fragment");
    private readonly ShaderProgram unshadowed = new("water.vertex", "water.fragment", "NO_SHADOWS");
    private readonly MeshData patch = WaterMesh.Build(PatchSize, PatchCells);
    private readonly Material material = new();
    private readonly DistanceField staticField = new(Cells);
    private readonly DistanceField field = new(Cells);
    private readonly uint distanceTexture = Framebuffers.CreateColorTexture(Cells, Cells, PixelFormat.UncompressedR32);
    private readonly MeshBatches batches = new();
    private int version = -1;
    private int restVersion = -1;

    /// <summary>Makes the next update rebuild the distance map.</summary>
    public void Invalidate()
    {
        version = -1;
        restVersion = -1;
    }

    public void Update(RenderScene scene, Vector3 eye)
    {
        // Snaps to steps of 12 units and shifts one step towards +z: an eye at x 20, z 20 gives
        // (24, 36). The map stays put during small moves, and its centre lies 6 to 18 units beyond
        // the eye in z.
        var center = new Vector2(MathF.Round(eye.X / RecenterStep), MathF.Round(eye.Z / RecenterStep) + 1) * RecenterStep;
        // A change of the rest version alone is not noticed here; the floater version has to
        // change with it.
        if (version == scene.FloaterVersion && center == staticField.Center)
            return;
        // A new centre shifts the area under every cell, so the resting floaters are added again
        // even if none of them changed.
        if (restVersion != scene.FloaterRestVersion || center != staticField.Center)
        {
            staticField.Reset(center, CoveredSize);
            AddTo(staticField, scene.Floaters, atRest: true);
            staticField.Blur();
        }

        version = scene.FloaterVersion;
        restVersion = scene.FloaterRestVersion;
        field.CopyFrom(staticField);
        AddTo(field, scene.Floaters, atRest: false);
        // Pins the array so that its address stays valid during the upload.
        fixed (float* data = field.Cells)
            Rlgl.UpdateTexture(distanceTexture, 0, 0, Cells, Cells, PixelFormat.UncompressedR32, data);
    }

    public void Draw(WaterSurface water, View view, float time, bool hasShadows, Action<ShaderProgram> setLighting)
    {
        var program = hasShadows ? shadowed : unshadowed;
        GatherPatches(view, water.Transform.Position.Y);
        // Get the texture before binding anything: its first upload unbinds the texture in the active slot.
        var pattern = GpuTexture.IdOf(noise);
        program.Use();
        setLighting(program);
        program.Set("viewProjection", view.ToClip);
        program.Set("time", time);
        program.Set("noise", TextureSlots.Noise, pattern);
        program.Set("distance", TextureSlots.Distances, distanceTexture);
        // Uses the centre the map was built for, since the eye may be elsewhere within the step.
        program.Set("distanceArea", new Vector3(field.Center, 1 / field.Size));
        // The water's program is already in use, so there is nothing to bind for a batch.
        batches.DrawOpaque(static _ => { });
    }

    private static void AddTo(DistanceField field, IReadOnlyList<Floater> floaters, bool atRest)
    {
        foreach (var floater in floaters)
        {
            if (floater.IsAtRest == atRest)
                field.Add(floater.Footprint);
        }
    }

    /// <summary>Tiles the visible sea with instances of one patch.</summary>
    private void GatherPatches(View view, float height)
    {
        batches.Begin(view.Eye, isShadow: true);
        // Patches sit at multiples of 16 in world space, so the vertices do not slide along with
        // the camera.
        var column = (int)MathF.Round(view.Eye.X / PatchSize);
        var row = (int)MathF.Round(view.Eye.Z / PatchSize);
        for (var z = row - PatchRadius; z <= row + PatchRadius; z++)
        {
            for (var x = column - PatchRadius; x <= column + PatchRadius; x++)
            {
                var center = new Vector3(x * PatchSize, height, z * PatchSize);
                // The radius of 12 covers the patch's half diagonal of 11.3 and leaves about 0.7
                // for the waves.
                if (view.Intersects(new Vector4(center, PatchSize * 0.75f)))
                    batches.Add(patch, material, Matrix4x4.CreateTranslation(center));
            }
        }

        batches.Upload();
    }
}
