/*
 * Builds a character for tests that can perform all actions without real artwork. Make runs Build
 * through a Template, places the result and returns its Walker component. Build puts mover, walker
 * and actions on the root and the animation on a child named model, whose empty clips matter only
 * for the hit and finish calls they make.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Physics;

namespace Driftrow.Tests.Island;

/// <summary>Somebody who walks about and can do everything, with a stroke that hits every half second.</summary>
public sealed class Walker : BaseCharacter
{
    public static Walker Make(string name, Vector3 place = default)
    {
        var item = new Template(name, () => Build(name)).Build();
        item.Transform.Position = place;
        return item.Get<Walker>()!;
    }

    /// <summary>
    /// Height and depth are reset to 0, whatever they were before.
    /// </summary>
    public void GoTo(float x) => Transform.Position = new Vector3(x, 0, 0);

    private static SceneObject Build(string name)
    {
        var item = new SceneObject(name) { Layer = Layers.Of("Player") };
        item.Add<CharacterMover>();
        item.Add<Walker>();
        // Taken from the enum itself, so a newly added action is supported without a change here.
        item.Add<CharacterActions>(a => a.supportedActions = [.. Enum.GetValues<CharacterActions.Action>()]);
        var model = new SceneObject("model", item.Transform);
        // The poses do nothing. In Strike the hit is placed before the finish, and because the
        // clip loops, the pair repeats for as long as the state plays.
        model.Add<Animator>(a =>
            a.Controller = new AnimatorController(
                new AnimatorState("Stand", new Clip(1, static (_, _) => { }, loops: true)),
                new AnimatorState(
                    "Strike",
                    new Clip(0.5f, static (_, _) => { }, loops: true)
                        .Call<CharacterAnimation>(0.5f, a => a.OnAnimationHit())
                        .Call<CharacterAnimation>(1, a => a.OnAnimationFinished())
                )
            )
        );
        // A sequenceName must match the name of one of the animator states above. Standing and
        // moving share one.
        model.Add<CharacterAnimation>(a =>
            a.data = [
                new() { type = CharacterAnimation.Type.IDLE, sequenceName = "Stand" },
                new() { type = CharacterAnimation.Type.MOVING, sequenceName = "Stand" },
                new()
                {
                    type = CharacterAnimation.Type.HARVEST_TREE,
                    sequenceName = "Strike",
                    rightHandEquip = Tool("axe", item),
                },
                new() { type = CharacterAnimation.Type.ATTACK_ENEMY, sequenceName = "Strike" },
            ]
        );
        return item;
    }

    /// <summary>
    /// The tool hangs on the walker's root, not on the model, and starts hidden.
    /// </summary>
    private static SceneObject Tool(string name, SceneObject owner)
    {
        var tool = new SceneObject(name, owner.Transform);
        tool.SetActive(false);
        return tool;
    }
}
