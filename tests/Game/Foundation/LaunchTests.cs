/*
 * Plays the launch of the game: a loading bar runs while remote values are fetched, and the game
 * scene loads when they arrive or when the wait is over. Start builds an app with a "launch" and a
 * "game" scene and can be called again after Dispose to imitate another launch on the same device,
 * because the preferences live on in the store. The game scene only counts its loads. FakeSdk
 * answers when a test tells it to, so each test decides when values arrive or fail. The last test
 * leaves the launch aside and follows repeated fetches.
 */
using System.Threading.Tasks;
using Code.ZPSDKControllers;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;

namespace Driftrow.Tests.Foundation;

[ExpectsError("from remote config", "Failed to parse", "broken", "Failed to load Remote Configs in time")]
public sealed class LaunchTests : IDisposable
{
    private readonly MemoryPreferences store = new();
    /// <summary>
    /// Errors add up over several launches within a test, whereas loads begins at 0 with each
    /// Start.
    /// </summary>
    private readonly List<string> errors = [];
    private HeadlessApp app = null!;
    private int loads;
    private ProgressBar bar = null!;

    public LaunchTests() => Start();

    public void Dispose() => app.Dispose();

    [Fact]
    public void Values_that_arrive_fill_the_bar_and_start_the_game()
    {
        app.Run(2);
        // Without an answer the bar follows the wait of 6.5 seconds: 2 / 6.5 is about 0.31.
        Assert.Equal(0.31f, bar.Value, 0.02f);
        FakeSdk.RemoteValues.Arrive(("playerInventorySize", "12"));
        app.Run(0.5);
        // Once the values are there, the rest of the bar fills in about a second. Half a second
        // later it stands near 0.31 + 0.69 / 2 = 0.65, where the slow pace would give only 0.38.
        Assert.InRange(bar.Value, 0.6f, 0.7f);
        Assert.Equal(0, loads);
        app.Run(0.6);

        Assert.Equal(1, loads);
        Assert.Equal(12, RemoteParameters.playerInventorySize);
        Assert.Equal(1, Preferences.GetInt("_game_sessionCount"));
        Assert.Equal(["First_Load"], FakeSdk.Analytics.Events.Select(e => e.Name));
        Assert.DoesNotContain(errors, e => e.Contains("in time", StringComparison.Ordinal));

        // The second launch finds the session count of the first in the shared store, so
        // First_Load isn't sent again. The old app has to be disposed before Start replaces the
        // field.
        app.Dispose();
        Start();
        app.Step();
        FakeSdk.RemoteValues.Arrive();
        app.Run(2);
        Assert.Equal(1, loads);
        Assert.Empty(FakeSdk.Analytics.Events);
    }

    [Fact]
    public void Without_an_answer_the_game_starts_after_six_and_a_half_seconds()
    {
        app.Run(6.4);
        Assert.Equal(0, loads);
        app.Run(0.3);
        Assert.Equal(1, loads);
        Assert.Equal(1, errors.Count(e => e == "Failed to load Remote Configs in time. Starting game with default values"));
        // A launch that ran out of time isn't counted as a session.
        Assert.Equal(0, Preferences.GetInt("_game_sessionCount"));

        // What comes later still reaches the switches.
        FakeSdk.RemoteValues.Arrive(("use_minigames", " FALSE "), ("Loot_animal_spawn_interval", "7.5"));
        app.Run(2);
        Assert.Equal(1, loads);
        // " FALSE " is read in spite of its spaces and capitals. "7.5" isn't taken over, and the
        // wait time reads 25.
        Assert.Equal((false, 25), (RemoteParameters.useMinigames, RemoteParameters.lootAnimalWaitTime));
    }

    [Fact]
    public void Who_allows_no_wait_starts_at_once()
    {
        // The constructor has already begun a launch with the usual wait, so that app is disposed
        // first.
        app.Dispose();
        Start(wait: 0);
        app.Step();
        Assert.Equal((1, 1f), (loads, bar.Value));
    }

    [Fact]
    public async Task A_failed_fetch_is_tried_again_until_one_succeeds()
    {
        app.Step();
        var service = FakeSdk.RemoteValues;
        // This answers the fetch begun by the launch, so Initialize below starts a second one.
        // When that fails, isReady turns false but the values of the first fetch can still be
        // read.
        service.Arrive(("key", "value"));
        var second = SDKManager.RemoteConfig.Initialize();
        service.Fail();
        Assert.False(await second || SDKManager.RemoteConfig.isReady);
        Assert.Equal("value", SDKManager.RemoteConfig.GetParameter("key", ""));
        // The next try comes 10 seconds after the failure: not yet at 9.9, but at 10.1.
        app.Run(9.9);
        Assert.Equal(2, service.Fetches);
        app.Run(0.2);
        Assert.Equal(3, service.Fetches);
        var heard = 0;
        // A listener that throws must not keep the next one from being called.
        SDKManager.RemoteConfig.onRemoteConfigFetched.Add(() => throw new InvalidOperationException("broken"));
        SDKManager.RemoteConfig.onRemoteConfigFetched.Add(() => heard++);
        // The third fetch is still under way, so this call waits for it instead of starting a
        // fourth.
        var joined = SDKManager.RemoteConfig.Initialize();
        service.Arrive(("other", "1"));
        Assert.True(await joined && SDKManager.RemoteConfig.isReady);
        Assert.Equal((1, 3), (heard, service.Fetches));
        // "1" can be read as true and as the number 1. "value" is no number, so the given 1.5
        // comes back.
        Assert.Equal(
            (true, 1, 1.5f),
            (
                SDKManager.RemoteConfig.GetParameter("other", true),
                SDKManager.RemoteConfig.GetParameter("other", 7),
                SDKManager.RemoteConfig.GetParameter("key", 1.5f)
            )
        );
    }

    private void Start(float? wait = null)
    {
        loads = 0;
        app = new HeadlessApp(platform: new HostPlatform { Preferences = store });
        FakeSdk.Begin();
        // Listening begins before the launch scene is loaded, so errors from its very first frame
        // are caught too.
        app.Host.Log.Logged += (text, _, type) =>
        {
            if (type == LogType.Error)
                errors.Add(text);
        };
        Scenes.Register("game", () => loads++);
        Scenes.Register(
            "launch",
            () =>
            {
                new SceneObject("Switches").Add<RemoteParameters>();
                bar = new SceneObject("Bar").Add<ProgressBar>();
                new SceneObject("Launch").Add<AppLaunchController>(c =>
                {
                    c.loadingBar = bar;
                    c.gameScene.scenePath = "game";
                    // Without a wait of its own, a test runs with the one the controller brings
                    // along.
                    c.maximumLoadingTime = wait ?? c.maximumLoadingTime;
                });
            }
        );
        Scenes.Load("launch");
        app.Step();
    }
}
