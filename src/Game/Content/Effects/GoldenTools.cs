using Driftrow.Content.Models;

namespace Driftrow.Content.Effects;

/// <summary>Where a golden tool appears: it floats above a glowing ring.</summary>
public static class GoldenTools
{
    private const float Reach = 1.3f;

    public static Template Place() => new("Golden Tool", () =>
    {
        var place = new SceneObject("Golden Tool");
        var mount = new SceneObject("Mount", place.Transform);
        mount.Transform.LocalPosition = new Vector3(0, 2, 0);
        mount.Add<Turning>(t => (t.Speed, t.Bob) = (70, 0.15f));
        var ring = Shape.Show("Ring", Sparks.Ring, place.Transform);
        ring.Transform.LocalScale = new Vector3(Reach);
        ring.Transform.LocalPosition = new Vector3(0, 0.06f, 0);
        ring.Get<MeshRenderer>()!.Material = new Material(Palette.Gold) { IsUnlit = true };
        place.Fly(p =>
        {
            (p.Mesh, p.Material, p.Colors, p.PerSecond, p.Loops, p.Duration) = (Sparks.Star, new Material { IsUnlit = true }, Sparks.Gold, 9, true, 1);
            (p.Speed, p.Size, p.Life, p.Radius, p.Gravity, p.Spread) = ((0.8f, 1.6f), (0.2f, 0.45f), (0.9f, 1.6f), Reach, 0, 8);
        });
        place.Layer = Layers.Of("Zone");
        place.Add<CircleCollider>(c => (c.Radius, c.IsTrigger) = (Reach, true));
        var zone = place.Add<TriggerCustomAction>();
        place.Add<GoldenTool>(tool => (tool.mountPoint, tool.action, tool.goldColor) = (mount, zone, Palette.Gold));
        return place;
    });
}
