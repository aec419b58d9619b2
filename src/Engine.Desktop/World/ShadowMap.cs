using System.Numerics;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// How far the sun's light comes, seen from the sun. What stands still is drawn once and kept; what moves is added to a
/// copy of that for each picture.
/// </summary>
internal sealed class ShadowMap
{
    private const float SunHeight = 40;

    private readonly ShaderProgram program = new("mesh.vertex", "shadow.fragment", "SHAPE_ONLY");
    private readonly Layer kept;
    private readonly Layer whole;
    private readonly int size;
    private GroundArea area;
    private Vector3 sun;
    private int restVersion = -1;

    public ShadowMap(int size)
    {
        this.size = size;
        kept = new Layer(size);
        whole = new Layer(size);
        Texture = kept.Depth;
    }

    /// <summary>The map that holds everything as of the last update.</summary>
    public uint Texture { get; private set; }

    public View View { get; private set; }

    /// <summary>Makes the next update draw everything anew.</summary>
    public void Forget() => restVersion = -1;

    public void Update(RenderScene stage, Vector3 sunDirection, GroundArea wanted, MeshBatches batches, float blend, float time)
    {
        program.Use();
        program.Set("time", time);
        var next = area.Following(wanted);
        if (next != area || restVersion != stage.RestVersion || sun != sunDirection)
        {
            (area, restVersion, sun) = (next, stage.RestVersion, sunDirection);
            View = FromSun();
            Gather(stage, batches, blend, atRest: true);
            Framebuffers.Begin(kept.Frame, size, size);
            Draw(batches);
        }

        Gather(stage, batches, blend, atRest: false);
        Texture = batches.BatchCount == 0 ? kept.Depth : whole.Depth;
        if (batches.BatchCount > 0)
        {
            NativeBlit.Copy(kept.Frame, whole.Frame, size, NativeBlit.Depth);
            Draw(batches);
        }

        Rlgl.DisableFramebuffer();
    }

    /// <summary>Frees both layers; the map is of no use afterwards.</summary>
    public void Free()
    {
        Rlgl.UnloadFramebuffer(kept.Frame);
        Rlgl.UnloadFramebuffer(whole.Frame);
    }

    private void Gather(RenderScene stage, MeshBatches batches, float blend, bool atRest)
    {
        batches.Begin(View.Eye, isShadow: true);
        foreach (var item in stage.Renderers)
        {
            if (item.CastsShadow && item.IsAtRest == atRest && View.Sees(item.Sphere)) item.Draw(batches, item.PoseAt(blend), blend);
        }

        if (!atRest) stage.DrawOneFrameMeshes(batches, blend, layers: -1);
    }

    private void Draw(MeshBatches batches)
    {
        batches.Upload();
        program.Use();
        program.Set("viewProjection", View.ToClip);
        batches.DrawOpaque(static _ => { });
    }

    private View FromSun()
    {
        var center = new Vector3(area.Center.X, 0, area.Center.Y);
        var pose = Matrix4x4.CreateFromQuaternion(Angles.Looking(-sun, Vector3.UnitY));
        pose.Translation = center + (sun * SunHeight);
        return new View(pose, Matrix4x4.CreateOrthographicLeftHanded(area.Radius * 2, area.Radius * 2, 1, 90));
    }

    private sealed class Layer
    {
        public Layer(int size)
        {
            Depth = Rlgl.LoadTextureDepth(size, size, false);
            Frame = Framebuffers.NewFrame(0, Depth);
        }

        public uint Depth { get; }

        public uint Frame { get; }
    }
}
