/*
 * Plays through the whole chain of rafts in one app, with a shark and a loot animal on each, and
 * checks that the next raft starts untouched.
 */
using System.Numerics;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Island;

public sealed class RaftsTests
{
    [Fact]
    public void Each_new_start_of_the_game_leads_to_its_next_raft_whatever_visits_the_old_one()
    {
        using var app = new HeadlessApp();
        AppStart.Run(AppOptions.Unattended with { FirstScene = SceneCatalog.Game });
        app.Step(3);
        var seen = new HashSet<string>();
        for (var start = 0; start <= PrestigeManager.instance!.maxPrestige; start++)
        {
            app.Run(2);
            var tiles = BaseWorldSegment.objects;
            // Add returns false for an id seen before, so this also proves that no two rafts share
            // a tile id.
            Assert.True(tiles.TrueForAll(tile => seen.Add(tile.id) && tile.isOwned == tile.startActive));
            Assert.Equal(new Vector3(8, 0, -4), Player.instance!.Transform.Position);
            SharkAttackManager.instance!.MakeSharkAttack();
            LootAnimalManager.instance!.MakeLootAnimal(false);
            // Leaves the visitors time to act before the raft is replaced.
            app.Run(16);
            PrestigeManager.addPrestige();
        }

        Assert.True(seen.Count > 300);
    }
}
