using Driftrow.Content.Models.Animals;

namespace Driftrow.Content.MiniGames;

/// <summary>Adds the fishing rod and the spear to an outfit's model.</summary>
internal static class SeaGameTools
{
    /// <summary>The rotation, relative to the grip, that holds a spear upright and slightly forward when the arm hangs down.</summary>
    public static readonly Quaternion SpearMount = Angles.ToRotation(0, 0, -34) * Angles.ToRotation(22, 0, 0);

    private static readonly Vector3 spearPoint = new(0, 0, 1.55f);

    public static void Equip(CharacterAnimation model, Transform grip, AnimalLook look)
    {
        Entry(CharacterAnimation.Type.FISHING).rightHandEquip = Rod(grip);
        Entry(CharacterAnimation.Type.DIVING).rightHandEquip = Spear(
            grip,
            look.Name == DivingGame.Seafarer ? DivingGame.SeafarerSpearRaised : DivingGame.SpearRaised
        );

        var splash = new SceneObject("Splash", model.Transform);
        splash.SetActive(false);
        splash.Add<SplashWhenShown>();
        model.Object.Add<Diver>(d => d.splashParticle = splash);

        CharacterAnimation.Data Entry(CharacterAnimation.Type work) => model.data.Find(entry => entry.type == work)!;
    }

    private static SceneObject Rod(Transform grip)
    {
        var rod = AddHiddenTool(SeaGameToolModels.Rod, grip);
        var tip = new SceneObject("Tip", rod.Transform) { Transform = { LocalPosition = SeaGameToolModels.RodTip } };
        var reel = new SceneObject("Reel", rod.Transform) { Transform = { LocalPosition = SeaGameToolModels.Reel } };
        var hook = Props.Model(SeaGameToolModels.Hook, tip.Transform);
        hook.Transform.LocalPosition = new Vector3(0, -0.55f, 0);
        hook.Add<CircleCollider>(static c =>
        {
            c.Center = new Vector3(0, -0.55f, 0);
            c.Radius = 0.3f;
        });
        rod.Add<FishingRod>(r =>
        {
            r.rod = tip;
            r.reel = reel;
            r.hook = hook;
        });
        return rod;
    }

    /// <summary>
    /// Builds the spear on a mount. The game sets the spear's local angles, so the mount is rotated to compensate: the spear points along
    /// the mount's y axis under water, and tilts towards its z axis when raised.
    /// </summary>
    private static SceneObject Spear(Transform grip, Vector3 raised)
    {
        var fromGame = Angles.LookRotation(ForwardOf(DivingGame.SpearDiving), -ForwardOf(raised));
        var mount = new SceneObject("Spear Mount", grip)
        {
            Transform = { LocalRotation = SpearMount * Angles.ToRotation(-90, 0, 0) * Quaternion.Inverse(fromGame) },
        };

        var spear = AddHiddenTool(SeaGameToolModels.Spear, mount.Transform);
        spear.Transform.LocalAngles = DivingGame.SpearDiving;
        spear.Layer = Layers.Of("Net");
        Bubbles.AddTrail(new SceneObject("Trail", spear.Transform) { Transform = { LocalPosition = spearPoint } });
        spear.Add<FreeBody>(static body => body.IsKinematic = true);
        spear.Add<CircleCollider>(static c =>
        {
            c.Center = spearPoint;
            c.Radius = 0.42f;
        });
        spear.Add<Spear>();
        return spear;
    }

    private static Vector3 ForwardOf(Vector3 angles) => Vector3.Transform(Vector3.UnitZ, Angles.ToRotation(angles));

    private static SceneObject AddHiddenTool(Action<MeshBuilder> recipe, Transform parent) =>
        Props.Model(recipe, parent).With(static tool => tool.SetActive(false));
}
