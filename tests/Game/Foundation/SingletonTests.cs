/*
 * Checks how a lone instance is found, made or refused, for components in a scene and for settings
 * read from a registered resource. xUnit builds a new test object per test, so the app and the
 * error list start afresh, and Dispose ends the app. The constructor collects messages logged as
 * errors, which the tests compare with what they provoked.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Resources;

namespace Driftrow.Tests.Foundation;

public sealed class SingletonTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly List<string> errors = [];

    public SingletonTests() =>
        app.Host.Log.Logged += (text, _, type) =>
        {
            if (type == LogType.Error)
                errors.Add(text);
        };

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_manager_is_made_once_and_survives_its_scene()
    {
        var made = SampleManager.instance;
        Scenes.Register("next", static () => { });
        Scenes.Load("next");
        app.Step(3);

        Assert.Same(made, SampleManager.instance);
        Assert.Equal(nameof(SampleManager), made.Object.Name);
    }

    [Fact]
    public void The_scenes_own_manager_is_taken_when_it_is_active()
    {
        var asleep = new SceneObject("asleep");
        asleep.SetActive(false);
        asleep.Add<SampleManager>();
        var own = new SceneObject("mine").Add<SampleManager>();

        // The inactive copy added first is passed over and doesn't count as a duplicate; the
        // active one is taken and renamed from "mine" to its class name.
        Assert.Same(own, SampleManager.instance);
        Assert.Equal(nameof(SampleManager), own.Object.Name);
    }

    [Fact]
    [ExpectsError("exists multiple times")]
    public void Several_managers_give_way_to_a_fresh_one()
    {
        SampleManager[] copies = [new SceneObject("a").Add<SampleManager>(), new SceneObject("b").Add<SampleManager>()];
        var fresh = SampleManager.instance;
        app.Step();

        Assert.DoesNotContain(fresh, copies);
        Assert.All(copies, static copy => Assert.False(copy.IsAlive()));
        Assert.Equal(["Class SampleManager exists multiple times in violation of singleton pattern. Destroying all copies"], errors);
    }

    [Fact]
    [ExpectsError("No asset SampleSettings")]
    public void Settings_are_read_from_the_asset_of_their_name()
    {
        Assert.Null(SampleSettings.instance);
        // The failed read logs one error and isn't remembered: once the resource is registered,
        // the next read finds it and later reads return the same object.
        Assert.Single(errors);
        ResourceStore.Register(nameof(SampleSettings), """{ "size": 7 }""");
        Assert.Equal(7, SampleSettings.instance?.size);
        Assert.Same(SampleSettings.instance, SampleSettings.instance);
    }

    public sealed class SampleManager : SafeInstancedManagerComponent<SampleManager>;

    public sealed class SampleSettings : SafeInstancedAsset<SampleSettings>
    {
        public int size;
    }
}
