using Driftrow.Content.Effects;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;

namespace Driftrow.Content.World;

/// <summary>Builds the player character.</summary>
public static class Sailor
{
    /// <summary>
    /// The collision radius. It is smaller than the model, so that the player fits through every gap that looks passable.
    /// </summary>
    public const float Radius = 0.45f;

    /// <summary>Where the carried stack begins, behind the shoulders.</summary>
    private static readonly Vector3 stackPosition = new(0, 0.4f, -0.8f);

    /// <summary>How far the speech bubble is raised above the Seafarer outfit's tall hat.</summary>
    private static readonly Vector3 tallHatOffset = new(0, 0.3f, 0);

    private const float BubbleHeight = 2.5f;

    public static Player Build(SimpleUIJoystick joystick, Vector3 position)
    {
        var sailor = new SceneObject("Player") { Layer = Layers.Of("Player"), Transform = { LocalPosition = position } };
        var model = WorkerModel.Of(AnimalCatalog.Sailor).Build(sailor.Transform);
        SkinSetup.AddSkinComponent(sailor, model.Transform);
        AddCarriedStack(sailor.Transform);
        Auras.Dust().Build(sailor.Transform);
        var bubble = SpeechBubble.Build(sailor.Transform, BubbleHeight).Transform;
        sailor.Add<KyryPosOffset>(k =>
        {
            k.target = bubble;
            k.posWhenKyryInActive = bubble.LocalPosition;
            k.posWhenKyryActive = bubble.LocalPosition + tallHatOffset;
        });
        sailor.Add<CharacterMover>(static m => m.Radius = Radius);
        sailor.Add<CharacterActions>(a => a.supportedActions = [.. Enum.GetValues<CharacterActions.Action>()]);
        return sailor.Add<Player>(p =>
        {
            p.doubleIncomePFX = Auras.Income().Build(sailor.Transform);
            p.briefcase = BuildLootSack(sailor.Transform);
            p.id = "player";
            p.characterID = CharacterManager.Characters.PLAYER;
            p.joystick = joystick;
        });
    }

    /// <summary>Builds the loot sack that lies at the player's feet during a loot offer.</summary>
    private static SceneObject BuildLootSack(Transform sailor)
    {
        var sack = Shape.CreateObject(
            "Loot",
            MeshCache.Get(nameof(Models.Props.Loot), static () => Shape.Of(Models.Props.Loot.Sack)),
            sailor
        );
        sack.Transform.LocalPosition = new Vector3(0.75f, 0, 0.75f);
        sack.Transform.LocalScale = new Vector3(0.9f);
        sack.SetActive(false);
        return sack;
    }

    /// <summary>Adds the display of carried goods to a character of the player's size.</summary>
    internal static void AddCarriedStack(Transform carrier)
    {
        var stack = new SceneObject("Back", carrier) { Transform = { LocalPosition = stackPosition } };
        stack.Add<StackSway>();
        // Wide and low, so that it does not hide the head of a carrier who walks away from the camera.
        stack.Add<InventoryDisplay>(static d =>
        {
            d.rows = 1;
            d.stacks = 5;
            d.spacing = StackOrientation.Spacing;
        });
    }
}
