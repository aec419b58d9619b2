using Driftrow.Content.Tables;
using static Driftrow.Content.MiniGames.Props;

namespace Driftrow.Content.MiniGames;

/// <summary>Builds the fishing game: the angler on the float, and the rods and buckets on the game's tile.</summary>
internal sealed class FishingContent : SeaGameContent
{
    // The hook stops at (2, 4, 0) in the front view and at (1.25, 1.5, 0) in the side view. With the angler at these positions, the rod's
    // tip is directly above it.
    private static readonly Vector3 standPosition = new(0.2f, SeaGameProps.StandHeight, 0.6f);
    private static readonly Vector3 deckPosition = new(-0.55f, 0, 0.6f);

    /// <summary>The point where the hook lands, in the plane in which the fish swim.</summary>
    private static readonly Vector3 hookLanding = new(5, 0, 0);

    public override void BuildShared() =>
        SeaGameScreen.Build<UIFishingGame>(
            "Fishing",
            "CastMeter",
            "fishing",
            ("DRAG TO HOOK FISH!", Anchors.Bottom),
            static (screen, label) => screen.castFeedback = label
        );

    public override SceneObject BuildGame(RaftMinigame minigame)
    {
        var isFrontOn = minigame.id == RaftMinigame.ID.FISHING;
        var game = BuildTree<FishingGame>(Engine.Scenes.FindFirst<UIFishingGame>()!, new Vector3(16, -3, 0), cameraPitch: -9);
        game.collectableFish = FishCatalog.Catchable(size: 1);
        game.castCamera = isFrontOn ? FishingGame.CastCameraAngles.FRONT_ON : FishingGame.CastCameraAngles.SIDE_ON;
        game.fishingHookLandTransform = Anchor("Landing", game.Transform, hookLanding);
        game.bubbleStreamParticles = Bubbles.AddTrail(new SceneObject("Trail", game.Transform));
        game.fishingLineRenderer = new SceneObject("Line", game.Transform) { Layer = Layers.Of("SeaGame") }.Add<LineRenderer>(static line =>
        {
            line.Width = 0.035f;
            line.CastsShadow = false;
            line.Material = new Material { IsUnlit = true };
        });
        game.Object.Add<HookFollower>();

        if (isFrontOn)
            Model(SeaGameProps.AnglerStand, game.Transform, standPosition with { Y = 0 }, FacingSea);
        Model(SeaGameProps.Buckets, game.Transform, new Vector3(1.1f, 0, -1.15f), FacingSea);

        var angler = MinigameActor.Build(RaftMinigame.ID.FISHING, game.Transform);
        angler.Transform.LocalPosition = isFrontOn ? standPosition : deckPosition;
        angler.Transform.LocalAngles = FacingSea;
        game.fishingCharacter = angler.Object.Add<FishingCharacter>();
        return game.Object;
    }

    public override void AddProps(MinigameRow row, RaftMinigame minigame, Transform floor) =>
        AddSolidProp(SeaGameProps.RodRack, floor, new Vector3(-1.4f, 0, 1.4f));
}
