/*
 * Lets a chest, a shark, the offer of a trip, an ad or a prestige meet a game or each other, and
 * checks what is left of the raft and the money. Several tests run twice, once with the window
 * minimised for an hour and once with the app closed and started again, both through Leave. After
 * minimising, a game goes on and has to be played out with Finish; after a restart it is gone.
 * CloseScreens then clears what is still open, because AssertBackOnRaft needs a player who can
 * walk.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Input;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;
using Driftrow.Playtest.Scripted;
using KyrraSDK;
using KyrraSDK.API.Player;
using KyrraSDK.DEV;
using KyrraSDK.UI;
using static RaftMinigame.ID;

namespace Driftrow.Tests.MiniGames;

/// <summary>Features that were built apart meet each other, and the window is minimised or closed in the middle of it.</summary>
public sealed class InterruptionTests() : MinigameFixture(static _ => Preferences.SetInt("TIME_IN_GAME", 1000))
{
    public enum Leaving
    {
        Minimise,
        Close,
    }

    private static VIPIslandManager Island => UIVIPOffer.instance!.islandManager;

    private static List<BaseTreasureCollect> Chests => Scenes.FindAll<BaseTreasureCollect>();

    private static UIBaseScreen? TopScreen => Host.Current.Get<OpenScreens>().Top;

    /// <summary>
    /// Pairs each of the six games with both ways of leaving, which makes twelve cases.
    /// </summary>
    public static IEnumerable<object[]> Games =>
        from id in new[] { FISHING, DIVING, NET_THROW, SHARK_ATTACK, TREE_SHAKE, COOKING }
        from leaving in Enum.GetValues<Leaving>()
        select new object[] { id, leaving };

    [Theory]
    [MemberData(nameof(Games))]
    public void A_game_outlasts_a_chest_a_shark_an_offer_and_an_interstitial(RaftMinigame.ID id, Leaving leaving)
    {
        GrowRaft();
        var chest = SpawnChest();
        Choose(id);
        Gesture();
        var tiles = BaseWorldSegment.numOwnedTiles;
        // On the raft, touching a chest opens a reward panel. The chest is put right onto the
        // player to show that none opens during a game.
        chest.Transform.Position = Sailor.Transform.Position;
        SendShark();
        Island.OfferVIPLevel();
        Assert.True(App.RunUntil(static () => SDKManager.Ads.IsInterstitialAvailable("I_COLLECT"), 40));
        SDKManager.Ads.ShowInterstitial("I_COLLECT");
        App.Run(1);
        Assert.Single(Ads);
        Assert.False(RewardsPanel.IsAnyOpen || UIVIPOffer.instance!.isVisible, App.ScreenText);

        Leave(leaving);
        if (leaving == Leaving.Minimise)
            Finish();

        CloseScreens();
        Assert.Equal(tiles, BaseWorldSegment.numOwnedTiles);
        AssertBackOnRaft();
    }

    [Fact]
    public void A_shark_that_came_before_a_game_waits_for_its_end()
    {
        GrowRaft();
        var tile = SendShark().target;
        Choose(SHARK_ATTACK);

        // The tile must hold through 20 seconds of the game, and break only in the 22 seconds
        // after its end.
        App.Run(20);
        Assert.Equal(BaseWorldSegment.State.ACTIVE, tile.state);

        Finish();
        App.Run(22);
        Assert.Equal(BaseWorldSegment.State.BROKEN, tile.state);
    }

    [Fact]
    public void No_game_starts_beside_an_open_offer_of_a_trip()
    {
        EnterZone(FISHING);
        Island.OfferVIPLevel();
        App.Run(1.5);
        // Whether the menu still offers the game is left open. The button is pressed only if it is
        // there, and the test fails only when game and offer are up together.
        if (ScreenText.Pressable().Exists(static found => ScreenText.TextOf(found.Control) == "Fishing"))
            App.ClickOn(ButtonOf(FISHING));
        App.Run(1);

        Assert.False(GameManager.isMinigameActive && UIVIPOffer.instance!.isVisible);
    }

    [Theory]
    [InlineData(Leaving.Minimise)]
    [InlineData(Leaving.Close)]
    public void The_trip_ends_well_behind_the_dashboard(Leaving leaving)
    {
        WaitForLogin();
        var start = Sailor.Transform.Position;
        Island.SetUpLevel();
        Island.OfferVIPLevel();
        App.Run(8);
        Assert.Null(TopScreen);
        App.ClickOn("Rewards");
        App.Run(1);
        Assert.True(KyrraUIDashboard.instance!.panel.IsActive);

        Leave(leaving);
        if (leaving == Leaving.Minimise)
        {
            Assert.True(App.RunUntil(static () => UIVipLevelEnd.instance!.isVisible, 40));
            // Escape comes before the click, because the dashboard was still open when the end
            // screen appeared.
            App.PressKey(Key.Escape);
            App.Run(1);
            App.ClickOn("Take it");
            App.Run(10);
        }

        CloseScreens();
        Assert.InRange(Vector3.Distance(start, Sailor.Transform.Position), 0, 0.5f);
        AssertBackOnRaft();
    }

    [Theory]
    [InlineData(Leaving.Minimise)]
    [InlineData(Leaving.Close)]
    public void A_prestige_clears_the_deck_of_chest_and_shark(Leaving leaving)
    {
        GrowRaft();
        SpawnChest();
        SendShark();

        PrestigeManager.addPrestige();
        // No step runs between the prestige and the leaving, so the reset must hold even when the
        // app goes away at once.
        Leave(leaving);
        App.Run(1);

        Assert.Empty(Chests);
        Assert.False(SharkAttackManager.instance!.isAttacking);
        Assert.Equal((1, 0), (PrestigeManager.prestigeAmount, Currencies.money.amount));
        CloseScreens();
        AssertBackOnRaft();
        Sailor.Teleport(SpawnChest().Transform.Position);
        Assert.True(App.RunUntil(static () => KyrraUITreasureFound.instance!.panel.IsActive, 2));
    }

    [Fact]
    public void A_sale_is_stored_before_its_interstitial_ends()
    {
        Assert.True(App.RunUntil(static () => SDKManager.Ads.IsInterstitialAvailable("I_COLLECT"), 40));
        Sailor.inventory!.AddResource(ResourceManager.Type.WOOD, 10);

        Scenes.FindFirst<SaleBuilding>()!.Begin(Sailor);
        // Both values are read straight after the sale begins. The amount still rises during the
        // ad, while the stored text must already be the final sum.
        var shown = Currencies.money.amount;
        var stored = Preferences.GetText("money");
        App.Run(8);

        Assert.Single(Ads);
        Assert.True(Currencies.money.amount > shown);
        Assert.Equal((stored, stored), ($"{Currencies.money.amount}", Preferences.GetText("money")));
    }

    private static Shark SendShark()
    {
        var sharks = SharkAttackManager.instance!;
        sharks.maximumSpawnDistance = 200;
        // All 20 calls are made without a look at their result. The shark is read only afterwards,
        // and the test fails there if none has come.
        for (var tries = 0; tries < 20; tries++)
            sharks.MakeSharkAttack();
        return sharks.shark!.Get<Shark>()!;
    }

    /// <summary>The wait lets the fruit tree grow.</summary>
    private void GrowRaft()
    {
        OwnTiles(70);
        App.Run(6);
        WaitForLogin();
    }

    private void WaitForLogin() => Assert.True(App.RunUntil(static () => PlayerAPI.currentUser != null, 30));

    private BaseTreasureCollect SpawnChest()
    {
        App.Run(1.1);
        TreasureDevButtons.TestTreasureSpawn();
        // Fails if another chest is about, so a test can call this only while there is none.
        return Assert.Single(Chests);
    }

    private void Leave(Leaving leaving)
    {
        var away = TimeSpan.FromHours(1);
        if (leaving == Leaving.Close)
        {
            Restart(away);
            return;
        }

        // The first step lets the game notice the minimised window. The hour then passes without a
        // frame, and the next step meets all 3600 seconds at once.
        App.Window.IsMinimised = true;
        App.Step();
        App.Time.Advance(away.TotalSeconds);
        App.Window.IsMinimised = false;
        App.Step();
    }

    private void Gesture()
    {
        if (!DeckGameMoves.FollowInstruction(App))
            App.Drag(ScreenCenter, ScreenCenter, 1);
    }

    private void Finish()
    {
        for (var gestures = 0; GameManager.isMinigameActive; gestures++)
        {
            Assert.True(gestures < 300, $"The game does not end:\n{App.ScreenText}");
            // Only the exact text "Collect" counts, so "Collect x3" with its video is left alone.
            // If no button fits, Find returns a default that the pattern rejects, and a gesture is
            // made instead.
            if (
                ScreenText.Pressable().Find(static found => ScreenText.TextOf(found.Control) is "Collect" or "Speed 30 s") is
                { Control: not null } collect
            )
                App.Click(collect.Place);
            else
                Gesture();
        }
    }

    private void CloseScreens()
    {
        // The wait gives late screens time to open before the loop looks for them. Five presses of
        // Escape must be enough, or the test names the screen that stays.
        App.Run(6);
        for (var tries = 0; TopScreen != null; tries++)
        {
            Assert.True(tries < 5, $"{TopScreen} can't be left.");
            App.PressKey(Key.Escape);
            App.Run(1);
        }
    }
}
