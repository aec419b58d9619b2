using System.Numerics;
using Driftrow.Engine.Desktop.Gpu;
using Driftrow.Engine.Graphics;
using Raylib_cs;

namespace Driftrow.Engine.Desktop.World;

/// <summary>
/// How high things stand on the deck, seen from above and softened: the light uses it for the soft shade where things
/// meet the ground. Drawn anew only when something that stood still changed, or the camera went on.
/// </summary>
internal sealed class HeightMap
{
    private const int Side = 256;

    /// <summary>What begins higher, such as leaves and sails, doesn't shade the deck.</summary>
    private const float Cut = 1.2f;

    private const float Lowest = -1;

    private readonly ShaderProgram heights = new("mesh.vertex", "height.fragment", "SHAPE_ONLY");
    private readonly ShaderProgram soften = new("screen.vertex", "soften.fragment");
    private readonly GpuTarget raw = new(Side, Side);
    private readonly GpuTarget halfway = new(Side, Side);
    private readonly GpuTarget soft = new(Side, Side);
    private readonly uint anything = Rlgl.LoadVertexArray();
    private GroundArea area;
    private int restVersion = -1;

    public uint Texture => soft.Texture;

    /// <summary>Centre and 1 / size, as the shaders take them.</summary>
    public Vector3 Area => new(area.Center, 1 / (area.Radius * 2));

    public void Update(Stage stage, GroundArea wanted, MeshBatches batches)
    {
        var next = area.Following(wanted);
        if (next == area && restVersion == stage.RestVersion) return;
        (area, restVersion) = (next, stage.RestVersion);
        DrawHeights(stage, batches);
        var texel = 1f / Side;
        Soften(raw, halfway, new Vector2(texel, 0));
        Soften(halfway, soft, new Vector2(0, texel));
        Rlgl.DisableFramebuffer();
    }

    private void DrawHeights(Stage stage, MeshBatches batches)
    {
        var view = FromAbove();
        batches.Begin(view.Eye, isShadow: true);
        foreach (var item in stage.Renderers)
        {
            if (item.CastsShadow && item.IsAtRest && view.Sees(item.Sphere)) item.Draw(batches, item.PoseAt(1), 1);
        }

        batches.Upload();
        Rlgl.ClearColor(0, 0, 0, 255);
        Surface.Begin(raw.Frame, Side, Side);
        Rlgl.DisableBackfaceCulling();
        heights.Use();
        heights.Set("viewProjection", view.ToClip);
        batches.DrawSolid(static _ => { });
        Rlgl.EnableBackfaceCulling();
    }

    private void Soften(GpuTarget from, GpuTarget to, Vector2 stride)
    {
        Surface.Begin(to.Frame, Side, Side);
        Rlgl.DisableBackfaceCulling();
        soften.Use();
        soften.Set("heights", 0, from.Texture);
        // About half a unit around each thing, whatever the area measures.
        soften.Set("stride", stride * (0.55f / 3 * Side / (area.Radius * 2)));
        Rlgl.EnableVertexArray(anything);
        Rlgl.DrawVertexArray(0, 3);
        Rlgl.EnableBackfaceCulling();
    }

    /// <summary>North is up, so that the texture's axes are x and z.</summary>
    private View FromAbove()
    {
        var pose = Matrix4x4.CreateFromQuaternion(Angles.Looking(-Vector3.UnitY, Vector3.UnitZ));
        pose.Translation = new Vector3(area.Center.X, Cut, area.Center.Y);
        return new View(pose, Matrix4x4.CreateOrthographicLeftHanded(area.Radius * 2, area.Radius * 2, 0, Cut - Lowest));
    }
}
