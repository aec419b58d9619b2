using System.Numerics;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// A blurred top-down map of the heights of objects on the deck, used for ambient occlusion. As in the shadow map, static objects are
/// cached and moving ones are added every frame.
/// </summary>
internal sealed class HeightMap
{
    private const int Resolution = 256;

    /// <summary>Geometry above this height, such as leaves and sails, doesn't darken the deck.</summary>
    private const float CutoffHeight = 1.2f;

    private const float MinHeight = -1;

    private readonly ShaderProgram program = new("mesh.vertex", "height.fragment", "SHAPE_ONLY");
    private readonly MeshBatches batches = new(MeshDetail.Height);
    private readonly StaticLayer cells = new(Resolution);
    private readonly ScreenPass blurPass = new("soften.fragment");
    private readonly GpuTarget staticTarget = new(Resolution, Resolution);
    private readonly GpuTarget combinedTarget = new(Resolution, Resolution);
    private readonly GpuTarget blurTempTarget = new(Resolution, Resolution);
    private readonly GpuTarget blurredTarget = new(Resolution, Resolution);
    private GroundArea area;
    private View view;
    private bool hadMoving;

    public uint Texture => blurredTarget.Texture;

    /// <summary>The covered area as the shaders take it: centre x, centre z and 1 / size.</summary>
    public Vector3 Area => new(area.Center, 1 / (area.Radius * 2));

    /// <summary>Makes the next update redraw everything.</summary>
    public void Invalidate() => area = default;

    public void Update(RenderScene scene, GroundArea wanted, View camera, float blend)
    {
        if (area.UpdatedToCover(wanted) is var next && next != area)
        {
            area = next;
            view = CreateTopDownView();
            cells.Reset(view, area.Radius * 2);
        }

        var staticChanged = cells.Refresh(scene, camera, CutoffHeight + 1, staticTarget.Framebuffer, batches, blend);
        if (staticChanged)
            Draw();
        cells.GatherMoving(scene, batches, blend);
        var hasMoving = batches.BatchCount > 0;
        if (!staticChanged && !hasMoving && !hadMoving)
            return;
        hadMoving = hasMoving;
        NativeBlit.Copy(
            staticTarget.Framebuffer,
            combinedTarget.Framebuffer,
            Resolution,
            new PixelRect(0, 0, Resolution, Resolution),
            NativeBlit.Color | NativeBlit.Depth
        );
        Draw();
        var texel = 1f / Resolution;
        Blur(combinedTarget, blurTempTarget, new Vector2(texel, 0));
        Blur(blurTempTarget, blurredTarget, new Vector2(0, texel));
        Rlgl.DisableFramebuffer();
    }

    private void Draw()
    {
        batches.Upload();
        Rlgl.DisableBackfaceCulling();
        program.Use();
        program.Set("viewProjection", view.ToClip);
        batches.DrawOpaque(static _ => { });
        Rlgl.EnableBackfaceCulling();
    }

    private void Blur(GpuTarget from, GpuTarget to, Vector2 stride)
    {
        blurPass.Program.Use();
        blurPass.Program.Set("heights", 0, from.Texture);
        // Scale the blur to about half a world unit, whatever the size of the area.
        blurPass.Program.Set("stride", stride * (0.55f / 3 * Resolution / (area.Radius * 2)));
        blurPass.Run(to);
    }

    /// <summary>Returns a top-down view in which the texture's axes are world x and z.</summary>
    private View CreateTopDownView()
    {
        var pose = Matrix4x4.CreateFromQuaternion(Angles.LookRotation(-Vector3.UnitY, Vector3.UnitZ));
        pose.Translation = new Vector3(area.Center.X, CutoffHeight, area.Center.Y);
        return new View(pose, Matrix4x4.CreateOrthographicLeftHanded(area.Radius * 2, area.Radius * 2, 0, CutoffHeight - MinHeight));
    }
}
