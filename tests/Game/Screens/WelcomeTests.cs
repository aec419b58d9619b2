/*
 * Opens a barn, puts wood into it and restarts the app three hours later to meet the welcome
 * screen. The remote values arrive either almost at once or only after the game has given up
 * waiting for them. In the late case the map is open meanwhile, and the welcome must wait until it
 * is hidden.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Screens;

public sealed class WelcomeTests
{
    /// <summary>With the remote values that come with the game.</summary>
    /// <param name="remoteDelay">Seconds until the remote values arrive. The game starts without them after 6.5 s.</param>
    [Theory]
    [InlineData(0.1f)]
    [InlineData(12)]
    [ExpectsError("from remote config", "Failed to load Remote Configs in time")]
    public void Who_comes_back_after_hours_meets_a_merchant_but_never_over_another_screen(float remoteDelay)
    {
        var app = new HeadlessApp(platform: new HostPlatform { Preferences = new MemoryPreferences() }).StartGame();
        var barn = BaseWorldSegment.objects.Single(static tile => tile.unlockID == 4);
        barn.SetState(BaseWorldSegment.State.ACTIVE, notInitialLoad: false);
        // Written out here so that the barn is still open after the restart.
        barn.Save();
        app.Run(1);
        barn.GetInChildren<WarehouseBuilding>()!.inventory.AddResource(ResourceManager.Type.WOOD, 40);
        app.Run(1);
        using var later = app.Restart(TimeSpan.FromHours(3))
            .StartGame(AppOptions.Unattended with { Prepare = phone => phone.Settings.remoteValues.delaySeconds = remoteDelay });
        // A delay of 12 s ends within the 20 s below, so the values do arrive while the map covers
        // the game.
        if (remoteDelay > 1)
        {
            UIMapScreen.instance!.Show();
            later.Run(20);
            Assert.DoesNotContain("Welcome back!", later.ScreenText);
            UIMapScreen.instance.Hide();
        }

        later.Run(2);
        Assert.Contains("Welcome back!", later.ScreenText);
        later.ClickOn("Close");
        later.Run(0.5);
        Assert.DoesNotContain("Welcome back!", later.ScreenText);
        // Closing the welcome must leave the game running at normal speed.
        Assert.Equal(1, Clock.Scale);
    }
}
