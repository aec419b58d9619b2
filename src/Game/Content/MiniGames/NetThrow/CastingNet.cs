using static Driftrow.Content.MiniGames.Props;

namespace Driftrow.Content.MiniGames.NetThrow;

/// <summary>
/// Keeps the net's holder at the thrower's paw. The holder is not a child of the paw, because every arm rotation would then move a thrown
/// net a long way.
/// </summary>
internal sealed class CastingNet : Component
{
    private Transform grip = null!;
    private FishingNet net = null!;

    /// <summary>Adds an inactive net to a character's model.</summary>
    public static SceneObject Build(Transform model, Transform grip)
    {
        var holder = new SceneObject("Net Holder", model);
        holder.SetActive(false);
        var net = new SceneObject("Net", holder.Transform) { Layer = Layers.Of("Net") };
        var swing = Anchor("Net Swing", net.Transform);
        var shape = Anchor("Net Model", Anchor("Net Lift", swing), angles: new Vector3(0, 0, -90));
        Model("Bundle", NetModels.Bundle, shape).Transform.LocalScale = new Vector3(1.2f);
        Model("Open Net", NetModels.CastingNet, shape).SetActive(false);

        // The trigger reaches down into the sea.
        net.Add<CircleCollider>(static c =>
        {
            c.IsTrigger = true;
            c.Radius = NetModels.Radius - 0.3f;
            c.Height = 2;
            c.Center = -Vector3.UnitY;
        });
        var animator = shape.Object.Add<Animator>(static a => a.Controller = NetThrowAnimations.Net);
        var fishingNet = net.Add<FishingNet>(n =>
        {
            n.model = shape;
            n.anim = animator;
            n.counterDelay = 0.14f;
        });
        holder.Add<NetObject>(o => o.net = fishingNet);
        holder.Add<CastingNet>(c =>
        {
            c.grip = grip;
            c.net = fishingNet;
        });
        return holder;
    }

    protected override void OnFrame()
    {
        var netPosition = net.Transform.Position;
        Transform.Position = grip.Position;
        if (!net.IsHeld)
            net.Transform.Position = netPosition;
    }
}
