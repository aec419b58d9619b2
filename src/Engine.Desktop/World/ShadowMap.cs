using System.Numerics;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// The sun's shadow map. Static objects are drawn once and cached; moving ones are added to a copy of the cache every frame.
/// </summary>
internal sealed class ShadowMap
{
    private const float SunHeight = 40;

    /// <summary>The height of the tallest things that shadows fall on.</summary>
    private const float Highest = 5;

    private readonly ShaderProgram program = new("mesh.vertex", "shadow.fragment", "SHAPE_ONLY");
    private readonly MeshBatches batches = new(MeshDetail.Shadow);
    private readonly StaticLayer cells;
    private readonly Layer kept;
    private readonly Layer whole;
    private readonly int size;
    private GroundArea area;
    private Vector3 sun;

    public ShadowMap(int size)
    {
        this.size = size;
        cells = new StaticLayer(size);
        kept = new Layer(size);
        whole = new Layer(size);
        Texture = kept.Depth;
    }

    /// <summary>The depth texture with all shadow casters, as of the last update.</summary>
    public uint Texture { get; private set; }

    public View View { get; private set; }

    /// <summary>Makes the next update redraw everything.</summary>
    public void Forget() => sun = default;

    public void Update(RenderScene stage, Vector3 sunDirection, GroundArea wanted, View camera, float blend, float time)
    {
        var next = area.Following(wanted);
        if (next != area || sun != sunDirection)
        {
            area = next;
            sun = sunDirection;
            View = FromSun();
            cells.Reset(View, area.Radius * 2);
        }

        // Without wind, so that cells drawn at different times fit together.
        if (cells.Refresh(stage, camera, Highest, kept.Frame, batches, blend))
            Draw(time: 0);
        cells.GatherMoving(stage, batches, blend);
        stage.DrawOneFrameMeshes(batches, blend, layers: -1, cells.IsNeeded);
        Texture = batches.BatchCount == 0 ? kept.Depth : whole.Depth;
        if (batches.BatchCount > 0)
        {
            NativeBlit.Copy(kept.Frame, whole.Frame, size, cells.Visible, NativeBlit.Depth);
            Draw(time);
        }

        Rlgl.DisableFramebuffer();
    }

    /// <summary>Frees both layers. The map must not be used afterwards.</summary>
    public void Free()
    {
        Rlgl.UnloadFramebuffer(kept.Frame);
        Rlgl.UnloadFramebuffer(whole.Frame);
    }

    private void Draw(float time)
    {
        batches.Upload();
        program.Use();
        program.Set("time", time);
        program.Set("viewProjection", View.ToClip);
        batches.DrawOpaque(static _ => { });
    }

    private View FromSun()
    {
        var center = new Vector3(area.Center.X, 0, area.Center.Y);
        var pose = Matrix4x4.CreateFromQuaternion(Angles.LookRotation(-sun, Vector3.UnitY));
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
