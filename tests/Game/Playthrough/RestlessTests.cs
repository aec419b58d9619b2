using Driftrow.Playtest.Restless;

namespace Driftrow.Tests.Playthrough;

/// <summary>A few fixed seeds, one for each saved game; "tools/Playtest hunt" plays as many as one likes.</summary>
public sealed class RestlessTests
{
    [Theory]
    [InlineData(4)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void Random_play_leaves_the_game_playable(int seed)
    {
        if (RestlessPlayer.Play(new RestlessRun(seed, Seconds: 300), new Encounters()) is { } fault) Assert.Fail(fault);
    }
}
