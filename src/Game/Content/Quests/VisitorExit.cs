namespace Driftrow.Content.Quests;

/// <summary>Sets the point at which a quest giver leaves the raft: the nearest water when the quest is completed.</summary>
internal sealed class VisitorExit : Component
{
    private const float Edge = 1.4f;
    private const float Water = 4.4f;
    private const float Depth = -1.5f;

    private QuestCharacter visitor = null!;

    public static void Add(QuestCharacter visitor, Transform place)
    {
        visitor.walkTarget = new SceneObject("Edge", place);
        visitor.jumpTaget = new SceneObject("Water", place);
        var way = place.Object.Add<VisitorExit>(w => w.visitor = visitor);
        visitor.quest.onComplete.AddPersistent(way.Find);
    }

    private void Find()
    {
        var from = visitor.Transform.Position;
        var exits =
            from tile in WorldManager.instance?.FindEdgeTiles() ?? []
            from open in tile.DirectionsToWater()
            select (Tile: tile.Transform.Position, Way: open);
        var (nearest, way) = exits.MinBy(exit => Vector3.Distance(exit.Tile + (exit.Way * Edge), from));
        // No edge tile was found.
        if (way == Vector3.Zero)
            return;
        visitor.walkTarget!.Transform.Position = nearest + (way * Edge);
        visitor.jumpTaget!.Transform.Position = (nearest + (way * Water)) with { Y = Depth };
    }
}
