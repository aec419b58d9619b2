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
    private const int Side = 256;

    /// <summary>Geometry above this height, such as leaves and sails, doesn't darken the deck.</summary>
    private const float Cut = 1.2f;

    private const float Lowest = -1;

    private readonly ShaderProgram heights = new("mesh.vertex", "height.fragment", "SHAPE_ONLY");
    private readonly MeshBatches batches = new(MeshDetail.Height);
    private readonly StaticLayer cells = new(Side);
    private readonly ScreenPass soften = new("soften.fragment");
    private readonly GpuTarget kept = new(Side, Side);
    private readonly GpuTarget whole = new(Side, Side);
    private readonly GpuTarget halfway = new(Side, Side);
    private readonly GpuTarget soft = new(Side, Side);
    private GroundArea area;
    private View view;
    private bool hadMoving;

    public uint Texture => soft.Texture;

    /// <summary>The covered area as the shaders take it: centre x, centre z and 1 / size.</summary>
    public Vector3 Area => new(area.Center, 1 / (area.Radius * 2));

    /// <summary>Makes the next update redraw everything.</summary>
    public void Forget() => area = default;

    public void Update(RenderScene stage, GroundArea wanted, View camera, float blend)
    {
        if (area.Following(wanted) is var next && next != area)
        {
            area = next;
            view = FromAbove();
            cells.Reset(view, area.Radius * 2);
        }

        var isNew = cells.Refresh(stage, camera, Cut + 1, kept.Frame, batches, blend);
        if (isNew)
            Draw();
        cells.GatherMoving(stage, batches, blend);
        var hasMoving = batches.BatchCount > 0;
        if (!isNew && !hasMoving && !hadMoving)
            return;
        hadMoving = hasMoving;
        NativeBlit.Copy(kept.Frame, whole.Frame, Side, new PixelRect(0, 0, Side, Side), NativeBlit.Color | NativeBlit.Depth);
        Draw();
        var texel = 1f / Side;
        Soften(whole, halfway, new Vector2(texel, 0));
        Soften(halfway, soft, new Vector2(0, texel));
        Rlgl.DisableFramebuffer();
    }

    private void Draw()
    {
        batches.Upload();
        Rlgl.DisableBackfaceCulling();
        heights.Use();
        heights.Set("viewProjection", view.ToClip);
        batches.DrawOpaque(static _ => { });
        Rlgl.EnableBackfaceCulling();
    }

    private void Soften(GpuTarget from, GpuTarget to, Vector2 stride)
    {
        soften.Program.Use();
        soften.Program.Set("heights", 0, from.Texture);
        // Scale the blur to about half a world unit, whatever the size of the area.
        soften.Program.Set("stride", stride * (0.55f / 3 * Side / (area.Radius * 2)));
        soften.Fill(to);
    }

    /// <summary>Returns a top-down view in which the texture's axes are world x and z.</summary>
    private View FromAbove()
    {
        var pose = Matrix4x4.CreateFromQuaternion(Angles.LookRotation(-Vector3.UnitY, Vector3.UnitZ));
        pose.Translation = new Vector3(area.Center.X, Cut, area.Center.Y);
        return new View(pose, Matrix4x4.CreateOrthographicLeftHanded(area.Radius * 2, area.Radius * 2, 0, Cut - Lowest));
    }
}
