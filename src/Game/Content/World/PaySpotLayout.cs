using Driftrow.Content.Models.Raft;
using Side = BaseWorldSegment.TileSide;

namespace Driftrow.Content.World;

/// <summary>
/// Places the side triggers of a raft's tiles so that a player who pays touches nothing else: no other side trigger, no
/// source's work zone, no door. Its mark lies at the middle of the edge if there is room, else towards a corner; a trigger for
/// which there is no room is switched off.
/// </summary>
internal static class PaySpotLayout
{
    /// <summary>Colliders below this height are the floor.</summary>
    private const float StepHeight = 0.4f;

    /// <summary>The largest offset along the edge. Beyond it, the player could also touch a trigger on the next tile.</summary>
    private const float CornerOffset = 1.4f;

    private const float WidenStep = 0.14f;

    private static readonly Side[] sides = [Side.LEFT, Side.RIGHT, Side.TOP, Side.BOTTOM];

    /// <summary>Offsets from the middle of the edge and widths, best first.</summary>
    private static readonly (float Offset, float Width)[] shapes =
    [
        (0, PaySpot.MaxWidth),
        (0, 0.6f),
        (0.7f, 0.2f),
        (-0.7f, 0.2f),
        (CornerOffset, 0.2f),
        (-CornerOffset, 0.2f),
    ];

    /// <param name="tiles">All tiles of a raft, with their buildings and decorations already added.</param>
    public static void Arrange(IReadOnlyCollection<WorldSegment> tiles)
    {
        var byCell = tiles.ToDictionary(static tile => CellOf(tile.Transform.Position));
        var requests = (
            from tile in tiles
            from side in sides
            let trigger = tile.triggers.Get(side)!
            where trigger.ActiveSelf
            select new Request(tile, trigger.Transform, byCell.GetValueOrDefault(CellOf(trigger.Transform.Position)))
        ).ToList();
        requests.ForEach(static request => request.Trigger.Object.SetActive(false));
        foreach (
            var onDeck in requests
                .Where(static request => request.Deck != null && !request.Tile.startActive)
                .GroupBy(static request => request.Deck!)
        )
        {
            Arrange(onDeck.Key, [.. onDeck]);
        }
    }

    private static void Arrange(WorldSegment deck, List<Request> requests)
    {
        var obstacles = deck
            .activeModel.GetAllInChildren<Collider>(includeInactive: true)
            .FindAll(static collider => collider.Bounds.Max.Y > StepHeight);
        var choices = requests.ConvertAll(request => ChoicesOf(request, obstacles));
        var chosen = FindBest(choices, []).Chosen;
        var spots = Array.ConvertAll(chosen, static choice => choice.Spot);
        var zones = obstacles.FindAll(static obstacle => obstacle.IsTrigger);
        for (var i = 0; i < chosen.Length; i++)
        {
            PayMark.Build(chosen[i].Tile, deck, spots[i]);
            spots[i] = Widen(spots[i], zones, spots);
            spots[i].Apply();
            spots[i].Trigger.Object.SetActive(true);
        }
    }

    /// <summary>Widens a trigger as far as there is room, so that a player who stops beside the mark still pays.</summary>
    private static PaySpot Widen(PaySpot spot, List<Collider> zones, PaySpot[] spots)
    {
        foreach (var direction in new[] { -1, 1 })
        {
            while (true)
            {
                var end = spot with { Offset = spot.Offset + (direction * (spot.Width + WidenStep) / 2), Width = WidenStep };
                var isClear =
                    zones.TrueForAll(end.IsClearOf)
                    && Array.TrueForAll(spots, other => other.Trigger == end.Trigger || end.IsClearOf(other));
                if (!isClear || Math.Abs(end.Offset) > CornerOffset + 0.01f)
                    break;
                spot = spot with { Offset = spot.Offset + (direction * WidenStep / 2), Width = spot.Width + WidenStep };
            }
        }

        return spot;
    }

    private static List<Choice> ChoicesOf(Request request, List<Collider> obstacles)
    {
        // Prefer a tile that unlocks after this neighbour, since it may have no other side to be paid from.
        var priority = request.Tile.unlockID > request.Deck!.unlockID ? 1000 : 100;
        return
        [
            .. from shape in shapes
            let spot = new PaySpot(request.Trigger, shape.Offset, shape.Width)
            where obstacles.TrueForAll(spot.IsClearOf)
            let isNearCamera = spot.Position.Z < request.Trigger.Position.Z - 0.5f
            select new Choice(request.Tile, spot, priority + shape.Width - (2 * Math.Abs(shape.Offset)) + (isNearCamera ? 0.5f : 0)),
        ];
    }

    /// <summary>Finds the best-scoring compatible choices by exhaustive search; there are only a few.</summary>
    private static (float Score, Choice[] Chosen) FindBest(List<List<Choice>> choices, Choice[] chosen, int next = 0)
    {
        if (next == choices.Count)
            return (chosen.Sum(static choice => choice.Score), chosen);
        var best = FindBest(choices, chosen, next + 1);
        foreach (var choice in choices[next].Where(choice => Array.TrueForAll(chosen, other => choice.Spot.IsClearOf(other.Spot))))
        {
            var result = FindBest(choices, [.. chosen, choice], next + 1);
            if (result.Score > best.Score)
                best = result;
        }

        return best;
    }

    private static (int, int) CellOf(Vector3 position) =>
        ((int)MathF.Round(position.X / Tiles.Pitch), (int)MathF.Round(position.Z / Tiles.Pitch));

    /// <summary>A side trigger of a tile, and the neighbour on which it lies.</summary>
    private sealed record Request(WorldSegment Tile, Transform Trigger, WorldSegment? Deck);

    private sealed record Choice(WorldSegment Tile, PaySpot Spot, float Score);
}
