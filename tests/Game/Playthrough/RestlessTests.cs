using Driftrow.Playtest.Restless;

namespace Driftrow.Tests.Playthrough;

/// <summary>A few fixed seeds; "tools/Playtest hunt" plays as many as one likes.</summary>
public sealed class RestlessTests
{
    /// <summary>Together they have each saved game, both builds, each trouble of the backend, other remote values and kills.</summary>
    private static readonly int[] seeds = [3, 4, 5, 6];

    /// <summary>The player itself fails on every error that its run has not provoked.</summary>
    [Fact]
    [ExpectsError("")]
    public void Random_play_meets_all_features_and_leaves_the_game_playable()
    {
        var encounters = new EncounterCounts();
        foreach (var seed in seeds)
        {
            if (RestlessPlayer.Play(new RestlessRun(seed, Seconds: 280), encounters) is { } fault)
                Assert.Fail(fault);
        }

        string[] wanted = ["mini-game finished", "screen Rewards Dashboard", "screen Treasure Found", "ad, rewarded", "tester panel"];
        Assert.True(wanted.All(encounters.Counts.ContainsKey), $"The seeds meet too little; choose others. They met:\n{encounters}");
    }
}
