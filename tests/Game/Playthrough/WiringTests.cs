/*
 * Starts the game headless, lets some frames pass and fails with a list of the required references
 * that WiringCheck finds unset, once for the launch scene and once for each of three raft numbers.
 */
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Playtest;

namespace Driftrow.Tests.Playthrough;

public sealed class WiringTests
{
    [Fact]
    public void The_launch_scene_sets_every_required_reference()
    {
        using var app = new HeadlessApp();
        AppStart.Run(new AppOptions());
        app.Step(5);
        AssertWired();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    public void The_game_sets_every_required_reference_on_each_raft(int prestige)
    {
        // Prepare stores the number of the raft for the game to read as it starts.
        using var app = new HeadlessApp().StartGame(AppOptions.Unattended with { Prepare = _ => Preferences.SetInt("Prestige", prestige) });
        // Tiles are filled when they are first owned.
        foreach (var tile in BaseWorldSegment.objects.Where(static tile => !tile.isOwned).ToList())
            tile.SetState(BaseWorldSegment.State.ACTIVE, false);
        app.Step(3);
        AssertWired();
    }

    private static void AssertWired()
    {
        // Matches only when at least one reference is unset.
        if (WiringCheck.Run() is [_, ..] unset)
            Assert.Fail(string.Join('\n', unset));
    }
}
