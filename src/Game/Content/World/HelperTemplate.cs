/*
 * Assembles a helper from a carried stack, a collider, a walking agent, its allowed actions, a
 * "FULL" sign and an empty figure object. The Helper component comes after the agent and the sign
 * because it takes references to both. The animal model joins later: when onSetAnimaton fires, the
 * callback moves the model under the figure and binds its left hand.
 */
using Driftrow.Content.Models.Items;

namespace Driftrow.Content.World;

/// <summary>The template of a helper. Its animal model is attached at runtime.</summary>
public static class HelperTemplate
{
    /// <summary>Scales the model up, since <see cref="Helper"/> shrinks it to half size.</summary>
    private const float FigureScale = 1.4f;

    /// <summary>Where the carried stack begins, behind the shoulders of a small animal.</summary>
    private static readonly Vector3 stackPosition = new(0, 0.45f, -0.66f);

    public static Template Template { get; } =
        new(
            "Helper",
            static () =>
            {
                var helper = new SceneObject("Helper") { Layer = Layers.Of("Player") };
                var stack = new SceneObject("Back", helper.Transform) { Transform = { LocalPosition = stackPosition } };
                stack.Add<StackSway>();
                stack.Add<InventoryDisplay>(static d =>
                {
                    d.rows = 1;
                    d.stacks = 3;
                    d.spacing = StackOrientation.Spacing;
                });
                helper.Add<CircleCollider>(c => c.Radius = 0.35f);
                var agent = helper.Add<WalkAgent>();
                helper.Add<CharacterActions>(a =>
                    a.supportedActions = [CharacterActions.Action.HARVEST, CharacterActions.Action.DEPOSIT_RESOURCE]
                );
                var full = FullSign.Build(helper.Transform);
                // Holds the scale on a separate parent, so it enlarges the animal but not the
                // stack, the collider or the sign.
                var figure = new SceneObject("Figure", helper.Transform) { Transform = { LocalScale = new Vector3(FigureScale) } };
                SkinSetup.AddSkinComponent(helper, helper.Transform);
                var worker = helper.Add<Helper>(h =>
                {
                    h.agent = agent;
                    h.fullUIPrompt = full;
                });
                worker.onSetAnimaton.AddPersistent(() =>
                {
                    // The event can fire without a model, and then there is nothing to attach.
                    if (worker.animation is not { } model)
                        return;
                    // Keeping the local instead of the world transform is what lets the figure's
                    // scale act on the model.
                    model.Transform.SetParent(figure.Transform, keepWorld: false);
                    SkinSetup.BindLeftHand(helper, model.Transform);
                });
                return helper;
            }
        );
}
