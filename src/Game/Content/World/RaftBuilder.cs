using Driftrow.Content.Models.Raft;
using Driftrow.Content.Quests;
using Driftrow.Content.Tables;

namespace Driftrow.Content.World;

/// <summary>Builds the tiles of one prestige level's raft from its map and tile table when the raft is first activated.</summary>
internal sealed class RaftBuilder : Component
{
    private RaftRow raft = null!;
    private WorldTables tables = null!;

    /// <summary>Creates the raft's inactive root object.</summary>
    public static SceneObject Of(RaftRow raft, WorldTables tables)
    {
        var root = new SceneObject(raft.Name);
        root.SetActive(false);
        root.Add<RaftBuilder>(b =>
        {
            b.raft = raft;
            b.tables = tables;
        });
        return root;
    }

    protected override void OnCreated() => new Template("Tiles", Build).Build(Transform);

    private SceneObject Build()
    {
        var root = new SceneObject("Tiles");
        var content = new TileContent(tables);
        var rows = tables.TilesOf(raft);
        var tiles = rows.ToDictionary(static row => row.Tile, row => BuildTile(raft, row, root.Transform, content));
        foreach (var row in rows)
            tiles[row.Tile].alsoUnlocks = [.. row.Gives.Select(bonusTile => tiles[bonusTile])];
        foreach (var games in tables.Minigames.GroupBy(static game => game.Tile))
            MiniGames.MinigameEntrance.AddToTile([.. games], tiles[games.Key]);
        foreach (var quest in tables.Quests.Quests.Where(quest => quest.Raft == raft.Raft))
            QuestGiver.Build(quest, tables.Quests, rows, tiles);
        PaySpotLayout.Arrange(tiles.Values);
        return root;
    }

    /// <summary>
    /// Builds a tile. Its id is made from its coordinates, so that saved tiles stay in place when the unlock order changes.
    /// </summary>
    private static WorldSegment BuildTile(RaftRow raft, TileRow row, Transform root, TileContent content) =>
        TileFrame.Build(
            $"{raft.Raft}.{row.Column}.{row.Row}",
            TileContent.GroundOf(row),
            new Vector3(row.Column, 0, row.Row) * Tiles.Pitch,
            root,
            tile =>
            {
                tile.unlockID = row.Order;
                tile.startActive = row.Order == 0;
                // Only the next few tiles are for sale, so that the player is not overwhelmed by price tags.
                tile.useNumRequiredTilesLock = true;
                var isCenterTaken = TileDecoration.Of(row.Holds) is { IsCenterFree: false };
                // Sharks do not attack starting tiles, piers (which lead to the islands) or sand. Nor do they attack a tile with a statue
                // in the middle, which would push the player onto a pay mark after the repair.
                tile.sharkIgnoreOverride = row.Order == 0 || row.Holds == "pier" || row.Ground == TileRow.GroundKind.Sand || isCenterTaken;
                tile.goldenToolIgnoresSegment = isCenterTaken;
                content.Build(row, tile);
            },
            isLand: row.Ground == TileRow.GroundKind.Sand
        );
}
