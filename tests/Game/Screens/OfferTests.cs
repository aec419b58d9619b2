/*
 * Tests the offers that pay or boost, mostly in return for a video: offline earnings, loot, golden
 * tools, timed boosts, the tidal wave and the bonus island. Open shows a screen and lets it come
 * in; the test then clicks, and ends the video with or without a reward. Many tests press again or
 * call a click handler directly after the offer is settled, to prove that it pays only once.
 * Prices are set through Price, so the expected sums can be worked out by hand.
 */
using System.Globalization;
using System.Numerics;
using Code.ZPSDKControllers;
using Driftrow.Content.Interface;
using Driftrow.Engine;
using Driftrow.Engine.Input;
using static ResourceManager.Type;

namespace Driftrow.Tests.Screens;

public sealed class OfferTests : IDisposable
{
    private readonly Busy raft = new();

    private static double Money
    {
        get => Currencies.money.amount;
        set => Currencies.money.Set(value);
    }

    /// <summary>
    /// End has to be called on this unit to finish a video; until then the offer waits for its
    /// result.
    /// </summary>
    private static FakeAds.RewardedUnit Video => FakeSdk.Ads.Rewarded;

    public void Dispose() => raft.Dispose();

    /// <summary>
    /// The limit lies between 0.98 and 2 hours away, and an empty store brings no offer however
    /// long the absence was.
    /// </summary>
    [Theory]
    [InlineData(2, 14, true)]
    [InlineData(0.98, 14, false)]
    [InlineData(2, 0, false)]
    public void What_came_in_meanwhile_is_sold_for_double(double hoursAway, int goods, bool isOffered)
    {
        var stock = Busy.Hut<WarehouseBuilding>().inventory;
        // 14 goods are 10 fish and 4 wood, worth 10 * 50 + 4 * 25 = 600, which is shown doubled as
        // 1.2k.
        if (goods > 0)
            stock.AddResource(FISH, goods - 4);
        if (goods > 0)
            stock.AddResource(WOOD, 4);
        raft.Restart(hoursAway, static () => RemoteParameters.allowMassSaleOfflineEarnings = true);
        // Prices are set after the restart, so they apply to the session that makes the offer.
        Price(FISH, 50);
        Price(WOOD, 25);
        var screen = UIOfflineEarnings.instance!;
        // The clock is stopped only while the offer is shown.
        Assert.Equal((isOffered, isOffered ? 0 : 1), (screen.isVisible, Clock.Scale));
        if (!isOffered)
            return;

        raft.App.Run(1);
        // The button is still disabled after one second and enabled after two, although the game
        // clock stands still.
        Assert.Contains("(Sell for double)", raft.App.ScreenText);
        raft.App.Run(1);
        Assert.Contains("\n1.2k\n[Sell for double]", raft.App.ScreenText);
        raft.App.ClickOn("Sell for double");
        // A second press during the video, and another after it, must not sell again.
        screen.OnClickSell();
        // What comes in during the video is sold too.
        Busy.Hut<WarehouseBuilding>().inventory.AddResource(WOOD, 2);
        Video.End(wasRewarded: true);
        screen.OnClickSell();
        raft.App.Run(0.5);
        // The two late pieces of wood raise the value to 650, and doubled that is 1300. The store
        // is empty and the clock runs again.
        Assert.Equal((1300, 0, 1, false), (Money, Busy.Hut<WarehouseBuilding>().inventory.totalItems, Clock.Scale, screen.isVisible));
    }

    [Fact]
    public void Loot_is_paid_once_and_refusing_it_makes_the_next_better()
    {
        Price(FISH, 100, unlock: 1000);
        LootAnimal.multiplier = 2;
        Video.IsReady = false;
        var screen = UILootScreen.instance!;
        var camera = CameraFollow.instance!;
        var view = (camera.target, camera.offset);
        Open(() => screen.Show("Golden Albatross", isFree: false));
        // The base is 600 and the multiplier 2, hence 1.2k. With no video ready, only the refusal
        // can be pressed.
        Assert.Contains("Money\n+1.2k\n[No thanks]\n(GET LOOT)", raft.App.ScreenText);
        raft.App.PressKey(Key.Escape);
        // Escape has already refused the offer. A second refusal must not count, so the multiplier
        // goes from 2 to 3 and not to 4.
        screen.OnClickNoThanks();
        Assert.Equal((3, 0, view), (LootAnimal.multiplier, Money, (camera.target, camera.offset)));

        Video.IsReady = true;
        Open(() => screen.Show("Golden Albatross", isFree: false));
        raft.App.ClickOn("GET LOOT");
        Video.End(wasRewarded: false);
        raft.App.Step();
        // The multiplier is back at 1 although the video brought nothing. The open offer keeps its
        // own sum, so the next video still pays 600 * 3 = 1800.
        Assert.Equal((1, 0), (LootAnimal.multiplier, Money));
        raft.App.ClickOn("GET LOOT");
        Video.End(wasRewarded: true);
        screen.OnClickGetLoot();
        Assert.Equal(1800, Money);

        Money = 0;
        Open(() => screen.Show("Golden Albatross", isFree: true));
        Assert.Contains("FREE!\n+600\n[GET FREE LOOT]", raft.App.ScreenText);
        raft.App.PressKey(Key.Escape);
        // Free loot cannot be dismissed with Escape; it has to be taken.
        Assert.True(screen.isVisible);
        raft.App.ClickOn("GET FREE LOOT");
        Assert.Equal(600, Money);
    }

    [Fact]
    public void The_other_loot_pays_its_base_even_when_it_is_closed()
    {
        Price(FISH, 100, unlock: 1000);
        LootAnimal.multiplier = 2;
        var screen = UILootScreenAlt.instance!;
        Open(() => screen.Show("Golden Albatross", isFree: false), alternative: true);
        Assert.Contains("350\nWatch an ad to get\n5x Coins!\n1.75k", raft.App.ScreenText);
        raft.App.ClickOn("Keep it");
        screen.OnClickClose();
        screen.OnClickGetLoot();
        // Keeping it pays the base of 350 and counts as a refusal of the fivefold 1750, so the
        // multiplier rises from 2 to 3. The two late calls change nothing, and the animal is let
        // go.
        Assert.Equal((350, 3, null), (Money, LootAnimal.multiplier, LootOfferScreen.fromAnimal));
    }

    [Fact]
    public void An_offer_sent_away_from_outside_is_declined_once()
    {
        var told = new List<string>();
        var screen = UIGoldenToolScreen.instance!;
        Open(() =>
            screen.Show(Busy.Sailor.Transform, "Golden Harvest", "x2", "1 minute", () => told.Add("collected"), () => told.Add("declined"))
        );
        screen.Hide();
        // The second Hide finds the offer already declined and must not report it again.
        screen.Hide();
        Assert.Equal(["declined"], told);

        // Sent away while the video plays: what was watched counts.
        Open(() =>
            screen.Show(Busy.Sailor.Transform, "Golden Harvest", "x2", "1 minute", () => told.Add("collected"), () => told.Add("declined"))
        );
        raft.App.ClickOn("Collect");
        screen.Hide();
        Video.End(wasRewarded: true);
        // Hiding during the video does not decline at once, since the result is still open. The
        // reward then counts as collected, and no second "declined" is added.
        Assert.Equal(["declined", "collected"], told);
    }

    [Theory]
    [InlineData(0, 2, 0)]
    [InlineData(90, 3, 0.2f)]
    [InlineData(200, 5, 0.5f)]
    [InlineData(400, 5, 1)]
    public void Customers_can_be_made_happier_again_and_again(double secondsLeft, int minutes, float gauge)
    {
        var boost = TimedUpgradeManager.Get("income")!;
        if (secondsLeft > 0)
            TimedUpgradeManager.instance!.Add("income", secondsLeft, permanent: false);
        var screen = UIMoraleBoost.instance!;
        Open(() => screen.Show(Busy.Sailor.Transform, null, null));
        Assert.Equal(($"+{minutes} Min", gauge), (screen.timeToAddText.Text, screen.timeSlider.Value));

        // The remaining time is read only from an active boost; an inactive one counts as 0.
        var before = boost.isActive ? boost.remainingTime : 0;
        raft.App.ClickOn("Cheers!");
        Video.End(wasRewarded: true);
        // The boost is capped at 600 seconds. 90 + 180 gives 270, but 400 + 300 is cut to 600, and
        // the button is then disabled.
        Assert.Equal(Math.Min(600, before + (minutes * 60)), boost.remainingTime);
        raft.App.Step();
        Assert.Contains(boost.remainingTime < 600 ? "[Cheers!]" : "(Cheers!)", raft.App.ScreenText);
    }

    [Fact]
    public void No_video_is_offered_that_would_add_less_than_a_minute()
    {
        TimedUpgradeManager.instance!.Add("income", 550, permanent: false);
        var shop = UIBoostShopScreen.instance!;
        Open(shop.Show);
        var button = shop.items.Shown.Single(static row => row.upgrade.id == "income").button.button;
        // 550 of 600 seconds leave room for only 50. Twelve seconds later there is room for over
        // 60, and the button opens.
        Assert.False(button.Interactable);
        raft.App.Run(12);
        Assert.True(button.Interactable);
        shop.items.Shown.Single(static row => row.upgrade.id == "income").OnClick();
        Video.End(wasRewarded: true);
        Assert.False(button.Interactable);
        shop.Hide();

        Open(static () => UIMoraleBoost.instance!.Show(Busy.Sailor.Transform, null, null));
        // The watched video has filled the boost again, so the other screen must refuse as well
        // and name no minutes. After another 60 seconds it offers five.
        Assert.DoesNotContain(" Min", raft.App.ScreenText);
        Assert.Contains("(Cheers!)", raft.App.ScreenText);
        raft.App.Run(60);
        Assert.Contains("+5 Min", raft.App.ScreenText);
        Assert.Contains("[Cheers!]", raft.App.ScreenText);
    }

    [Fact]
    public void Doubling_one_resource_is_offered_once_it_outlasts_the_doubling_of_all_by_a_minute()
    {
        TimedUpgradeManager.instance!.Add("harvest_ALL", 250, permanent: false);
        var shop = UIBoostShopScreen.instance!;
        Open(shop.Show);
        var button = shop.items.Shown.Single(static row => row.upgrade.id == "harvest_WOOD").button.button;
        // With 250 seconds left of the boost for everything, the one for wood is refused. Twelve
        // seconds later, with fewer than 240 left, it is offered.
        Assert.False(button.Interactable);
        raft.App.Run(12);
        Assert.True(button.Interactable);
    }

    [Fact]
    public void Boosted_income_pays_as_much_as_every_text_says()
    {
        Price(FISH, 100);
        var market = Busy.Hut<SaleBuilding>();
        market.acceptedResources = [FISH];
        // Ten fish at 100 each, without a boost.
        Assert.Equal(1000, Sell());
        var boost = TimedUpgradeManager.instance!.Add("income", 60, permanent: false)!;
        // The factor is measured from a real sale and then searched for in the texts, so the two
        // cannot drift apart. The invariant culture keeps a decimal point whatever the machine's
        // language.
        var factor = (Sell() / 1000).ToString(CultureInfo.InvariantCulture);
        Assert.Equal($"x{factor} Income", boost.affectDescription);
        Assert.Contains($" {factor} times ", boost.longDescription);
        Open(static () => UIMoraleBoost.instance!.Show(Busy.Sailor.Transform, null, null));
        Assert.Contains($" {factor} times ", raft.App.ScreenText);

        double Sell()
        {
            // Starting from 0 makes the returned amount the proceeds of this sale alone. The
            // sailor leaves first, so that going to the market is a new arrival.
            Money = 0;
            raft.Visit(null);
            Busy.Carried.AddResource(FISH, 10);
            raft.Visit(market);
            raft.App.Run(1);
            return Money;
        }
    }

    [Fact]
    public void A_boost_is_had_for_a_video_and_the_list_begins_at_its_top_again()
    {
        var shop = UIBoostShopScreen.instance!;
        var boost = TimedUpgradeManager.Get("speed")!;
        Open(shop.Show);
        Assert.Equal((3 * 190) + 121, shop.box.Height.Value);
        shop.items.Shown.Single(row => row.upgrade == boost).OnClick();
        Video.End(wasRewarded: false);
        Assert.False(boost.isActive);
        Assert.Equal("RV_BOOST_SHOP_ITEM", Video.Placement);
        shop.items.Shown.Single(row => row.upgrade == boost).OnClick();
        Video.End(wasRewarded: true);
        // Only the rewarded video starts the boost, for 300 seconds, and its button then offers to
        // extend it.
        Assert.Equal((300, "EXTEND"), (boost.remainingTime, shop.items.Shown.Single(row => row.upgrade == boost).buttonText.Text));

        // Zero is the bottom of the list and 1 its top; reopening must return to the top.
        shop.scroll.Normalized = Vector2.Zero;
        shop.OnClickClose();
        raft.App.Run(0.5);
        Open(shop.Show);
        Assert.Equal(1, shop.scroll.Normalized.Y);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_tidal_wave_shows_a_video_only_where_its_icon_announces_one(bool areAdsBlocked)
    {
        SDKManager.Ads.adsBlocked = areAdsBlocked;
        var screen = UITidalWave.instance!;
        Open(screen.Show);
        // With ads blocked, neither the icon nor a video may appear; otherwise both must.
        Assert.Equal(!areAdsBlocked, screen.rvIcon!.ActiveSelf);
        screen.OnClickDoIt();
        Assert.Equal(!areAdsBlocked, Video.IsShowing);
    }

    [Fact]
    public void What_opens_last_lies_on_top_and_closes_first()
    {
        Open(UIPrestige.instance!.Show);
        Open(UITidalWave.instance!.Show);
        // Both screens are open, and the click, like Escape further down, must close only the
        // upper one.
        raft.App.ClickOn("No thanks");
        raft.App.Run(0.5);
        Assert.Equal((true, false), (UIPrestige.instance.isVisible, UITidalWave.instance.isVisible));
        Open(UITidalWave.instance.Show);
        raft.App.PressKey(Key.Escape);
        raft.App.Run(0.5);
        Assert.Equal((true, false), (UIPrestige.instance.isVisible, UITidalWave.instance.isVisible));
    }

    [Fact]
    public void Screens_that_stop_the_clock_let_it_run_however_they_leave()
    {
        Open(() => UIUnlockScreen.instance!.Show(FISH));
        Open(() => UITidalWave.instance!.Show());
        GameManager.HideUpgradeUI();
        // The clock must stay stopped here, since an offer is still open. Only closing that one
        // with Escape lets it run, and at once, without another step.
        Assert.Equal(0, Clock.Scale);
        raft.App.Run(0.5);
        raft.App.PressKey(Key.Escape);
        Assert.Equal(1, Clock.Scale);
    }

    [Fact]
    public void The_bonus_island_is_left_with_its_reward_whatever_the_player_does()
    {
        // The manager is disabled as it is added; the test only needs an island to hand to the end
        // screen.
        var island = new SceneObject("Island").Add<VIPIslandManager>(static m => m.Enabled = false);
        UIVipLevelEnd.rewardAmount = 1500;
        var screen = EventOffers.BonusIslandEnd(island);
        Open(screen.Show);
        Assert.Contains("1.5k\n[Take it]\n[x3]", raft.App.ScreenText);
        raft.App.ClickOn("x3");
        Video.End(wasRewarded: false);
        raft.App.Step();
        raft.App.ClickOn("Take it");
        screen.OnClickNoThanks();
        screen.OnClickGetX3();
        // The failed video leaves the plain reward to be taken. The two calls after that must add
        // nothing, neither another 1500 nor the threefold 4500.
        Assert.Equal(1500, Money);
    }

    private void Open(Action show, bool alternative = false)
    {
        // The animal behind the offer; each opens only one.
        var animal = new SceneObject("Albatross");
        if (alternative)
            UILootScreenAlt.fromAnimal = animal;
        else
            UILootScreen.fromAnimal = animal;
        // The animal is assigned before the screen is shown, and 0.6 seconds then let it come in
        // so that its buttons can be clicked.
        show();
        raft.App.Run(0.6);
    }

    private static void Price(ResourceManager.Type type, float value, float unlock = 0)
    {
        var resource = ResourceManager.GetData(type)!;
        resource.baseValue = value;
        resource.unlockValue = unlock;
        // Init comes last, after both values are written, so that it works with the new ones.
        resource.Init();
    }
}
