/*
 * Assembles the shark fight out of code-built objects. BuildShared makes the UISharkGame screen
 * with its health bar, praise and money total. BuildGame then creates a SharkGame under one root
 * and fills in its cameras, animators, effects and chest sign. It looks the screen up in the
 * scene, so the screen has to exist by then. AddShark comes last and completes the same SharkGame
 * with the shark's animator and bite particles, and attaches the SharkFightEffects that react to
 * the game's events. Poses come from SharkFightStates and meshes from SharkFightModels.
 */
using Driftrow.Content.Effects;
using Driftrow.Content.Models;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Scenes;
using Driftrow.Content.Tables;
using Driftrow.Widgets;
using static Driftrow.Content.MiniGames.Props;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.MiniGames.SharkFight;

/// <summary>Builds the shark fight on the eastern float, its screen, and the warning post on the raft.</summary>
internal sealed class SharkFightContent : MinigameContent
{
    /// <summary>
    /// Local to the fight's root, between the chest at x 1.05 and the shark at x 3.2. BuildGame
    /// uses the array for both hit lists, so equal indexes in the two lists mean the same place.
    /// </summary>
    private static readonly Vector3[] hitPositions = [new(1.7f, 2, 0.45f), new(1.7f, 2.3f, -0.1f), new(1.7f, 1.8f, -0.5f)];

    public override void BuildShared()
    {
        var health = Make<ProgressBar>("Health")
            .Sized(560, 54)
            .With(static bar => bar.FillLook = Style.BarFill with { Top = Style.Badge.Top, Bottom = Style.Badge.Bottom });
        // The tap gesture is chosen while the bar stands at 1 or more. At 0.95, for example, the
        // lambda returns None, so the hint ends with the first loss of health.
        var fight = Stack(
                Column(
                        Row(Picture(Icons.Of("shark"), 110), health).WithLook(Style.Pill).Padded((26, 8, 40, 8)).Spaced(18),
                        MinigameScreens.Hint("TAP TO ATTACK!")
                    )
                    .Aligned(Justify.Center, Align.Center)
                    .Spaced(30)
                    .At(Anchors.Top, 0, -70),
                GestureHint.Build(() => health.Value < 1 ? GestureHint.Gesture.None : GestureHint.Gesture.Tap).At(Anchors.Center, 0, -190)
            )
            .Named("SharkHealth")
            .Filling();
        var praise = Column(
                Picture(Icons.Of("trophy"), 220),
                Text("GOOD JOB!", Style.Title with { Size = 130 }).With(static text => text.Wraps = false)
            )
            .Named("GoodJob")
            .Aligned(Justify.Center, Align.Center)
            .At(Anchors.Top, 0, -130);
        var money = MinigameScreens.Total("coin", out var amount).Named("BigMoney").At(Anchors.Center);
        // The three strings repeat the names given to the parts above, so a rename has to be made
        // in both places. The returned screen also needs the text that Total handed out, to write
        // the amount into.
        MinigameScreens.Frame<UISharkGame>("Shark Fight Screen", [fight, praise, money], "SharkHealth", "GoodJob", "BigMoney").bigMoney =
            amount;
    }

    public override SceneObject BuildGame(RaftMinigame minigame)
    {
        var root = Anchor("Shark Fight", null, Floats.East);
        var game = root.Object.Add<SharkGame>();
        // Set before the arms are built, because Arms starts from this anchor's local position.
        game.fpvCamera = Anchor("First-person Camera", root, new Vector3(-2.3f, 2.75f, -0.58f));
        game.thirdPersonCamera = Anchor("Third-person Camera", root, new Vector3(5.5f, 2.3f, 0));
        // Inactive children are included so that the bar is found even while the screen is hidden.
        // A missing screen would fail here, on the null-forgiving access.
        game.progressBar = Engine.Scenes.FindFirst<UISharkGame>()!.GetInChildren<ProgressBar>(includeInactive: true)!;
        game.fpvAnimator = Arms(root, game.fpvCamera.LocalPosition);
        // The Fighter component builds the visible model and clears the controller on that model's
        // own animator. This leaves the animator added here, on the parent object, as the one that
        // poses it.
        game.characterAnimator = Anchor("Fighter", root, new Vector3(-0.1f, 0, -0.7f), new Vector3(0, 200, 0))
            .Object.With(static fighter => fighter.Add<Fighter>())
            .Add<Animator>(static animator => animator.Controller = SharkFightStates.Fighter);
        // The two lists hold separate objects at the same places, so switching an effect in one
        // list leaves its twin in the other alone.
        game.hitParticles = [.. hitPositions.Select(place => HitEffect(root, place))];
        game.fpvHitParticles = [.. hitPositions.Select(place => HitEffect(root, place))];
        game.deathParticles = DefeatEffect(root);
        game.chestMoneyCanvas = Chest(root);
        AddShark(game);
        return root.Object;
    }

    /// <summary>
    /// The obstacle is slightly smaller than the post's base slab, which is 1.9 wide and 0.5 deep.
    /// </summary>
    public override void AddProps(MinigameRow row, RaftMinigame minigame, Transform floor) =>
        AddObstacle(Model("Shark Warning", SharkFightModels.WarningPost, floor, BehindZone(row, 1.1f)), width: 1.7f, depth: 0.4f);

    private static void AddShark(SharkGame game)
    {
        var place = Anchor("Shark", game.Transform, new Vector3(3.2f, Sea.Level - 0.15f, 0), new Vector3(0, -90, 0));
        place.LocalScale = new Vector3(1.55f);
        // The corner radius is half of the 1.3 size, which makes the foam patch round.
        place.Object.Add<Floater>(static foam =>
        {
            foam.Size = new Vector2(1.3f);
            foam.CornerRadius = 0.65f;
        });
        var shark = AnimalModel.Of(AnimalCatalog.Shark).Build(place);
        // Replaces the controller that came with the catalog model, so that the fight's Munch,
        // Death and Flinch states are available.
        game.sharkAnimator = shark.Get<Animator>()!.With(static animator => animator.Controller = SharkFightStates.Shark);
        // Parented to the game and not to the shark's anchor, so the 1.55 scale and the shark's
        // turn don't affect the place of the bite.
        game.biteParticles = Anchor("Bite", game.Transform, new Vector3(1.7f, 0.9f, 0)).Object;
        // PlaysOnEnable is off because the splinters are emitted by SharkFightEffects.OnBite, at
        // the moment the jaws shut. Listing gold twice gives it more weight beside the plank
        // colours.
        var splinters = game.biteParticles.AddParticles(static p =>
        {
            p.Mesh = ParticleAssets.Flake;
            p.Colors = [.. Palette.Planks, Palette.Gold, Palette.Gold];
            p.Spread = 70;
            p.Gravity = 10;
            p.MaxSpin = 700;
            p.PlaysOnEnable = false;
            p.Speed = (2, 4.5f);
            p.Size = (0.12f, 0.26f);
            p.Life = (0.5f, 0.8f);
            p.Radius = 0.4f;
        });
        // Added to the object that carries the animator, since the Munch clip calls OnBite on a
        // SharkFightEffects. Both properties are set in this callback because OnCreated already
        // reads Game to subscribe.
        shark.Add<SharkFightEffects>(effects =>
        {
            effects.Game = game;
            effects.Splinters = splinters;
        });
        LoopingSound.Add(game.biteParticles.Transform, "shark-bite", static () => true);
    }

    /// <summary>Builds the first-person arms in front of the fight camera's position, beyond its near plane.</summary>
    private static Animator Arms(Transform root, Vector3 cameraAnchor)
    {
        // Takes offset and direction from the SharkGame constants for the fight camera, so the
        // arms stay in front of the view if those constants change. The arm positions below are
        // then relative to the view: 0.44 to either side, below the centre and 2.1 ahead.
        var eyes = Anchor("Arms", root, cameraAnchor + SharkGame.FightOffset);
        eyes.LocalRotation = Angles.LookRotation(SharkGame.FightLookOffset - SharkGame.FightOffset, Vector3.UnitY);
        var right = Model("Right Arm", SharkFightModels.Arm, eyes, new Vector3(0.44f, -0.72f, 2.1f), new Vector3(-38, -14, 0));
        var left = Model("Left Arm", SharkFightModels.Arm, eyes, new Vector3(-0.44f, -0.84f, 2.1f), new Vector3(-38, 16, 0));
        // As a child of the right arm, the paddle follows that arm's movement, and Strike adds a
        // turn of its own. The names of the arms and the paddle are the keys by which the Guard
        // and Strike clips find them, so they must match.
        Model("Paddle", SharkFightModels.Paddle, right.Transform, new Vector3(0, 0.02f, 0.02f), new Vector3(-32, 8, 0));
        right.Add<OutfitTint>();
        left.Add<OutfitTint>();
        // Runs after the paddle and both arms exist, so that it reaches their renderers too.
        // Otherwise arms without a body would cast shadows on the scene.
        foreach (var part in eyes.GetAllInChildren<MeshRenderer>())
            part.CastsShadow = false;
        return eyes.Object.Add<Animator>(static animator => animator.Controller = SharkFightStates.Arms);
    }

    /// <returns>The sign with the player's money.</returns>
    private static SceneObject Chest(Transform root)
    {
        Model("Chest", SharkFightModels.Hoard, root, new Vector3(1.05f, 0, 0), new Vector3(0, 90, 0));
        var amount = Text("", Style.Body with { Size = 20 }).With(static text => text.Wraps = false);
        var pill = Row(Picture(Icons.Of("coin"), 30), amount)
            .WithLook(Style.Pill with { BorderWidth = 2, ShadowBlur = 4, ShadowOffset = 2 })
            .Padded((6, 3, 14, 3))
            .Spaced(5);
        var sign = Widget.Sign(root, new Vector3(0.6f, 0.3f, 0), pill, isOverlay: false);
        sign.Object.Add<UIMoneyDisplay>(static display => display.currency = Currencies.money);
        return sign.Object;
    }

    /// <summary>
    /// Combines two bursts on one object: glowing stars that drag slows in the air without gravity,
    /// and smaller water drops that gravity pulls down.
    /// </summary>
    private static SceneObject HitEffect(Transform root, Vector3 place)
    {
        var hit = Anchor("Hit", root, place).Object;
        hit.AddParticles(static p =>
        {
            p.Mesh = ParticleAssets.Star;
            p.Material = ParticleAssets.Glow;
            p.Colors = ParticleAssets.Gold;
            p.Burst = 14;
            p.Spread = 180;
            p.Gravity = 0;
            p.Drag = 4;
            p.Speed = (3, 7);
            p.Size = (0.35f, 0.7f);
            p.Life = (0.25f, 0.5f);
        });
        hit.AddParticles(static p =>
        {
            p.Colors = ParticleAssets.Water;
            p.Burst = 12;
            p.Spread = 100;
            p.Gravity = 10;
            p.Speed = (2, 4.5f);
            p.Size = (0.08f, 0.18f);
            p.Life = (0.4f, 0.7f);
        });
        return hit;
    }

    /// <summary>
    /// Larger and slower to fade than a hit: 26 stars instead of 14, half the drag, and a life of
    /// up to 1.3 seconds instead of 0.5.
    /// </summary>
    private static SceneObject DefeatEffect(Transform root)
    {
        var defeat = Anchor("Defeat", root, new Vector3(2.9f, 2, 0)).Object;
        defeat.AddParticles(static p =>
        {
            p.Mesh = ParticleAssets.Star;
            p.Material = ParticleAssets.Glow;
            p.Colors = ParticleAssets.Gold;
            p.Burst = 26;
            p.Spread = 180;
            p.Gravity = 0;
            p.Drag = 2;
            p.Speed = (3, 7);
            p.Size = (0.5f, 0.9f);
            p.Life = (0.6f, 1.3f);
        });
        defeat.AddParticles(static p =>
        {
            p.Colors = [Palette.White, Palette.Cream];
            p.Burst = 12;
            p.Spread = 180;
            // The negative value makes the pale puffs drift upwards, where the water drops of a
            // hit fall with 10.
            p.Gravity = -1;
            p.Drag = 3.5f;
            p.Speed = (3, 6);
            p.Size = (0.4f, 0.8f);
            p.Life = (0.3f, 0.6f);
            p.Radius = 0.5f;
        });
        return defeat;
    }
}
