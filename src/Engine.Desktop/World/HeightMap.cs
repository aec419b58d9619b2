using System.Numerics;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// How high things stand on the deck, seen from above and softened: the light uses it for the soft shade where things
/// meet the ground. As in the shadow map, what stands still is drawn once and what moves is added for each picture.
/// </summary>
internal sealed class HeightMap
{
    private const int Side = 256;

    /// <summary>What begins higher, such as leaves and sails, doesn't shade the deck.</summary>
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

    /// <summary>Centre and 1 / size, as the shaders take them.</summary>
    public Vector3 Area => new(area.Center, 1 / (area.Radius * 2));

    /// <summary>Makes the next update draw everything anew.</summary>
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
        // About half a unit around each thing, whatever the area measures.
        soften.Program.Set("stride", stride * (0.55f / 3 * Side / (area.Radius * 2)));
        soften.Fill(to);
    }

    /// <summary>North is up, so that the texture's axes are x and z.</summary>
    private View FromAbove()
    {
        var pose = Matrix4x4.CreateFromQuaternion(Angles.Looking(-Vector3.UnitY, Vector3.UnitZ));
        pose.Translation = new Vector3(area.Center.X, Cut, area.Center.Y);
        return new View(pose, Matrix4x4.CreateOrthographicLeftHanded(area.Radius * 2, area.Radius * 2, 0, Cut - Lowest));
    }
}
