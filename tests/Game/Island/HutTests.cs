/*
 * Plays through the huts of a busy raft: the market sells, the workshop crafts, and the warehouse
 * stores what helpers bring. Tests fill the bag with Carry, put the player at a door with Visit,
 * let the app run and then compare bag, stock and money. A hut serves on arrival, so the goods
 * have to be in the bag before the visit, and to be served again the player leaves and returns.
 * Disposing the raft also fails the test if an error was logged.
 */
using Code.ZPSDKControllers;
using Driftrow.Engine;
using static ResourceManager.Type;

namespace Driftrow.Tests.Island;

public sealed class HutTests : IDisposable
{
    private readonly Busy raft = new();

    private static SaleBuilding Market => Busy.Hut<SaleBuilding>();

    private static CraftBuilding Workshop => Busy.Hut<CraftBuilding>();

    private static WarehouseBuilding Barn => Busy.Hut<WarehouseBuilding>();

    public void Dispose() => raft.Dispose();

    private static void Carry(params (ResourceManager.Type Resource, int Amount)[] items)
    {
        foreach (var (resource, amount) in items)
            Busy.Carried.AddResource(resource, amount);
    }

    /// <summary>
    /// Unlocks a collection without paying. The flag is saved so that the unlock outlasts a
    /// restart, while AddHelper puts a helper to work now.
    /// </summary>
    private static void Hire(WarehouseBuilding.Collection collection)
    {
        collection.isUnlocked = true;
        collection.Save();
        collection.AddHelper();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Sold_goods_are_paid_when_they_arrive_or_when_the_game_ends_before(bool quits)
    {
        Carry((WOOD, 10), (PLASTIC, 2), (FISH, 5));
        raft.Visit(Market);
        // The goods leave the bag at once, but the money is only counted when they land; fish is
        // not bought here.
        Assert.Equal((0, 0, 5), (Currencies.money.amount, Busy.Carried.GetResource(WOOD), Busy.Carried.GetResource(FISH)));
        if (quits)
            raft.Restart();
        else
            raft.App.Run(1);
        // 10 wood at 1 and 2 plastic at 3 make 16, whether the flight ended by itself or was cut
        // short by the restart.
        Assert.Equal(16, Currencies.money.amount);
        Assert.Equal(5, Busy.Carried.totalItems);
    }

    [Fact]
    public void Boosted_income_counts_in_the_value_and_again_at_the_counter()
    {
        new SceneObject("Boosts").Add<TimedUpgradeManager>().upgrades =
        [
            new TimedUpgrade
            {
                id = "income",
                isActive = true,
                remainingTime = 60,
            },
        ];
        Carry((PLASTIC, 10));
        raft.Visit(Market);
        raft.App.Run(1);
        // A plastic worth 3 becomes 4 (4.5 as a whole number), and the sum is multiplied by 1.5
        // once more, which makes 60.
        Assert.Equal(10 * 4 * 1.5, Currencies.money.amount);
    }

    [Fact]
    public void A_recipe_takes_all_its_input_and_hands_out_whole_batches()
    {
        var recipe = Workshop.craftables[0];
        Carry((WOOD, 10));
        raft.Visit(Workshop);
        Assert.Equal(10, Busy.Carried.GetResource(WOOD));
        recipe.isUnlocked = true;
        recipe.Save();
        // The player still stands at the door, so unlocking serves the bag without another visit.
        recipe.OnUnlocked();
        // Three wood make one plastic: 10 give 3 batches, and the odd one stays in the hut instead
        // of going back.
        Assert.Equal((0, 1, 3), (Busy.Carried.totalItems, Workshop.inventory.GetResource(WOOD), Workshop.inventory.GetResource(PLASTIC)));
        raft.App.Run(1);
        Assert.Equal((3, 1), (Busy.Carried.GetResource(PLASTIC), Workshop.inventory.totalItems));
    }

    [Fact]
    public void A_player_with_little_room_leaves_the_rest_in_the_hut()
    {
        Workshop.craftables[0].isUnlocked = true;
        Workshop.inventory.AddResource(PLASTIC, 8);
        Carry((FISH, 5));
        Busy.Carried.maximumInventorySize = 8;
        raft.Visit(Workshop);
        // The limit counts everything carried, so 5 fish leave room for 3 of the 8 plastic.
        Assert.Equal((3, 5), (Busy.Carried.GetResource(PLASTIC), Workshop.inventory.GetResource(PLASTIC)));

        Barn.inventory.AddResource(WOOD, 4);
        Busy.Carried.maximumInventorySize = 10;
        raft.Visit(Barn);
        Assert.Equal((2, 2), (Busy.Carried.GetResource(WOOD), Barn.inventory.GetResource(WOOD)));
    }

    [Fact]
    public void All_recipes_of_a_hut_are_served_at_one_visit()
    {
        Workshop.craftables.ForEach(static recipe => recipe.isUnlocked = true);
        Carry((WOOD, 3), (FISH, 4));
        raft.Visit(Workshop);
        raft.App.Run(1);
        Assert.Equal((1, 2), (Busy.Carried.GetResource(PLASTIC), Busy.Carried.GetResource(CARROT)));

        // What comes by then is no business of the hut's any more.
        Carry((WOOD, 3));
        Assert.Null(Busy.Sailor.actions!.currentAction);
        raft.Visit(null);
        raft.App.Run(1);
        Assert.Equal(3, Busy.Carried.GetResource(WOOD));
        raft.Visit(Workshop);
        Assert.Equal(0, Busy.Carried.GetResource(WOOD));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5000)]
    public void Goods_pass_through_one_recipe_at_a_visit_even_if_the_bag_shows_none_of_them(int fish)
    {
        Workshop.craftables.ForEach(static recipe => recipe.isUnlocked = true);
        // The second recipe now takes what the first one makes.
        Workshop.craftables[1].inputResource.resource = PLASTIC;
        // The fish go in first and feed neither recipe.
        Carry((FISH, fish), (WOOD, 30), (PLASTIC, 1));
        raft.Visit(Workshop);
        raft.App.Run(1);
        // 30 wood give 10 plastic, beside the one already carried; the second recipe makes nothing
        // of them at this visit, though 2 would do for a carrot.
        Assert.Equal((11, 0), (Busy.Carried.GetResource(PLASTIC), Busy.Carried.GetResource(CARROT)));
    }

    [Fact]
    public void A_player_without_goods_gets_all_that_is_finished_and_may_bring_it_back_for_the_next_recipe()
    {
        Workshop.craftables.ForEach(static recipe => recipe.isUnlocked = true);
        Workshop.craftables[1].inputResource.resource = PLASTIC;
        Workshop.inventory.AddResource(PLASTIC, 3);
        Workshop.inventory.AddResource(CARROT, 2);
        raft.Visit(Workshop);
        Assert.Equal((3, 2), (Busy.Carried.GetResource(PLASTIC), Busy.Carried.GetResource(CARROT)));

        raft.Visit(null);
        raft.Visit(Workshop);
        raft.App.Run(1);
        // Of the 3 plastic 2 become a carrot, which joins the 2 already carried; the odd plastic
        // stays in the hut.
        Assert.Equal((0, 3), (Busy.Carried.GetResource(PLASTIC), Busy.Carried.GetResource(CARROT)));
        Assert.Equal(1, Workshop.inventory.GetResource(PLASTIC));
    }

    [Fact]
    public void A_hut_also_crafts_by_itself_up_to_its_capacity()
    {
        var recipe = Workshop.craftables[0];
        recipe.isUnlocked = true;
        recipe.Save();
        raft.App.Run(61);
        Assert.Equal(1, Workshop.inventory.GetResource(PLASTIC));
        // 301 seconds would be enough for 5, but the capacity is 3.
        raft.App.Run(240);
        Assert.Equal(3, Workshop.inventory.GetResource(PLASTIC));

        recipe.upgrade.AddProgress(1);
        Assert.Equal((57, 6), (recipe.idleProductionTime, recipe.capacity));
        // Two are left, and 2.5 hours away add only 2, not one for each 57 seconds; the next 5
        // hours fill the stock from 2 up to the capacity of 6.
        Workshop.inventory.ConsumeResource(PLASTIC, 1);
        raft.Restart(hoursAway: 2.5);
        Assert.Equal(4, Workshop.inventory.GetResource(PLASTIC));
        Workshop.inventory.ConsumeResource(PLASTIC, 2);
        raft.Restart(hoursAway: 5);
        Assert.Equal(6, Workshop.inventory.GetResource(PLASTIC));
    }

    [Fact]
    public void A_hired_helper_harvests_and_delivers_unaided()
    {
        Hire(Barn.collections[0]);
        Assert.True(raft.App.RunUntil(static () => Barn.inventory.GetResource(WOOD) >= 30, 150));
        // The helper is made anew from the saved unlock and goes on filling the same stock.
        raft.Restart();
        Assert.Single(Helper.helpers);
        Assert.True(raft.App.RunUntil(static () => Barn.inventory.GetResource(WOOD) >= 50, 100));
        Assert.Equal(Barn.inventory.GetResource(WOOD), Barn.totalInventoryCount);
    }

    [Fact]
    public void A_full_warehouse_takes_what_fits_and_the_rest_once_the_player_has_been_there()
    {
        // With 90 of 100 places taken, 10 of the helper's fish fit and at least 20 stay with it,
        // or more if it harvested on the way.
        Barn.inventory.AddResource(FISH, 90);
        Hire(Barn.collections[1]);
        raft.App.Step(2);
        var helper = Helper.helpers[0];
        helper.inventory!.AddResource(FISH, 30);
        Assert.True(raft.App.RunUntil(static () => Barn.inventory.GetResource(FISH) == 100, 60));
        raft.App.Run(5);
        var left = helper.inventory.totalItems;
        Assert.InRange(left, 20, 40);
        Assert.True(helper.fullUIPrompt!.IsActive);

        // The visit moves stock into the player's bag, which makes room for what the helper still
        // holds; the sum shows that no fish is lost.
        raft.Visit(Barn);
        Assert.Equal((0, 100 + left), (helper.inventory.totalItems, Busy.Carried.GetResource(FISH) + Barn.inventory.GetResource(FISH)));
        raft.App.Run(2);
        Assert.False(helper.fullUIPrompt.IsActive);
        Assert.IsType<Helper.HarvestJob>(helper.currentJob);

        // Its stock may also be sold from afar.
        raft.Visit(null);
        // Once the hut is full again its deposit is switched off and the helper has to wait;
        // clearing the stock lets it deliver without a visit.
        Barn.inventory.AddResource(FISH, 100);
        Assert.True(raft.App.RunUntil(() => !Barn.collections[1].depositAction.isActive, 60));
        Barn.inventory.Clear();
        raft.App.Step(2);
        Assert.NotEqual(0, Barn.inventory.GetResource(FISH));
    }

    [Fact]
    public void Huts_of_one_resource_share_its_upgrade_and_its_purchase()
    {
        // The full name is needed because Barn alone means the property above.
        var other = Driftrow.Content.World.Barn.Build(BaseWorldSegment.objects[0].activeModel.Transform, WOOD);
        raft.App.Step(2);
        var one = Barn.collections[0];
        var two = other.collections[0];
        Hire(one);
        // Only the first hut was hired for, yet the second is unlocked and has a helper too.
        Assert.True(two.isUnlocked);
        Assert.Single(two.spawnedHelpers);
        one.upgrade.AddProgress(2);
        two.upgrade.AddProgress(1);
        // Progress made through either hut adds up: 2 + 1 = 3 levels.
        Assert.Equal((3, 250, 250), (one.upgrade.level, one.maxAmount, two.maxAmount));
        Assert.Equal(3 * 1.15f, one.spawnedHelpers[0].speed, 0.001f);

        Barn.inventory.AddResource(WOOD, 5);
        raft.App.Step(2);
        Helper.helpers[0].inventory!.AddResource(WOOD, 5);
        Workshop.craftables[0].upgrade.AddProgress(1);
        // Prestige clears the unlocks, the helpers, the collection's upgrade and the stock, but
        // the workshop's recipe keeps its level.
        PrestigeManager.onPrestige.Invoke();
        raft.App.Step(2);
        Assert.Empty(Helper.helpers);
        Assert.Equal(
            (false, false, 0, 0, 1),
            (one.isUnlocked, two.isUnlocked, one.upgrade.level, Barn.totalInventoryCount, Workshop.craftables[0].upgrade.level)
        );
        // A fresh inventory of that name reads storage, so this shows that the helper's saved load
        // is gone as well.
        Assert.Equal(0, new Inventory("helper-WOOD").totalItems);
        raft.Restart();
        Assert.Empty(Helper.helpers);
    }

    [Fact]
    public void Who_stands_before_the_door_for_a_moment_gets_the_menu_once()
    {
        var heard = "";
        Market.segment!.onClick.Add(() => heard += "open ");
        Market.segment.onUnClick.Add(() => heard += "close ");
        raft.Visit(Market);
        raft.App.Run(0.4);
        Assert.Equal("", heard);
        raft.App.Run(2);
        raft.Visit(null);
        Assert.Equal("open close ", heard);
    }

    [Fact]
    public void Price_boards_follow_the_remote_switch_and_the_prices()
    {
        Assert.Empty(Market.spawnedSalePrices);
        RemoteParameters.useShopBlackboards = true;
        Market.CheckSaleSigns();
        Market.CheckSaleSigns();
        ResourceManager.GetData(WOOD)!.upgrade.AddProgress(1);
        // Wood has gone from 1 to 2 and the tags already put up show it, while plastic stays at 3.
        Assert.Equal(["2", "3", "2", "3"], Market.spawnedSalePrices.Select(static tag => tag.amount.Text));
        RemoteParameters.useShopBlackboards = false;
        Currencies.money.Add(1);
        Assert.Empty(Market.spawnedSalePrices);
    }

    [Fact]
    public void An_upgrade_is_announced_when_it_can_be_paid_and_used()
    {
        var sign = Market.affordablePrompt!;
        Currencies.money.Set(14);
        Assert.False(sign.ActiveSelf);
        Currencies.money.Set(15);
        Assert.True(sign.ActiveSelf);
        // Without a working tree a wood upgrade is of no use, so the sign goes out although 16
        // would pay for it. The copy keeps the loop valid if a state change alters the list.
        foreach (var tree in ProductionBuilding.objects.Where(static p => p.resourceType == WOOD).ToList())
            tree.segment!.SetState(BaseWorldSegment.State.INACTIVE, false);
        Currencies.money.Set(16);
        Assert.False(sign.ActiveSelf);
    }

    [Fact]
    public void Who_has_fish_is_led_to_a_market_until_it_is_bought()
    {
        var tile = Market.segment!;
        tile.SetState(BaseWorldSegment.State.INACTIVE, false);
        Driftrow.Content.World.MarketGuide.Build(tile.Transform, Market, FISH);
        raft.App.Run(0.3);
        Assert.Contains("Unlock the Fish Shop", raft.App.ScreenText);
        tile.SetState(BaseWorldSegment.State.ACTIVE, false);
        // The event is raised by hand after the state change, and the guide's text is gone within
        // two steps.
        BaseWorldSegment.onWorldChanged.Invoke();
        raft.App.Step(2);
        Assert.DoesNotContain("Unlock the Fish Shop", raft.App.ScreenText);
    }
}
