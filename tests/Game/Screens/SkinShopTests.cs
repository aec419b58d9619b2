/*
 * Drives the skin shop by clicks and reads the outcome from the screen text, the money and the
 * skins of the characters. Open shows the shop and runs half a second before a test clicks
 * anything in it. Watch starts a rewarded ad by a click and ends it by hand through FakeSdk. Shop
 * and Wearer read the static instances at each use, so no test holds on to objects from before a
 * restart.
 */
using Driftrow.Engine.Input;
using Driftrow.Engine.Storage;
using static CharacterManager;

namespace Driftrow.Tests.Screens;

public sealed class SkinShopTests : GameFixture
{
    private static UIShop Shop => UIShop.instance!;

    private static Character Wearer => CharacterManager.instance!.GetCharacter(Characters.PLAYER)!;

    [Fact]
    public void The_first_skin_is_bought_worn_and_kept()
    {
        Currencies.money.Set(8000);
        Open();
        Assert.True(UIShop.isOnboarding);
        App.ClickOn("Pirate");
        App.ClickOn("5k");
        // 8000 less the price of 5000 leaves 3000, and the purchase ends the onboarding.
        Assert.Equal((3000, false), (Currencies.money.amount, UIShop.isOnboarding));

        var changes = 0;
        // Counting starts after the purchase, so the one change expected is that of SELECT.
        ShopManager.onChangeSkin.Add(_ => changes++);
        App.ClickOn("SELECT");
        App.Step();
        Assert.Contains("(ACTIVE)", App.ScreenText);
        Assert.Equal(1, changes);

        // From here on, the model, the income modifier and the shop's choice must come from what
        // was stored.
        Restart();
        Assert.Equal("Pirate", Sailor.animation!.Object.Name);
        Assert.Equal(1.1f, ResourceManager.skinIncomeModifier);
        Open();
        Assert.Equal("Pirate", Shop.currentSkin!.ID);
    }

    [Theory]
    [InlineData(999, "999")]
    [InlineData(0, "0")]
    [InlineData(1234, "1.23k")]
    public void The_first_skin_costs_no_more_than_the_player_has(int money, string price)
    {
        // The price is capped by the money at hand: with 1234 the button reads 1.23k and all 1234
        // are taken, and with 0 the skin is free.
        Currencies.money.Set(money);
        Open();
        App.ClickOn("Pirate");
        App.ClickOn(price);
        Assert.Equal(0, Currencies.money.amount);
        Assert.Contains("[SELECT]", App.ScreenText);
    }

    [Fact]
    public void A_skin_for_videos_is_owned_after_the_last_one()
    {
        Open();
        App.ClickOn("Diver");
        // An ad that ends without a reward must not count, so the label stays at 0/3.
        Watch(wasRewarded: false);
        Assert.Contains("WATCH\n0/3", App.ScreenText);
        // The label is read ahead of each ad, as 0/3, 1/3 and 2/3; the third reward turns the
        // button into SELECT.
        for (var watched = 0; watched < 3; watched++)
        {
            Assert.Contains($"WATCH\n{watched}/3", App.ScreenText);
            Watch(wasRewarded: true);
        }

        Assert.Contains("[SELECT]", App.ScreenText);
        Assert.Equal("RV_SHOP_UNLOCK", FakeSdk.Ads.Rewarded.Placement);
    }

    [Fact]
    public void Trying_something_on_changes_nothing_in_the_game()
    {
        // A known value, so that a modifier written by merely trying on King would show.
        ResourceManager.skinIncomeModifier = 1.1f;
        Open();
        App.ClickOn("King");
        Assert.Equal((1.1f, "Sailor"), (ResourceManager.skinIncomeModifier, Wearer.activeSkin!.ID));
    }

    [Fact]
    public void Arrows_go_round_all_characters_and_the_shop_opens_with_the_player()
    {
        Open();
        // Left of the player wraps round to the peacock at 25, while right of the player is 1.
        App.ClickOn("left");
        Assert.Equal(("25", Characters.PEACOCK), (Shop.counterLabel.Text, Shop.selectedCharacter.character));
        Assert.Contains("Hire Percy at a barn first", App.ScreenText);
        // Nobody is there to wear it.
        App.ClickOn("Rosy");
        Assert.Equal("Natural", Shop.currentSkin!.ID);

        App.PressKey(Key.Escape);
        App.Run(0.5);
        Assert.Equal((false, false), (Shop.isVisible, Shop.shopDisplay.ActiveSelf));
        // The shop was closed at the peacock, but must open at the player again.
        Open();
        Assert.Equal(Characters.PLAYER, Shop.selectedCharacter.character);
        App.ClickOn("right");
        Assert.Equal("1", Shop.counterLabel.Text);
    }

    [Fact]
    public void Animals_have_news_once_one_of_them_works()
    {
        // With the player's own skins unlocked, a marker can only be due to another character,
        // even with 10000 to spend.
        foreach (var skin in Wearer.skins)
            skin.UnlockSkin();
        Currencies.money.Set(10000);
        Assert.False(Shop.newMarkerVisible);

        foreach (var tile in BaseWorldSegment.objects.Where(static tile => tile.unlockID < 20))
            tile.SetState(BaseWorldSegment.State.ACTIVE, notInitialLoad: false);
        App.Step();
        WarehouseBuilding
            .objects.SelectMany(static hut => hut.collections)
            .First(static goods => goods.resource == ResourceManager.Type.WOOD)
            .AddHelper();
        App.Step(2);
        Assert.True(Shop.newMarkerVisible);

        // What is put on is seen on the worker at once.
        Open();
        App.ClickOn("right");
        var balloon = Shop.selectedCharacter.skins.Find(static skin => skin.ID == "Balloon")!;
        balloon.UnlockSkin();
        App.ClickOn("Balloon");
        App.ClickOn("SELECT");
        Assert.Contains(Helper.helpers[0].Get<CharacterSkin>()!.currentObjects, static toy => toy.Name == "Balloon");
    }

    [Fact]
    public void A_stored_skin_that_is_gone_reads_as_the_first()
    {
        // No skin has this ID any more, so the lookup must fall back to Sailor, and the shop must
        // still mark a skin as active.
        Preferences.SetText("PLAYER_ActiveSkin", "Astronaut");
        Assert.Equal("Sailor", Wearer.activeSkin!.ID);
        Open();
        Assert.Contains("(ACTIVE)", App.ScreenText);
    }

    private void Open()
    {
        Shop.Show();
        App.Run(0.5);
    }

    private void Watch(bool wasRewarded)
    {
        // The click has to come first: it makes the shop call Show, which stores the callback that
        // End then calls.
        App.ClickOn("Watch");
        FakeSdk.Ads.Rewarded.End(wasRewarded);
        App.Step();
    }
}
