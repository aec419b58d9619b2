using Driftrow.Content.Effects;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;

namespace Driftrow.Content.World;

/// <summary>The player's character, ready to walk and work.</summary>
public static class Sailor
{
    /// <summary>Slimmer than it looks, so that it gets through wherever there seems to be a way.</summary>
    public const float Radius = 0.45f;

    /// <summary>Where the carried stack begins, behind the shoulders.</summary>
    private static readonly Vector3 back = new(0, 0.4f, -0.8f);

    /// <summary>What the hat of the Seafarer takes from the room below the bubble.</summary>
    private static readonly Vector3 tallHat = new(0, 0.3f, 0);

    private const float BubbleHeight = 2.5f;

    public static Player Build(SimpleUIJoystick joystick, Vector3 place)
    {
        var sailor = new SceneObject("Player") { Layer = Layers.Of("Player"), Transform = { LocalPosition = place } };
        var model = WorkerModel.Of(AnimalCatalog.Sailor).Build(sailor.Transform);
        Wardrobe.Open(sailor, model.Transform);
        Stack(sailor.Transform);
        Auras.Dust().Build(sailor.Transform);
        var bubble = Bubble.Above(sailor.Transform, BubbleHeight).Transform;
        sailor.Add<KyryPosOffset>(k =>
        {
            k.target = bubble;
            k.posWhenKyryInActive = bubble.LocalPosition;
            k.posWhenKyryActive = bubble.LocalPosition + tallHat;
        });
        sailor.Add<CharacterMover>(static m => m.Radius = Radius);
        sailor.Add<CharacterActions>(a => a.supportedActions = [.. Enum.GetValues<CharacterActions.Action>()]);
        return sailor.Add<Player>(p =>
        {
            p.doubleIncomePFX = Auras.Income().Build(sailor.Transform);
            p.briefcase = Loot(sailor.Transform);
            p.id = "player";
            p.characterID = CharacterManager.Characters.PLAYER;
            p.joystick = joystick;
        });
    }

    /// <summary>The sack that is offered, before the player's feet.</summary>
    private static SceneObject Loot(Transform sailor)
    {
        var sack = Shape.Show("Loot", MeshCache.Get(nameof(Models.Props.Loot), static () => Shape.Of(Models.Props.Loot.Sack)), sailor);
        sack.Transform.LocalPosition = new Vector3(0.75f, 0, 0.75f);
        sack.Transform.LocalScale = new Vector3(0.9f);
        sack.SetActive(false);
        return sack;
    }

    /// <summary>Lets somebody of the player's size carry a stack.</summary>
    internal static void Stack(Transform carrier)
    {
        var stack = new SceneObject("Back", carrier) { Transform = { LocalPosition = back } };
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
