/*
 * Checks timed boosts: how far they can be extended, how the rest is displayed, which clock they
 * run on and what survives a restart. The constructor builds one manager with three boosts, and
 * the tests reach it through its static instance. After a restart that object is built again
 * before the stored time is checked.
 */
using Driftrow.Engine;

namespace Driftrow.Tests.Island;

public sealed class BoostTests : RaftFixture
{
    public BoostTests() => Place();

    private static TimedUpgradeManager Boosts => TimedUpgradeManager.instance!;

    private static void Place() =>
        new Template(
            "Boosts",
            static () =>
            {
                var boosts = new SceneObject("Boosts");
                boosts.Add<TimedUpgradeManager>(m =>
                    m.upgrades = [new() { id = "harvest_ALL" }, new() { id = "income" }, new() { id = "speed" }]
                );
                return boosts;
            }
        ).Build();

    [Fact]
    public void Boosts_are_extended_up_to_their_limit_but_may_start_beyond_it()
    {
        var left = new List<double>();
        for (var i = 0; i < 6; i++)
            left.Add(Boosts.Add("harvest_FISH", 60, false)!.GetSecondsLeft());
        // Each call adds 60 seconds up to 300, so the sixth changes nothing, while a first call of
        // 900 is not cut.
        Assert.Equal([60, 120, 180, 240, 300, 300], left);
        Assert.Equal(900, Boosts.Add("income", 900, false)!.remainingTime);
        // The 25 further entries are appended behind the three given ones, hence index 3 for
        // harvest_WOOD.
        Assert.Equal((3, 25 + 3), (Boosts.upgrades.FindIndex(static b => b.id == "harvest_WOOD"), Boosts.upgrades.Count));
        Assert.Null(Boosts.Add("unknown", 60, false));
    }

    /// <summary>
    /// Minutes wrap at the hour, so 65 minutes read 5:00, and fractions of a second are cut off.
    /// </summary>
    [Theory]
    [InlineData(65 * 60, "5:00")]
    [InlineData(59.9, "0:59")]
    public void The_rest_is_shown_in_minutes_and_seconds(double seconds, string text) =>
        Assert.Equal(text, new TimedUpgrade { remainingTime = seconds }.GetTimeLeftString());

    [Fact]
    public void A_boost_runs_on_the_game_clock_and_waits_for_minigames()
    {
        var ended = 0;
        Boosts.Add("income", 3, false)!.onExpire.Add(() => ended++);
        GameManager.isMinigameActive = true;
        App.Run(10);
        Assert.Equal(3, TimedUpgradeManager.Get("income")!.remainingTime);
        GameManager.isMinigameActive = false;
        // A scale of zero stops the countdown too.
        Clock.Scale = 0;
        App.Run(10);
        Assert.Equal(0, ended);
        Clock.Scale = 1;
        App.Run(4);
        Assert.Equal((1, false), (ended, TimedUpgradeManager.Get("income")!.isActive));
    }

    [Fact]
    public void Speed_counts_once_also_after_a_restart_with_the_hours_away_left_out()
    {
        Boosts.Add("speed", 60, false);
        Assert.Equal(1.5f, Sailor.speedBoost);
        App.Run(5);
        Restart();
        Place();
        App.Step(3);
        Assert.Equal(1.5f, Sailor.speedBoost);
        // Of 60 seconds about 5 were played before the restart, which leaves roughly 55.
        Assert.InRange(TimedUpgradeManager.Get("speed")!.remainingTime, 54, 57);
        App.Run(60);
        Assert.Equal(1, Sailor.speedBoost);
    }
}
