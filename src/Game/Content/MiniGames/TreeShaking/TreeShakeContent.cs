using Driftrow.Content.Effects;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Tables;
using Driftrow.Content.World;
using Driftrow.Widgets;
using static Driftrow.Content.MiniGames.Props;
using static Driftrow.Content.Models.Animals.Motion;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.MiniGames.TreeShaking;

/// <summary>Builds the tree shake game: the coconut palm and the mango tree on their tiles, and the screen.</summary>
internal sealed class TreeShakeContent : MinigameContent
{
    private const int FruitCount = 10;

    /// <summary>The yaw from the tree to the game's camera, in degrees; most fruit hangs on that side.</summary>
    private const float CameraBearing = 140;

    private static readonly AnimatorController treeStates = new(
        new AnimatorLayer(
            "Tree",
            new AnimatorState("Idle", new Clip(1, static (_, _) => { })),
            new AnimatorState("Shake", new Clip(0.5f, Shake, loops: true).Call<TreeShakeEffects>(0, static effects => effects.OnShake()))
        )
        {
            Transitions =
            [
                new("Idle", "Shake", Condition.Is("Shake")) { Fade = 0.05f },
                new("Shake", "Idle", Condition.IsNot("Shake")) { Fade = 0.25f },
            ],
        }
    );

    public override void BuildShared()
    {
        var bar = Make<ProgressBar>("Progress").Sized(560, 54);
        var top = Column(
                Row(Picture(Icons.Of("basket"), 110), bar).WithLook(Style.Pill).Padded((26, 8, 40, 8)).Spaced(18),
                MinigameScreens.Hint("SWIPE TO SHAKE!")
            )
            .Aligned(Justify.Center, Align.Center)
            .Spaced(30)
            .At(Anchors.Top, 0, -70);
        var hand = GestureHint
            .Build(static () => Pointer.IsHeld ? GestureHint.Gesture.None : GestureHint.Gesture.SideToSide)
            .At(Anchors.Bottom, 0, 60);
        var screen = MinigameScreens.Frame<UIShakeTree>("Tree Shake Screen", [top, hand]);
        screen.progress = bar;
        screen.panel.Add<SimpleSwipeManager>();
    }

    public override void AddProps(MinigameRow row, RaftMinigame minigame, Transform floor)
    {
        var isPalm = row.Id == RaftMinigame.ID.TREE_SHAKE;
        var root = Model("Fruit Tree", FruitTreeModels.Planter, floor, new Vector3(row.X, 0, row.Z + 1.1f));

        // The collider is taller than the crown, so that no fruit comes to rest on top of it.
        root.Add<CircleCollider>(static trunk =>
        {
            trunk.Radius = 0.4f;
            trunk.Height = 12;
        });
        var tree = root.Add<TreeShake>();
        tree.resourceType = isPalm ? ResourceManager.Type.COCONUT : ResourceManager.Type.MANGO;
        tree.interactionPoint = minigame.trigger!;
        tree.playerShakePos = Anchor("Shake Position", root.Transform, new Vector3(-0.98f, 0, -0.36f));
        tree.UIHarvestPrompt = ReadyPrompt(root.Transform);
        AddModel(tree, isPalm);

        // The trees of earlier rafts stay subscribed, so check that this one is still active.
        minigame.onMinigameStart.AddPersistent(() =>
        {
            if (tree.IsActiveAndEnabled)
                tree.Begin();
        });
    }

    private static void AddModel(TreeShake tree, bool isPalm)
    {
        var trunk = Model("Trunk", isPalm ? FruitTreeModels.PalmTrunk : FruitTreeModels.MangoTrunk, tree.Transform);
        trunk.Add<OcclusionFade>(static f =>
        {
            f.HalfWidth = 1.5f;
            f.Depth = 3.8f;
        });
        var top = Vector3.UnitY * (isPalm ? FruitTreeModels.PalmHeight : FruitTreeModels.MangoHeight);
        var crown = Model("Crown", isPalm ? FruitTreeModels.PalmCrown : FruitTreeModels.MangoCrown, trunk.Transform, top);
        var leaves = crown.AddParticles(static p =>
        {
            p.Mesh = ParticleAssets.Flake;
            p.Colors = [Palette.LeafLight, Palette.Leaf, Palette.LeafDark];
            p.PlaysOnEnable = false;
            p.Spread = 110;
            p.Gravity = 3;
            p.Drag = 1.8f;
            p.Speed = (0.5f, 2);
            p.Size = (0.18f, 0.32f);
            p.Life = (1.4f, 2.4f);
            p.Radius = 1.4f;
            p.MaxSpin = 400;
        });
        trunk.Add<TreeShakeEffects>(effects => effects.Leaves = leaves);
        tree.anim = trunk.Add<Animator>(static animator => animator.Controller = treeStates);

        // Both animations work from the start of their list. The harvest gets it reversed, so the last fruit grown falls first.
        List<SceneObject> fruits =
        [
            .. Enumerable.Range(0, FruitCount).Select(index => Fruit(crown.Transform, tree.resourceType, index, isPalm)),
        ];
        tree.productionAnimation = crown.Add<ProductionAnimation>(a =>
        {
            a.animationType = ProductionAnimation.AnimationType.ADD_MODELS;
            a.addModels = fruits;
        });
        tree.harvestAnimation = crown.Add<ProductionAnimation>(a =>
        {
            a.animationType = ProductionAnimation.AnimationType.CREATE_PICKUP;
            a.addModels = [.. Enumerable.Reverse(fruits)];
        });
    }

    /// <summary>
    /// Hangs an inactive fruit below the crown. The fruits form two arcs of five around the side that faces the camera; those of the lower
    /// arc hang in the gaps of the upper one.
    /// </summary>
    private static SceneObject Fruit(Transform crown, ResourceManager.Type resource, int index, bool isPalm)
    {
        var isLow = index % 2 == 0;
        var (radius, height) = (isPalm, isLow) switch
        {
            (true, true) => (0.38f, -0.88f),
            (true, false) => (0.5f, -0.5f),
            (false, true) => (0.8f, -0.6f),
            (false, false) => (1.15f, -0.05f),
        };
        var degreesBetween = isPalm ? 62 : 44;
        var placeInArc = (index / 2) - 2 + (isLow ? 0.5f : 0);
        var bearing = CameraBearing + (placeInArc * degreesBetween);
        var fruit = Shape.CreateObject($"{resource}", ItemCatalog.Mesh(resource), crown);
        fruit.Transform.LocalPosition = Vector3.Transform(new Vector3(0, height, radius), Angles.Yaw(bearing));
        fruit.Transform.LocalRotation = Angles.Yaw(bearing + 180);
        fruit.SetActive(false);
        return fruit;
    }

    private static SceneObject ReadyPrompt(Transform tree)
    {
        // The text refers only to the fruit, because the game may still be on cooldown.
        var amount = Text("Ripe!", Style.Body).With(static text => text.Wraps = false);
        var pill = Row(Picture(null, 54).Out(out var icon), amount).WithLook(Style.Pill).Padded((12, 8, 22, 8)).Spaced(8);
        pill.Object.Add<UIInventoryDisplayItem>(item =>
        {
            item.icon = icon;
            item.amount = amount;
        });
        var sign = Widget.Sign(tree, new Vector3(0, 4.9f, 0.6f), pill).Object;
        sign.Add<FadeOverPlayer>();
        return sign;
    }

    /// <summary>The trunk sways twice; the crown follows a little later, and further.</summary>
    private static void Shake(Rig rig, float time)
    {
        var trunk = Wave(time * 2);
        var crown = Wave((time * 2) - 0.2f);
        rig.Self.Rotate(2.2f * trunk, 0, -2.6f * trunk);
        rig["Crown"].Rotate(7 * crown, 8 * Wave(time), -8 * crown).Squash(1 + (0.05f * Wave(time * 4)));
    }
}
