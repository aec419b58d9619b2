using Driftrow.Content.Models;

namespace Driftrow.Content.Tutorial;

/// <summary>A big arrow that hops above whatever the tutorial wants the player to see.</summary>
internal sealed class Beacon : Component
{
    private const float Height = 2.2f;
    private const float Hop = 0.35f;

    /// <summary>Towards the camera, which looks down.</summary>
    private const float Lean = 40;

    private SceneObject arrow = null!;

    public static void Build()
    {
        var arrow = Shape.Show("Arrow", Shape.Of(Draw));
        var shown = arrow.Get<MeshRenderer>()!;
        (shown.Material, shown.CastsShadow) = (new Material { IsUnlit = true }, false);
        new SceneObject("Beacon").Add<Beacon>(b => b.arrow = arrow);
    }

    protected override void OnLateFrame()
    {
        var target = FTUEManager.instance?.Target;
        arrow.SetActive(target != null);
        if (target == null) return;
        var time = (float)Clock.Realtime;
        arrow.Transform.Position = target.Position + new Vector3(0, Height + (Hop * MathF.Abs(MathF.Sin(time * 3.5f))), 0);
        arrow.Transform.LocalAngles = new Vector3(Lean, 20 * MathF.Sin(time * 2), 0);
    }

    /// <summary>A flat arrow with a white edge; its tip is the origin.</summary>
    private static void Draw(MeshBuilder mesh)
    {
        Layer(mesh, 0.06f, 0.13f, Color.White);
        Layer(mesh, 0, 0, Palette.Coral);
    }

    private static void Layer(MeshBuilder mesh, float back, float edge, Color color)
    {
        Vector3 At(float x, float y) => new(x, y, back);
        mesh.Triangle(At(0, -1.4f * edge), At(-0.62f - (1.8f * edge), 0.72f + edge), At(0.62f + (1.8f * edge), 0.72f + edge), color);
        mesh.Quad(At(-0.26f - edge, 0.7f), At(-0.26f - edge, 1.35f + edge), At(0.26f + edge, 1.35f + edge), At(0.26f + edge, 0.7f), color);
    }
}
