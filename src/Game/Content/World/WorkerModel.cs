/*
 * Extends an animal's model with an entry for each kind of work, naming the animation state and
 * holding the tools for the right hand. Of builds the plain model, finds its grip and fills the
 * entries from the table. Models whose look is one of the catalogue's outfits then also get the
 * gear for the sea games.
 */
using Driftrow.Content.MiniGames.NetThrow;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using Type = CharacterAnimation.Type;

namespace Driftrow.Content.World;

/// <summary>Builds an animal's model with its work animations and their tools, in plain and golden versions.</summary>
public static class WorkerModel
{
    /// <summary>
    /// Null means the work needs no tool from this table. The NET_THROW entry must stay, because Of
    /// looks it up and uses the result without a check.
    /// </summary>
    private static readonly (Type Type, string State, Action<MeshBuilder, Color>? BuildTool)[] animations =
    [
        (Type.IDLE, AnimalStates.Idle, null),
        (Type.MOVING, AnimalStates.Walk, null),
        (Type.HARVEST_TREE, AnimalStates.Chop, Tools.Axe),
        (Type.HARVEST_NET, AnimalStates.Net, Tools.Net),
        (Type.ATTACK_ENEMY, AnimalStates.Attack, Tools.Sword),
        (Type.REPAIR, AnimalStates.Repair, Tools.Hammer),
        (Type.HARVEST_CROP, AnimalStates.Scythe, Tools.Scythe),
        (Type.DEPOSIT_RESOURCE, AnimalStates.Deposit, null),
        (Type.COLLECT_RESOURCE, AnimalStates.Pick, null),
        (Type.TREE_SHAKE, AnimalStates.Shake, null),
        (Type.BOUNCE, AnimalStates.Bounce, null),
        (Type.FISHING, FishingCharacter.IdleState, null),
        (Type.DIVING, DivingCharacter.DiveState, null),
        (Type.NET_THROW, NetThrowAnimations.Idle, null),
    ];

    /// <summary>The model with its <see cref="CharacterAnimation"/>.</summary>
    public static Template Of(AnimalLook look, float tessellation = 1) =>
        new(
            look.Name,
            () =>
            {
                var model = AnimalModel.Of(look, tessellation).Build();
                // The path must match the nesting of the model's parts, since all tools are
                // attached to this grip.
                var hand = model.Transform.Find($"{PartNames.Body}/{PartNames.HandRight}/{PartNames.GripRight}")!;
                model.Add<CharacterAnimation>(a =>
                {
                    a.useIdleAnimation = true;
                    // Each model gets its own tools, plain and golden. Five entries have a recipe,
                    // which makes ten tool objects.
                    a.data =
                    [
                        .. animations.Select(work => new CharacterAnimation.Data
                        {
                            type = work.Type,
                            sequenceName = work.State,
                            rightHandEquip = BuildTool(work.BuildTool, hand),
                            rightHandEquipGolden = BuildTool(work.BuildTool, hand, isGolden: true),
                        }),
                    ];
                });
                // Outfits are recognised by name only; any other animal is finished here.
                if (!AnimalCatalog.Outfits.Any(outfit => outfit.Name == look.Name))
                    return model;

                var animation = model.Get<CharacterAnimation>()!;
                MiniGames.SeaGameTools.Equip(animation, hand, look);
                // The table leaves this entry without a tool because the casting net needs the
                // whole model as well as the hand.
                animation.data.Find(static entry => entry.type == Type.NET_THROW)!.rightHandEquip = CastingNet.Build(model.Transform, hand);
                return model;
            }
        );

    /// <summary>
    /// The tool is named after its recipe's method, so pass a named method such as Tools.Axe, not a
    /// lambda. It starts hidden.
    /// </summary>
    private static SceneObject? BuildTool(Action<MeshBuilder, Color>? recipe, Transform hand, bool isGolden = false) =>
        recipe == null ? null : Tools.Of(recipe.Method.Name, recipe, isGolden).Build(hand, static tool => tool.SetActive(false));
}
