/*
 * Checks what a prestige resets, what it keeps and how its modifiers are looked up. Place puts a
 * PrestigeManager on the raft that Busy has built; the tests then fill stores, upgrades and huts
 * and call addPrestige. The count of prestiges lives in Preferences under "Prestige", so a test
 * can also set it directly.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using static ResourceManager.Type;

namespace Driftrow.Tests.Island;

public sealed class PrestigeTests : IDisposable
{
    private readonly Busy raft = new();

    public void Dispose() => raft.Dispose();

    private static PrestigeManager Place(int most) => new Template(
            "Prestige",
            () =>
            {
                var place = new SceneObject("Prestige");
                var raft = BaseWorldSegment.objects[0].Transform.Parent!.Object;
                place.Add<PrestigeManager>(m =>
                {
                    m.maxPrestige = most;
                    // The same raft fills both slots, so a test can hold on to a tile and compare
                    // it before and after the prestige.
                    m.raftForPrestige = [raft, raft];
                    m.prestigeResourceValueModifiers = [1, 2];
                    m.prestigeRaftUnlockCostModifiers = [1, 3];
                });
                return place;
            }
        ).Build().Get<PrestigeManager>()!;

    [Fact]
    public void A_new_start_gives_up_everything_but_what_was_learned()
    {
        Place(most: 1);
        var wood = ResourceManager.GetData(WOOD)!;
        var barn = Busy.Hut<WarehouseBuilding>();
        var workshop = Busy.Hut<CraftBuilding>();
        var tile = BaseWorldSegment.objects[0];
        // The tile is owned now but no longer belongs to the start, so the reset must take it
        // away.
        tile.startActive = false;
        tile.costOverride = 30;
        Currencies.money.Set(5000);
        Busy.Carried.AddResource(FISH, 7);
        wood.upgrade.AddProgress(3);
        workshop.craftables[0].upgrade.AddProgress(2);
        barn.collections[0].isUnlocked = true;
        barn.collections[0].Save();
        barn.collections[0].AddHelper();
        raft.App.Run(5);
        // Three levels on a base value of 1 make 4.
        Assert.Equal((4, 1), (wood.value, Helper.helpers.Count));

        var told = 0;
        var changes = 0;
        PrestigeManager.onPrestige.Add(() => told++);
        BaseWorldSegment.onWorldChanged.Add(() => changes++);
        PrestigeManager.addPrestige();

        Assert.Equal(new Vector3(8, 0.5f, -4), Busy.Sailor.Transform.Position);
        // The level falls to 0, and the base value of 1 is doubled by the second entry of the
        // value modifiers.
        Assert.Equal((0, 0, 0, 2), (Currencies.money.amount, Busy.Carried.totalItems, wood.upgrade.level, wood.value));
        // The workshop's upgrade keeps level 2; this is the part that was learned.
        Assert.Equal((false, 0, 2), (barn.collections[0].isUnlocked, Helper.helpers.Count, workshop.craftables[0].upgrade.level));
        // The price is the override times the second unlock modifier: 30 × 3 = 90.
        Assert.Equal((false, 90, 19), (tile.isOwned, tile.unlockCost, BaseWorldSegment.numOwnedTiles));
        // onPrestige has fired by the time the call returns, while onWorldChanged follows within
        // the next 0.4 s.
        Assert.Equal((1, 0), (told, changes));
        raft.App.Run(0.4);
        Assert.Equal(1, changes);

        // With a maximum of 1 the second call changes nothing and tells nobody.
        PrestigeManager.addPrestige();
        Assert.Equal((1, 1), (told, PrestigeManager.prestigeAmount));

        Busy.Sailor.Teleport(new Vector3(20, 0, 20));
        // Load brings back the stored position, which shows that the prestige saved it and the
        // teleport did not.
        Busy.Sailor.Load();
        Assert.Equal(new Vector3(8, 0.5f, -4), Busy.Sailor.Transform.Position);
    }

    [Fact]
    public void Goods_on_their_way_to_a_hut_bring_nothing_to_the_new_raft()
    {
        Place(most: 1);
        var recipe = Busy.Hut<CraftBuilding>().craftables[0];
        recipe.isUnlocked = true;
        Busy.Carried.AddResource(WOOD, 10);
        recipe.BeginDeposit(Busy.Sailor);
        Busy.Carried.AddResource(PLASTIC, 5);
        Busy.Hut<SaleBuilding>().Begin(Busy.Sailor);
        Assert.Equal(15, Currencies.money.pending);

        PrestigeManager.addPrestige();
        // Two seconds give wood and payments that were under way time to arrive, if they were
        // still going to.
        raft.App.Run(2);
        Assert.Equal((0, 0, 0), (Currencies.money.amount, Currencies.money.pending, Busy.Carried.totalItems));
    }

    [Fact]
    public void Past_the_end_of_a_list_its_last_entry_holds_and_without_rafts_there_is_nothing_to_gain()
    {
        // No manager has been placed yet, so both modifiers are a neutral 1 whatever the count.
        Preferences.SetInt("Prestige", 5);
        Assert.Equal((1, 1), (PrestigeManager.prestigeResourceValueModifier, PrestigeManager.prestigeRaftUnlockCostModifier));
        Place(most: 9);
        // Index 5 lies past the two entries, so the last ones apply: 2 and 3.
        Assert.Equal((2, 3), (PrestigeManager.prestigeResourceValueModifier, PrestigeManager.prestigeRaftUnlockCostModifier));
    }
}
