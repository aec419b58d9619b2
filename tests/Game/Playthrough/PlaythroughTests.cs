using System.Globalization;
using Driftrow.Engine.Headless;
using Driftrow.Playtest.Scripted;
using Xunit.Abstractions;

namespace Driftrow.Tests.Playthrough;

/// <summary>
/// The real game from an empty store, played through its screen and its keys. With DRIFTROW_PLAY_HOURS=8 the player stays
/// until everything is unlocked; the output tells when each milestone came, to be compared with what tools/Balance reckons.
/// </summary>
public sealed class PlaythroughTests(ITestOutputHelper output)
{
    private const double Hour = 3600;
    private const double DullHalfHour = 1800;

    [Fact]
    public void A_newcomer_gets_on()
    {
        var longRun = Environment.GetEnvironmentVariable("DRIFTROW_PLAY_HOURS");
        var hours = longRun == null ? 0.5 : double.Parse(longRun, CultureInfo.InvariantCulture);
        using var app = new HeadlessApp().StartGame();
        var player = new ScriptedPlayer(app, output.WriteLine);
        player.Play(hours * Hour);

        Assert.False(
            FTUEManager.isOnboarding,
            $"The tutorial has not ended, but waits at {Quests.Pupil.Step}. The screen reads:\n{app.ScreenText}\n{player.Log}"
        );
        Assert.InRange(player.Log.LongestPurchaseGap, 0, DullHalfHour);
        string[] expected =
            hours < 8
                ? ["wood", "fish", "watermelon", "plastic", "Price wood", "Helper wood", "Recipe fish", "Lost Mail: Completed"]
                :
                [
                    .. Enum.GetNames<ResourceManager.Type>()
                        .Where(static name => name != "COIN")
                        .Select(static name => name.ToLowerInvariant()),
                ];
        Assert.All(expected, resource => Assert.True(player.Log.HasMilestone(resource), $"no {resource} yet\n{player.Log}"));
    }
}
