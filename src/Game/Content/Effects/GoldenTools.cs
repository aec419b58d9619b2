using Driftrow.Content.Models;

namespace Driftrow.Content.Effects;

/// <summary>Where a golden tool appears: it floats above a glowing ring.</summary>
public static class GoldenTools
{
    private const float Reach = 1.3f;

    public static Template Place() => new("Golden Tool", () =>
    {
        var place = new SceneObject("Golden Tool");
        var pivot = new SceneObject("Pivot", place.Transform);
        pivot.Transform.LocalPosition = new Vector3(0, 1, 0);
        pivot.Add<Turning>(t => (t.Speed, t.Bob) = (70, 0.15f));
        // Tools lie in the hand that holds them; here they stand, a little aslant.
        var mount = new SceneObject("Mount", pivot.Transform);
        mount.Transform.LocalAngles = new Vector3(-75, 0, 0);
        var ring = Shape.Show("Ring", Sparks.Ring, place.Transform);
        ring.Transform.LocalScale = new Vector3(Reach);
        ring.Transform.LocalPosition = new Vector3(0, 0.06f, 0);
        ring.Get<MeshRenderer>()!.Material = new Material(Palette.Gold) { IsUnlit = true };
        place.Fly(p =>
        {
            (p.Mesh, p.Material, p.Colors, p.PerSecond, p.Loops, p.Duration) = (Sparks.Star, new Material { IsUnlit = true }, Sparks.Gold, 9, true, 1);
            (p.Speed, p.Size, p.Life, p.Radius, p.Gravity, p.Spread) = ((0.8f, 1.6f), (0.35f, 0.7f), (0.9f, 1.6f), Reach, 0, 8);
        });
        place.Layer = Layers.Of("Zone");
        place.Add<CircleCollider>(c => (c.Radius, c.IsTrigger) = (Reach, true));
        var zone = place.Add<TriggerCustomAction>();
        place.Add<GoldenTool>(tool => (tool.mountPoint, tool.action, tool.goldColor) = (mount, zone, Palette.Gold));
        return place;
    });
}
