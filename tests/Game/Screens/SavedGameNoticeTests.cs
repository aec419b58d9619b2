/*
 * Puts a problem into an in-memory preference store and reads from the screen whether the player
 * is told. The first problem is there before the notice is built, the second turns up while the
 * app runs, so the notice has to keep watching the store.
 */
using Driftrow.Content.Interface;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Screens;

public sealed class SavedGameNoticeTests
{
    [Fact]
    public void The_player_is_told_once_of_each_trouble_with_the_saved_game()
    {
        var store = new MemoryPreferences { Problem = PreferenceProblem.RestoredFromCopy };
        using var app = new HeadlessApp(platform: new HostPlatform { Preferences = store });
        SavedGameNotice.Build();
        app.Run(1);
        Assert.Contains("was damaged", app.ScreenText);
        app.ClickOn("All right");
        app.Run(1);
        Assert.DoesNotContain("was damaged", app.ScreenText);

        store.Problem = PreferenceProblem.CannotWrite;
        app.Run(1);
        Assert.Contains("can't be saved", app.ScreenText);
    }
}
