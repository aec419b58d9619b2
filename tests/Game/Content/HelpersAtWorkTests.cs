/*
 * Turns the whole raft into owned tiles in a headless game, unlocks each warehouse collection with
 * a helper, and waits until no collected resource is missing from its warehouse.
 */
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Content;

public sealed class HelpersAtWorkTests
{
    /// <summary>Whatever is built where: each helper finds its way to its producers and home again.</summary>
    [Fact]
    public void On_the_whole_raft_every_helper_delivers()
    {
        using var app = new HeadlessApp();
        AppStart.Run(AppOptions.Unattended with { FirstScene = SceneCatalog.Game });
        app.Step(3);
        foreach (var tile in BaseWorldSegment.objects.Where(static tile => !tile.isOwned).ToList())
            tile.SetState(BaseWorldSegment.State.ACTIVE, false);
        // Announced once, after the last tile has its state, and followed by three steps before
        // the collections are read.
        BaseWorldSegment.onWorldChanged.Invoke();
        app.Step(3);
        var collections = WarehouseBuilding.objects.SelectMany(static barn => barn.collections).ToList();
        foreach (var collection in collections)
        {
            collection.isUnlocked = true;
            collection.Save();
            collection.AddHelper();
        }

        // Lists the resources still at zero, counted anew at each call, so a failed check names
        // them.
        string[] Idle() =>
            [
                .. collections
                    .Where(static c => c.warehouse.inventory.GetResource(c.resource) == 0)
                    .Select(static c => c.resource.ToString()),
            ];
        app.RunUntil(() => Idle().Length == 0, 150);
        Assert.Empty(Idle());
        // With no collections Idle would be empty at once, so the count keeps the test from
        // passing on nothing.
        Assert.Equal(24, collections.Count);
    }
}
