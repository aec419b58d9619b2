using Driftrow.Content.Tables;
using static Driftrow.Content.MiniGames.Props;

namespace Driftrow.Content.MiniGames;

/// <summary>Builds the diving game: a springboard on the float, and the diving gear on the game's tile.</summary>
internal sealed class DivingContent : SeaGameContent
{
    /// <summary>The scale of the fish. They are larger than in fishing, because the camera is further away.</summary>
    private const float FishSize = 1.3f;

    private static readonly Vector3 boardEnd = new(2.5f, SeaGameProps.BoardHeight, 0);

    /// <summary>The point where the diver enters the water, in the plane in which the fish swim.</summary>
    private static readonly Vector3 waterEntry = new(4.75f, 0, 0);

    public override void BuildShared() =>
        SeaGameScreen.Build<UIDivingGame>(
            "Diving",
            "DiveMeter",
            "diving",
            ("DRAG TO SPEAR FISH!", Anchors.Top),
            static (screen, label) => screen.diveFeedback = label
        );

    public override SceneObject BuildGame(RaftMinigame minigame)
    {
        var game = BuildTree<DivingGame>(Engine.Scenes.FindFirst<UIDivingGame>()!, new Vector3(14.75f, -3, 0), cameraPitch: 35);
        game.collectableFish = FishCatalog.Catchable(FishSize);
        game.Object.Add<LookUpWhileSurfacing>();
        Model(SeaGameProps.Springboard, game.Transform, angles: FacingSea);
        game.diveStartPoint = Anchor("Jump Start", game.Transform, boardEnd);
        game.diveEndPoint = Anchor("Jump End", game.Transform, waterEntry);

        var diver = MinigameActor.Build(RaftMinigame.ID.DIVING, game.Transform);
        diver.Transform.LocalPosition = boardEnd;
        diver.Transform.LocalAngles = FacingSea;
        diver.Object.Add<DiverLayerSetter>();
        game.divingCharacter = diver.Object.Add<DivingCharacter>();
        return game.Object;
    }

    public override void AddProps(MinigameRow row, RaftMinigame minigame, Transform floor) =>
        AddSolidProp(SeaGameProps.DivingGear, floor, new Vector3(1.4f, 0, 1.4f));
}
