using Code.ZPSDKControllers;
using Driftrow.Content.Tables;
using Driftrow.Content.World;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.MiniGames;

/// <summary>
/// Adds the entry point of mini-games to a tile: trigger zone, ground mark, wait indicator, prompts and the games' props.
/// </summary>
internal static class MinigameEntrance
{
    /// <summary>Small enough that a player who walks across the zone leaves it before it triggers.</summary>
    private const float ZoneRadius = 0.4f;
    private const float IndicatorHeight = 3.5f;
    private const float PromptSize = 96;

    /// <summary>The prompts' offset: behind the zone, and above the head of a player who stands in it.</summary>
    private static readonly Vector3 promptOffset = new(0, 2.6f, 1.6f);

    /// <param name="rows">The games of this tile.</param>
    /// <param name="tile">A tile of the raft that is being built.</param>
    public static void AddToTile(IReadOnlyList<MinigameRow> rows, WorldSegment tile)
    {
        if (RaftMinigameManager.instance == null)
            return;
        tile.sharkIgnoreOverride = true;
        tile.goldenToolIgnoresSegment = true;

        var floor = tile.activeModel.Transform;
        var first = rows[0];
        var zone = Zone(rows, floor);
        var prompts = Row().Spaced(Style.SmallGap);
        Widget.Sign(floor, zone.Transform.LocalPosition + promptOffset, prompts).Object.Add<FadeOverPlayer>();
        foreach (var row in rows)
        {
            var minigame = RaftMinigameManager.GameForID(row.Id)!;
            RaftMinigameManager.SetTriggerAndPrompt(minigame, zone, prompts.Put(Prompt(row)).Object);
            MinigameCatalog.Of(row.Id)?.AddProps(row, minigame, floor);
        }

        if (RemoteParameters.useMinigames)
            tile.Object.Add<MinigameUnlockThought>(t =>
            {
                t.segment = tile;
                t.thoughtToShow = first.Thought;
            });
    }

    private static SceneObject Zone(IReadOnlyList<MinigameRow> rows, Transform floor)
    {
        var zone = new SceneObject("Mini-game Zone", floor)
        {
            Layer = Layers.Of("Zone"),
            Transform = { LocalPosition = new Vector3(rows[0].X, 0, rows[0].Z) },
        };
        zone.Add<CircleCollider>(static c =>
        {
            c.IsTrigger = true;
            c.Radius = ZoneRadius;
            c.Height = 2;
            c.Center = Vector3.UnitY;
        });
        GroundMark.Build(zone.Transform, "game");

        var indicator = Picture(RingSprite.Get(), 110)
            .With(static p =>
            {
                p.FillFrom = FillFrom.Around;
                p.FillAmount = 0;
            });
        Widget.Sign(zone.Transform, new Vector3(0, IndicatorHeight, -0.4f), indicator).SortOrder = 1;
        zone.Add<TriggerMinigameMenu>(t =>
        {
            t.minigameIDs = [.. rows.Select(static row => row.Id)];
            t.triggerIndicator = indicator;
        });
        return zone;
    }

    private static UiElement Prompt(MinigameRow row)
    {
        // A game that no video can unlock shows a clock during its cooldown.
        var badge = row.Replay == RaftMinigame.ReplayType.COOLDOWN_OR_RV ? "video" : "clock";
        var prompt = Stack(
                Picture(Icons.Of(row.Icon), PromptSize * 0.7f),
                Stack(Picture(Icons.Of(badge), 40))
                    .Sized(56, 56)
                    .WithLook(Style.Pill)
                    .At(Anchors.BottomRight, 12, -16)
                    .Hidden()
                    .Out(out var adIcon)
            )
            .Named(row.Title)
            .Sized(PromptSize, PromptSize)
            .WithLook(Style.Pill with { Radius = 32 });
        prompt.Object.Add<UIMinigamePrompt>(p =>
        {
            p.type = row.Id;
            p.adIcon = adIcon.Object;
        });
        return prompt;
    }
}
