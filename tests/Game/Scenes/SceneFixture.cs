using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests;

/// <summary>A game scene with no saved data, after a successful launch. The SDK's services are fakes that the test controls.</summary>
public abstract class SceneFixture : IDisposable
{
    private readonly string scene;

    /// <param name="scene">Its path.</param>
    /// <param name="prepare">Runs before the scene is loaded for the first time.</param>
    protected SceneFixture(string scene, Action? prepare = null)
    {
        this.scene = scene;
        Begin(prepare);
    }

    public static Player Sailor => Player.instance!;

    public HeadlessApp App { get; private set; } = new(platform: new HostPlatform { Preferences = new MemoryPreferences() });

    /// <summary>Starts the app again with what it stored.</summary>
    /// <param name="hoursAway">Time between the two runs.</param>
    /// <param name="prepare">Runs in the new app before its scene is loaded.</param>
    public void Restart(double hoursAway = 0, Action? prepare = null)
    {
        App = App.Restart(TimeSpan.FromHours(hoursAway));
        Begin(prepare);
    }

    public void Dispose() => App.Dispose();

    private void Begin(Action? prepare)
    {
        FakeSdk.BeginLaunched();
        prepare?.Invoke();
        SceneCatalog.Register();
        Scenes.Register(SmallRaft.Path, SmallRaft.Build);
        Scenes.Register(BusyRaft.Path, BusyRaft.Build);
        Scenes.Load(scene);
        App.Step(3);
    }
}
