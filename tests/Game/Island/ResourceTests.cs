/*
 * Checks the numbers behind resources: sale value, upgrade cost, harvest speed, reward scale,
 * unlocking and pickups. Record adds a resource to the running manager, so a test can choose its
 * values. Upgrade levels and the prestige count are stored in preferences, and several tests show
 * this by making a new record or refreshing an old one.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Type = ResourceManager.Type;

namespace Driftrow.Tests.Island;

public sealed class ResourceTests : RaftFixture
{
    private static ResourceManager.Data Record(Type type, float baseValue, float tier, float unlockValue = 0)
    {
        var record = new ResourceManager.Data
        {
            type = type,
            baseValue = baseValue,
            tier = tier,
            unlockValue = unlockValue,
        };
        // Init loads the stored upgrade level, so a second record of the same type continues where
        // the first one stopped.
        record.Init();
        ResourceManager.instance!.data.Add(record);
        return record;
    }

    [Fact]
    public void Each_level_of_the_sale_price_costs_more_pays_more_and_makes_harvesting_faster()
    {
        var fish = Record(Type.FISH, 10, 2);
        var prices = new List<double>();
        for (var level = 0; level < 3; level++)
        {
            prices.Add(fish.upgrade.GetCost());
            fish.upgrade.AddProgress(1);
        }

        Assert.Equal([300, 630, 963], prices);
        // The base of 10 plus three levels of 10 each gives 40.
        Assert.Equal((40, 10), (fish.value, fish.valuePerUpgrade));
        Assert.Equal(1.66f, Sailor.GetHarvestSpeed(Type.FISH), 4);
        Assert.Equal("+166% Harvest Speed", fish.upgrade.GetAffect2String());

        fish.upgrade.AddProgress(9);
        Assert.Equal(2.98f, Sailor.GetHarvestSpeed(Type.FISH), 4);
        // 3 + 9 levels were stored, and a fresh record reads 12.
        Assert.Equal(12, Record(Type.FISH, 10, 2).upgrade.level);
        Sailor.inventory!.maximumInventorySize = 1;
        Sailor.inventory.AddResource(Type.FISH, 1);
        // With room for one item and one carried, the speed drops to 0 whatever the level.
        Assert.Equal(0, Sailor.GetHarvestSpeed(Type.FISH));
    }

    [Fact]
    public void An_upgrade_with_an_end_stops_there()
    {
        var upgrade = new Upgrade
        {
            id = "hut",
            maxLevel = 10,
            baseAffect = 100,
            affectMultiplier = 5,
        };
        // The default cost starts at 100 and grows by half per level: 100, 150, 225.
        Assert.Equal([100.0, 150, 225], Enumerable.Range(0, 3).Select(level => new Upgrade { level = level }.GetCost()));
        Assert.True(upgrade.AddProgress(9));
        // Levels count from 0, so with a maxLevel of 10 the last one is 9, and progress beyond it
        // is refused.
        Assert.False(upgrade.AddProgress(1));
        Assert.True(upgrade.isMaxed);
        upgrade.level = 3;
        upgrade.levelBoost = -1;
        // The boost is added to the level before the effect is worked out: 100 + 5 × (3 - 1) =
        // 110.
        Assert.Equal(110, upgrade.GetAffect());
        // Refresh drops the level set by hand and returns to the stored 9.
        upgrade.Refresh();
        Assert.Equal(9, upgrade.level);
    }

    [Fact]
    public void Wood_is_worth_more_on_a_second_raft_even_if_nothing_raises_it()
    {
        var wood = ResourceManager.GetData(Type.WOOD)!;
        Assert.Equal(1, wood.value);
        Preferences.SetInt("Prestige", 1);
        // The same record gives a new value once the stored count changes, with no reload or
        // upgrade.
        Assert.Equal(2, wood.value);
    }

    [Fact]
    public void The_scale_of_rewards_follows_the_best_resource_with_an_owned_producer()
    {
        Assert.Equal(50, ResourceManager.highestResourceUnlockValue);
        Record(Type.GOLD, baseValue: 1000, tier: 20, unlockValue: 900);
        var gold = ProductionBuilding.objects[0];
        // Turning the tree into a gold producer on an owned tile is what lifts the scale from 50
        // to 900.
        gold.resourceType = Type.GOLD;
        Assert.Equal(900, ResourceManager.highestResourceUnlockValue);
        var reward = new Reward();
        reward.Init();
        Assert.Equal(900, reward.amount);
        Tile(2, 1).SetState(BaseWorldSegment.State.INACTIVE, false);
        // With the producer's tile gone the scale must stay above zero, or rewards would be worth
        // nothing.
        Assert.True(ResourceManager.highestResourceUnlockValue > 0);
        reward.Give();
        Reward.MakeResourceReward(Type.WOOD, 2.9f).Give();
        // The reward keeps the 900 fixed in Init although the scale has changed since, and 2.9
        // wood is cut down to 2.
        Assert.Equal((900, 2), (Currencies.money.amount, Wood));
    }

    [Fact]
    public void A_resource_is_unlocked_once_when_a_tile_with_its_producer_is_bought()
    {
        var unlocked = new List<Type>();
        ResourceManager.Data.onResourceFirstUnlocked.Add(unlocked.Add);
        var tree = ProductionBuilding.objects[0];
        // A purchase elsewhere must not unlock the tree's resource; the producer reacts to its own
        // tile.
        tree.CheckUnlock(Tile(0, 1));
        Assert.Empty(unlocked);
        tree.CheckUnlock(Tile(2, 1));
        tree.CheckUnlock(Tile(2, 1));
        Assert.Equal([Type.WOOD], unlocked);
        Assert.Equal("WOOD", ResourceManager.resourceUnlocked);
    }

    [Theory]
    [InlineData(Type.WOOD, 1, 0)]
    [InlineData(Type.COIN, 0, 3)]
    public void What_lies_about_is_picked_up_once_when_there_is_room_for_it(Type type, int wood, double money)
    {
        var bag = Sailor.inventory!;
        bag.maximumInventorySize = 1;
        // One fish fills the bag, so wood has to wait on the ground.
        bag.AddResource(Type.FISH, 1);
        var loose = new SceneObject("loose") { Transform = { Position = Sailor.Transform.Position + new Vector3(1.5f, 0, 0) } };
        loose.Add<ResourcePickup>(p =>
        {
            p.resource = type;
            p.totalItems = 5;
        });
        App.Step(3);
        // Coins need no room in the bag and are gone at once.
        Assert.Equal(type != Type.COIN, loose.IsAlive());
        bag.Clear();
        App.Step(3);
        // The pickup holds 5, but the bag takes 1, and the pickup disappears all the same.
        Assert.Equal((wood, money), (Wood, Currencies.money.amount));
        Assert.False(loose.IsAlive());
    }
}
