/*
 * Assembles a helper with a stack on its back, a collider, a walking agent, two allowed actions
 * and a "FULL" sign. The agent and the sign are made first, since the Helper component receives
 * both. The hand is looked up only when onSetAnimaton fires, as it belongs to the animal model.
 */
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.World;

/// <summary>A helper before it takes the shape of its animal.</summary>
public static class HiredAnimal
{
    private const float SignHeight = 1.9f;

    /// <summary>Where the carried stack begins, behind the shoulders of a small animal.</summary>
    private static readonly Vector3 back = new(0, 0.45f, -0.38f);

    public static Template Template { get; } = new("Helper", static () =>
    {
        var helper = new SceneObject("Helper") { Layer = Layers.Of("Player") };
        var stack = new SceneObject("Back", helper.Transform) { Transform = { LocalPosition = back } };
        stack.Add<StackSway>();
        // One row of six stacks, which starts at the back position of the parent object.
        stack.Add<InventoryDisplay>(static d => (d.rows, d.stacks) = (1, 6));
        helper.Add<CircleCollider>(c => c.Radius = 0.35f);
        var agent = helper.Add<WalkAgent>();
        helper.Add<CharacterActions>(a => a.supportedActions = [CharacterActions.Action.HARVEST, CharacterActions.Action.DEPOSIT_RESOURCE]);
        var full = Widget.Sign(helper.Transform, new Vector3(0, SignHeight, 0), Row(Text("FULL", Style.OnBadge).With(static t => t.Wraps = false)).WithLook(Style.Badge).Padded((24, 8)));
        Wardrobe.Open(helper, helper.Transform);
        var worker = helper.Add<Helper>(h => (h.agent, h.fullUIPrompt) = (agent, full.Object));
        worker.onSetAnimaton.AddPersistent(() =>
        {
            // Skips the lookup when the event fires without a model.
            if (worker.animation is { } model) Wardrobe.FindHand(helper, model.Transform);
        });
        return helper;
    });
}
