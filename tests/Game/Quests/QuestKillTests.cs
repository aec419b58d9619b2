/*
 * Plays the picnic quest while copying the store at each change that matters, then starts the game
 * from the copies and checks goods and money. StartAtThePicnic prepares the store and the raft,
 * OpenTheReward leads to the reward screen, and both the hand-in and the reward pass through Play,
 * which fills kills. CheckTwoStarts then starts the game twice in a row from one copy.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Playtest;
using static ResourceManager.Type;

namespace Driftrow.Tests.Quests;

/// <summary>A kill leaves the store as it was at the end of some frame. The game is started from each such state.</summary>
public sealed class QuestKillTests
{
    private const int PicnicTile = 15;
    private const int Wanted = 12;
    private const int Carried = 15;
    private const double Prize = 7000;

    private readonly MemoryPreferences store = new();
    private readonly List<SavedGame> kills = [];
    /// <summary>
    /// Empty at first, so the first frame played gives a copy: the state before the hand-in.
    /// </summary>
    private string lastState = "";

    private static Quest Picnic => Scenes.FindAll<Quest>().Single(static quest => quest.id == "picnic");

    private static Inventory Bag => Player.instance!.inventory!;

    [Fact]
    public void After_a_kill_at_any_moment_no_goods_are_lost_and_the_reward_is_paid_once()
    {
        using (var app = StartAtThePicnic())
        {
            OpenTheReward(app);
            app.ClickOn("Collect");
            Play(app, seconds: 1);
            Assert.Equal(Prize, Currencies.money.amount);
        }

        // Before the hand-in, in the flight, after it, with the reward on the screen, and with the reward taken.
        Assert.Equal(5, kills.Count);
        foreach (var kill in kills)
        {
            CheckTwoStarts(
                kill,
                static () =>
                {
                    // Goods are either in the bag or handed in: 15 + 0 before, 3 + 12 after.
                    Assert.Equal(Carried, Bag.GetResource(WATERMELON) + Picnic.progress);
                    Assert.Equal(Picnic.completedAndCollected ? Prize : 0, Currencies.money.amount);
                }
            );
        }
    }

    [Fact]
    public void A_reward_that_is_open_during_a_prestige_is_paid_on_the_new_raft()
    {
        using (var app = StartAtThePicnic())
        {
            OpenTheReward(app);
            PrestigeManager.addPrestige();
            Play(app, seconds: 0.1);
        }

        // Collect was not pressed here, yet the prize of 7000 must be there along with the first
        // prestige.
        CheckTwoStarts(kills[^1], static () => Assert.Equal((1, Prize), (PrestigeManager.prestigeAmount, Currencies.money.amount)));
    }

    private static void CheckTwoStarts(SavedGame kill, Action check)
    {
        using var first = kill.Open().StartGame(AppOptions.Unattended);
        first.Step(5);
        check();
        // The second start runs on what the first one left, so a reward paid again on loading
        // would show as 14000.
        using var second = first.Restart().StartGame(AppOptions.Unattended);
        second.Step(5);
        check();
    }

    private HeadlessApp StartAtThePicnic()
    {
        // Written before the start, for the game to load the quest as already active.
        store.Values["_game_sessionCount"] = 2;
        store.Values["quest.picnic"] = """{"progress":0,"active":true}""";
        var app = new HeadlessApp(platform: new HostPlatform { Preferences = store }).StartGame(AppOptions.Unattended);
        var tile = BaseWorldSegment.objects.Single(static tile => tile.unlockID == PicnicTile);
        tile.SetState(BaseWorldSegment.State.ACTIVE, notInitialLoad: false);
        // Saved, so that the copies hold the tile as owned.
        tile.Save();
        Bag.AddResource(WATERMELON, Carried);
        app.Step(3);
        return app;
    }

    private void OpenTheReward(HeadlessApp app)
    {
        var visitor = Picnic.Get<QuestCharacter>()!;
        Play(app, seconds: 0.1);
        visitor.OnInteract();
        // Two seconds let the goods fly over; the second talk opens the reward once all 12 are
        // there.
        Play(app, seconds: 2);
        Assert.Equal(Wanted, Picnic.progress);
        visitor.OnInteract();
        Play(app, seconds: 1);
    }

    /// <summary>Keeps a copy of the store after each frame that changed the goods, the quest or the money.</summary>
    private void Play(HeadlessApp app, double seconds)
    {
        for (var frame = 0; frame < seconds * app.Host.Clock.TargetRate; frame++)
        {
            app.Step();
            // Sorted, since the order of the stored values must not count as a change; other keys
            // are left out, which keeps their writes from adding copies.
            var state = string.Concat(
                store
                    .Values.Where(static value =>
                        value.Key is "money" or "inventory.player" || value.Key.StartsWith("quest", StringComparison.Ordinal)
                    )
                    .Select(static value => $"{value}")
                    .Order(StringComparer.Ordinal)
            );
            if (state != lastState)
                kills.Add(SavedGame.FromPreferences(store, app.Time.Now));
            lastState = state;
        }
    }
}
