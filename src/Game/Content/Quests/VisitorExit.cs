/*
 * Places the two targets of a visitor's departure: the edge to walk to and the water to jump into.
 * Add creates both under the parent and subscribes ChooseExit to the quest's completion. The
 * search for an exit waits for that event, so it works with the edge tiles of that moment.
 */
namespace Driftrow.Content.Quests;

/// <summary>Sets the point at which a quest giver leaves the raft: the nearest water when the quest is completed.</summary>
internal sealed class VisitorExit : Component
{
    private const float EdgeDistance = 1.4f;
    private const float JumpDistance = 4.4f;
    private const float JumpTargetHeight = -1.5f;

    private QuestCharacter visitor = null!;

    public static void Add(QuestCharacter visitor, Transform parent)
    {
        visitor.walkTarget = new SceneObject("Edge", parent);
        visitor.jumpTaget = new SceneObject("Water", parent);
        var way = parent.Object.Add<VisitorExit>(w => w.visitor = visitor);
        visitor.quest.onComplete.AddPersistent(way.ChooseExit);
    }

    private void ChooseExit()
    {
        var from = visitor.Transform.Position;
        var exits =
            from tile in WorldManager.instance?.FindEdgeTiles() ?? []
            from open in tile.DirectionsToWater()
            select (Tile: tile.Transform.Position, Way: open);
        // A tile with water on two sides gives two candidates, which differ because the distance
        // is measured to the point at the edge, not to the tile's centre.
        var (nearest, way) = exits.MinBy(exit => Vector3.Distance(exit.Tile + (exit.Way * EdgeDistance), from));
        // No edge tile was found.
        if (way == Vector3.Zero)
            return;
        // Both points lie in the same direction from the tile: for a tile at (10, 0, 5) and the
        // way (1, 0, 0), the edge is (11.4, 0, 5) and the water (14.4, -1.5, 5).
        visitor.walkTarget!.Transform.Position = nearest + (way * EdgeDistance);
        visitor.jumpTaget!.Transform.Position = (nearest + (way * JumpDistance)) with { Y = JumpTargetHeight };
    }
}
