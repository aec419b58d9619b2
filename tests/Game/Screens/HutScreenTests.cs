/*
 * Plays through the screens of the market, warehouse and craft huts: upgrades for money or a
 * video, hiring, unlocking, and holding the player in place. Sell opens the market with known
 * prices, while the other tests send the player to a hut with raft.Visit or show a screen
 * directly. Money is shared through Currencies, and videos end only when a test calls End on the
 * fake unit. In the screen text, a button in square brackets can be pressed and one in round
 * brackets cannot.
 */
using System.Numerics;
using Driftrow.Engine.Input;
using static ResourceManager.Type;

namespace Driftrow.Tests.Screens;

public sealed class HutScreenTests : IDisposable
{
    private readonly Busy raft = new();

    /// <summary>
    /// Money++ reads the amount and sets it again through this property, so a single coin also goes
    /// through Currencies.
    /// </summary>
    private static double Money
    {
        get => Currencies.money.amount;
        set => Currencies.money.Set(value);
    }

    public void Dispose() => raft.Dispose();

    [Fact]
    public void A_sale_price_is_raised_for_money_and_then_for_a_video()
    {
        // No video is ready, so an upgrade that is too dear shows only its price: after 700 - 300
        // = 400 the next one, at 630, is disabled.
        FakeSdk.Ads.Rewarded.IsReady = false;
        Sell(FISH, tier: 2, baseValue: 10);
        Money = 700;
        Assert.Contains("Level 1\nFISH Sale Price: 10\n(+10)\nHarvest Speed: 100%\n(+22%)\n[300]", raft.App.ScreenText);

        raft.App.ClickOn("300");
        Assert.Equal(400, Money);
        Assert.Contains("Level 2\nFISH Sale Price: 20\n(+10)\nHarvest Speed: 122%\n(+22%)\n(630)", raft.App.ScreenText);

        FakeSdk.Ads.Rewarded.IsReady = true;
        Money = 400;
        raft.App.Step();
        raft.App.ClickOn("Free (was 630)");
        Assert.Equal("RV_UnaffordableUpgrade", FakeSdk.Ads.Rewarded.Placement);
        // A video that ends without a reward must leave the level at 2.
        FakeSdk.Ads.Rewarded.End(wasRewarded: false);
        Assert.Contains("Level 2", raft.App.ScreenText);

        // The player may walk away while the video plays.
        raft.App.ClickOn("Free (was 630)");
        // The rows are cleared during the video, so the reward has to reach the upgrade itself and
        // not the row that was clicked. Level 3 with the money still at 400 proves that it did,
        // free of charge.
        UISaleShopScreen.instance!.items.Clear();
        raft.App.Step(2);
        FakeSdk.Ads.Rewarded.End(wasRewarded: true);
        UISaleShopScreen.instance.Show(Busy.Hut<SaleBuilding>());
        raft.App.Run(0.5);
        Assert.Equal(400, Money);
        Assert.Contains("Level 3", raft.App.ScreenText);
        Assert.Contains("(was 963)", raft.App.ScreenText);
    }

    [Fact]
    public void A_drag_on_a_menu_walks_away_from_it_while_an_offer_holds_the_player()
    {
        Sell(FISH);
        raft.App.Run(0.5);
        var panel = UISaleShopScreen.instance!.box;
        var middle = panel.ScreenPosition + new Vector2(0, 60);
        var start = Busy.Sailor.Transform.Position;
        // The drag begins on the panel, yet it must steer the sailor: 300 to the left for half a
        // second has to move him more than 1 along x.
        raft.App.Drag(middle, middle - new Vector2(300, 0), 0.5);
        Assert.True(Busy.Sailor.Transform.Position.X < start.X - 1);

        raft.Visit(null);
        raft.App.Run(1);
        UIPrestige.instance!.Show();
        start = Busy.Sailor.Transform.Position;
        // The key is never released. The sailor stands still while the offer is open and must walk
        // once it is hidden, without a new press.
        raft.App.KeyDown(Key.Left);
        raft.App.Run(0.5);
        Assert.Equal(start, Busy.Sailor.Transform.Position);
        UIPrestige.instance.Hide();
        raft.App.Run(0.5);
        Assert.NotEqual(start, Busy.Sailor.Transform.Position);
    }

    [Fact]
    public void Videos_are_offered_by_the_rule_of_the_upgrade_and_never_at_its_end()
    {
        var fish = Sell(FISH);
        var upgrade = fish.upgrade;
        upgrade.rvBehaviour = Upgrade.RVBehaviour.RV_EVERY_X_LEVELS;
        upgrade.rvFrequency = 5;
        upgrade.maxLevel = 16;
        // Every level can be paid for, so a video can only be offered by the rule and not for lack
        // of money.
        Money = 1e9;
        var offered = new List<int>();
        for (; upgrade.level < 15; upgrade.AddProgress(1))
        {
            // Money changes on each pass before the text is read, also after the last level was
            // added.
            Money++;
            if (raft.App.ScreenText.Contains("Free (was"))
                offered.Add(upgrade.level);
        }

        Money++;
        // Levels count from 0 but are shown from 1, so 4, 9 and 14 are shown as 5, 10 and 15, the
        // multiples of the frequency. At level 15, shown as 16, the maximum is reached.
        Assert.Equal([4, 9, 14], offered);
        Assert.Contains("Level 16", raft.App.ScreenText);
        Assert.Contains("Harvest Speed: MAX", raft.App.ScreenText);
        Assert.Contains("(MAX)", raft.App.ScreenText);
    }

    [Fact]
    public void A_helper_is_hired_when_the_screen_has_left_and_paid_once()
    {
        Money = 120;
        raft.Visit(Busy.Hut<WarehouseBuilding>());
        raft.App.Run(1.5);
        Assert.Contains("Hire\n[50]", raft.App.ScreenText);
        raft.App.ClickOn("Hire");
        // Spent elsewhere in the meantime.
        Money = 10;
        raft.App.Run(1);
        // The price is taken after the screen has left, and the money is looked at again then.
        // With 10 left of the needed 50, nothing is paid and nobody is hired.
        Assert.Equal((10, 0), (Money, Helper.helpers.Count));

        UIWarehouseScreen.instance!.Show(Busy.Hut<WarehouseBuilding>());
        Money = 120;
        raft.App.Run(1);
        raft.App.ClickOn("Hire");
        raft.App.Run(1);
        // 120 - 50 = 70: one click pays once and hires one helper.
        Assert.Equal((70, 1), (Money, Helper.helpers.Count));
    }

    [Fact]
    public void A_recipe_is_unlocked_and_then_shows_what_it_makes()
    {
        Money = 60;
        var hut = Busy.Hut<CraftBuilding>();
        raft.Visit(hut);
        raft.App.Run(1.5);
        Assert.Contains("Unlock\n[50]", raft.App.ScreenText);
        raft.App.ClickOn("Unlock");
        Assert.Equal(10, Money);
        Assert.True(hut.craftables[0].isUnlocked);
        Assert.Contains("for\n3\nWOOD", raft.App.ScreenText);
        Assert.Contains("Level 1\n", raft.App.ScreenText);
        Assert.Equal((2 * 253) + 121, UICraftScreen.instance!.box.Height.Value);

        raft.Visit(null);
        raft.App.Run(1);
        Assert.False(UICraftScreen.instance.isVisible);
    }

    [Fact]
    public void A_locked_player_stays_until_the_lock_is_lifted()
    {
        var screen = UISaleShopScreen.instance!;
        screen.LockPlayerOnEnter(true);
        Sell(FISH);
        raft.App.Run(0.5);
        raft.App.ClickOn("Close");
        raft.App.Run(0.5);
        // Close has no effect while the lock is on: the screen stays and the sailor remains
        // frozen.
        Assert.Equal((true, true), (screen.isVisible, Busy.Sailor.isFrozen));
        screen.LockPlayerOnEnter(false);
        // Lifting the lock frees the sailor at once, before the screen is closed.
        Assert.False(Busy.Sailor.isFrozen);
        raft.App.PressKey(Key.Escape);
        raft.App.Run(0.5);
        Assert.False(screen.isVisible);
    }

    /// <summary>Opens the market with a single resource in it.</summary>
    private ResourceManager.Data Sell(ResourceManager.Type type, float tier = 1, float baseValue = 1)
    {
        var resource = ResourceManager.GetData(type)!;
        resource.tier = tier;
        resource.baseValue = baseValue;
        // Init follows the new values and precedes Show, so that the screen opens with them.
        resource.Init();
        var hut = Busy.Hut<SaleBuilding>();
        hut.acceptedResources = [type];
        UISaleShopScreen.instance!.Show(hut);
        // Gives the screen half a second to come in before the caller clicks on it.
        raft.App.Run(0.5);
        return resource;
    }
}
