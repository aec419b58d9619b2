/*
 * Checks how the launch scene hands over to the game when the remote values come late or are
 * interrupted. Each test registers its own phone settings in ResourceStore before AppStart.Run,
 * lets game time pass, and then looks at SDKManager.RemoteConfig.
 */
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Resources;
using Norvella;

namespace Driftrow.Tests.Content;

public sealed class LaunchSceneTests
{
    [Fact]
    public void The_game_starts_three_seconds_after_the_phone_needed_two_for_its_values()
    {
        using var app = new HeadlessApp();
        ResourceStore.Register("StandIns/phone", """{"remoteValues":{"delaySeconds":2}}""");
        AppStart.Run(AppOptions.Unattended);
        // At 2.9 seconds the launch scene must still stand, at 3.4 the game must be there, so the
        // change falls between the two although the values need only 2.
        app.Run(2.9);
        Assert.Equal(Launch.Path, Scenes.Active.Path);
        Assert.Contains("Setting sail…", app.ScreenText);
        app.Run(0.5);

        Assert.Equal(SceneCatalog.Game, Scenes.Active.Path);
        Assert.True(SDKManager.RemoteConfig.isReady);
    }

    [Fact]
    public void Where_the_SDK_first_waits_for_its_own_settings_the_game_still_gets_its_values()
    {
        using var app = new HeadlessApp();
        ResourceStore.Register("StandIns/phone", """{"remoteValues":{"delaySeconds":1}}""");
        // Edits the existing config as text. Replace leaves a text without a match unchanged, so
        // spelling and spacing must agree exactly with Core/config.
        ResourceStore.Register(
            "Core/config",
            ResourceStore
                .Text("Core/config")!
                .Replace("\"waitForRemoteConfig\": false", "\"waitForRemoteConfig\": true", StringComparison.Ordinal)
                .Replace(
                    "Norvella.WebConfigurator.WebConfiguratorAndFirebaseRemoteConfigHandler",
                    "Norvella.Firebase.FirebaseRemoteConfigHandler",
                    StringComparison.Ordinal
                )
        );
        AppStart.Run(AppOptions.Unattended);
        app.Run(4);
        Assert.Equal(SceneCatalog.Game, Scenes.Active.Path);
        Assert.True(SDKManager.RemoteConfig.isReady);
    }

    [Fact]
    [ExpectsError("in time")]
    public void A_restart_of_the_SDK_during_the_fetch_does_not_cost_the_game_its_values()
    {
        using var app = new HeadlessApp();
        ResourceStore.Register("StandIns/phone", """{"remoteValues":{"delaySeconds":1}}""");
        AppStart.Run(AppOptions.Unattended);
        app.Run(0.5);
        // After half a second the one-second delay is still running, so the restart falls into the
        // fetch. Initialize is called from the callback of Deinitialize.
        Core.Deinitialize(static () => Core.Initialize());
        Assert.True(app.RunUntil(static () => SDKManager.RemoteConfig.isReady));
    }
}
