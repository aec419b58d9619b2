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
    private const float SunDistance = 40;

    /// <summary>The height of the tallest things that shadows fall on.</summary>
    private const float MaxReceiverHeight = 5;

    private readonly ShaderProgram program = new("mesh.vertex", "shadow.fragment", "SHAPE_ONLY");
    private readonly MeshBatches batches = new(MeshDetail.Shadow);
    private readonly StaticLayer cells;
    private readonly Layer staticLayer;
    private readonly Layer combinedLayer;
    private readonly int size;
    private GroundArea area;
    private Vector3 sun;

    public ShadowMap(int size)
    {
        this.size = size;
        cells = new StaticLayer(size);
        staticLayer = new Layer(size);
        combinedLayer = new Layer(size);
        Texture = staticLayer.Depth;
    }

    /// <summary>The depth texture with all shadow casters, as of the last update.</summary>
    public uint Texture { get; private set; }

    public View View { get; private set; }

    /// <summary>Makes the next update redraw everything.</summary>
    public void Invalidate() => sun = default;

    public void Update(RenderScene scene, Vector3 sunDirection, GroundArea wanted, View camera, float blend, float time)
    {
        var next = area.UpdatedToCover(wanted);
        if (next != area || sun != sunDirection)
        {
            area = next;
            sun = sunDirection;
            View = CreateSunView();
            cells.Reset(View, area.Radius * 2);
        }

        // Without wind, so that cells drawn at different times fit together.
        if (cells.Refresh(scene, camera, MaxReceiverHeight, staticLayer.Framebuffer, batches, blend))
            Draw(time: 0);
        cells.GatherMoving(scene, batches, blend);
        scene.DrawOneFrameMeshes(batches, blend, layers: -1, cells.TouchesVisibleCell);
        Texture = batches.BatchCount == 0 ? staticLayer.Depth : combinedLayer.Depth;
        if (batches.BatchCount > 0)
        {
            NativeBlit.Copy(staticLayer.Framebuffer, combinedLayer.Framebuffer, size, cells.VisiblePixels, NativeBlit.Depth);
            Draw(time);
        }

        Rlgl.DisableFramebuffer();
    }

    /// <summary>Frees both layers. The map must not be used afterwards.</summary>
    public void Free()
    {
        Rlgl.UnloadFramebuffer(staticLayer.Framebuffer);
        Rlgl.UnloadFramebuffer(combinedLayer.Framebuffer);
    }

    private void Draw(float time)
    {
        batches.Upload();
        program.Use();
        program.Set("time", time);
        program.Set("viewProjection", View.ToClip);
        batches.DrawOpaque(static _ => { });
    }

    private View CreateSunView()
    {
        var center = new Vector3(area.Center.X, 0, area.Center.Y);
        var pose = Matrix4x4.CreateFromQuaternion(Angles.LookRotation(-sun, Vector3.UnitY));
        pose.Translation = center + (sun * SunDistance);
        return new View(pose, Matrix4x4.CreateOrthographicLeftHanded(area.Radius * 2, area.Radius * 2, 1, 90));
    }

    private sealed class Layer
    {
        public Layer(int size)
        {
            Depth = Rlgl.LoadTextureDepth(size, size, false);
            Framebuffer = Framebuffers.Create(0, Depth);
        }

        public uint Depth { get; }

        public uint Framebuffer { get; }
    }
}
