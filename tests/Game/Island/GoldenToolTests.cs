/*
 * Checks when a golden tool appears at the tree's tile and when it goes. Spawner takes the first
 * production building, and Tool reads the static list of spawned tools, so null means that none is
 * out. The player is moved away first, because no tool appears where the player stands.
 */
using System.Numerics;

namespace Driftrow.Tests.Island;

public sealed class GoldenToolTests : RaftFixture
{
    private static GoldenToolSpawner Spawner => ProductionBuilding.objects[0].Get<GoldenToolSpawner>()!;

    private static GoldenTool? Tool => GoldenToolSpawner.spawnedTools.FirstOrDefault()?.tool;

    [Fact]
    public void One_appears_beside_the_tree_within_two_minutes_and_vanishes_untouched()
    {
        Sailor.Teleport(new Vector3(4, 0, -4));
        App.Run(59);
        Assert.Null(Tool);
        Assert.True(App.RunUntil(static () => Tool != null, 62));
        Assert.Equal(Tile(1, 1).Transform.Position, Tool!.Transform.Position);
        // A second spawn while one is out adds nothing.
        Spawner.SpawnTool();
        Assert.Single(GoldenToolSpawner.spawnedTools);
        App.Run(29);
        Assert.NotNull(Tool);
        // Its life ends about 30 seconds after it appeared.
        App.Run(2);
        Assert.Null(Tool);
    }

    [Fact]
    public void None_appears_below_the_player_or_where_there_is_no_room_and_a_new_start_clears_them()
    {
        Spawner.SpawnTool();
        Assert.Null(Tool);
        Sailor.Teleport(new Vector3(4, 0, -4));
        Tile(1, 1).goldenToolIgnoresSegment = true;
        Spawner.SpawnTool();
        Assert.Null(Tool);
        Tile(1, 1).goldenToolIgnoresSegment = false;
        Spawner.SpawnTool();
        Assert.NotNull(Tool);
        App.Step(2);
        PrestigeManager.onPrestige.Invoke();
        App.Step(2);
        Assert.Null(Tool);
    }
}
