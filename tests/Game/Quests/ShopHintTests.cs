/*
 * Checks in the started game which of two shop hints is on screen while tiles change their state.
 * Tests change the world through Set, which also announces the change, and read the outcome
 * through AssertHint after a second of app time. At most one hint may show at a time, and the
 * world pointer must be active exactly while the skin hint is up.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Quests;

/// <summary>The hints that lead to the skin shop and to the fish market, in the real game.</summary>
public sealed class ShopHintTests : IDisposable
{
    private const string SkinHint = "Unlock a skin!";
    private const string FishHint = "Unlock the Fish Shop";
    private const int FishPond = 2;
    private const int FishMarket = 3;
    private const int SkinShop = 12;

    private readonly HeadlessApp app = new HeadlessApp().StartGame(
        AppOptions.Unattended with
        {
            Prepare = static _ => Engine.Storage.Preferences.SetInt("_game_sessionCount", 2),
        }
    );

    public void Dispose() => app.Dispose();

    [Fact]
    public void The_skin_hint_runs_only_while_its_hut_is_there()
    {
        Set(SkinShop, BaseWorldSegment.State.ACTIVE);
        AssertHint(SkinHint);
        Set(SkinShop, BaseWorldSegment.State.BROKEN);
        AssertHint(null);
        Set(SkinShop, BaseWorldSegment.State.ACTIVE);
        AssertHint(SkinHint);

        // Prestige must end a running hint. The pond alone then calls up the fish hint, so the
        // skin hint left nothing behind that blocks it.
        PrestigeManager.addPrestige();
        AssertHint(null);
        Set(FishPond, BaseWorldSegment.State.ACTIVE);
        AssertHint(FishHint);
        PrestigeManager.addPrestige();
        AssertHint(null);
        Set(SkinShop, BaseWorldSegment.State.ACTIVE);
        AssertHint(SkinHint);
    }

    /// <summary>
    /// Both tiles call for a hint and the skin hint goes first. Once it ends, the fish hint
    /// follows, unless the market was bought meanwhile and nothing is left to point to.
    /// </summary>
    [Theory]
    [InlineData(false, FishHint)]
    [InlineData(true, null)]
    public void The_fish_hint_waits_for_the_skin_hint(bool buysMarketMeanwhile, string? afterwards)
    {
        Set(FishPond, BaseWorldSegment.State.ACTIVE);
        Set(SkinShop, BaseWorldSegment.State.ACTIVE);
        if (buysMarketMeanwhile)
            Set(FishMarket, BaseWorldSegment.State.ACTIVE);
        AssertHint(SkinHint);
        Scenes.FindAll<ShopBuilding>().Single(static shop => shop.IsActiveAndEnabled).EndOnBoarding();
        AssertHint(afterwards);
    }

    /// <summary>
    /// The wait lets the previous change settle. The event is raised by hand after SetState, so
    /// that its listeners look at the new state.
    /// </summary>
    private void Set(int tile, BaseWorldSegment.State state)
    {
        app.Run(0.5);
        BaseWorldSegment.objects.Single(one => one.unlockID == tile).SetState(state, notInitialLoad: false);
        BaseWorldSegment.onWorldChanged.Invoke();
    }

    private void AssertHint(string? expected)
    {
        app.Run(1);
        // SingleOrDefault gives null if neither text is shown and throws if both are, so this also
        // checks that the hints exclude each other.
        Assert.Equal(expected, new[] { SkinHint, FishHint }.SingleOrDefault(app.ScreenText.Contains));
        Assert.Equal(expected == SkinHint, FTUEManager.instance!.pointerObjectWorld!.IsActive);
    }
}
