using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests;

/// <summary>A scene of the game from an empty store, after a launch that went well. No error may be logged.</summary>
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

    public HeadlessApp App { get; private set; } = new(borders: new HostBorders { Preferences = new MemoryPreferences() });

    /// <summary>What was logged; a test that wants errors takes them out.</summary>
    protected List<string> Errors { get; } = [];

    /// <summary>Starts the app again with what it stored.</summary>
    /// <param name="hoursAway">Time between the two runs.</param>
    /// <param name="prepare">Runs in the new app before its scene is loaded.</param>
    public void Restart(double hoursAway = 0, Action? prepare = null)
    {
        App = App.Restart(TimeSpan.FromHours(hoursAway));
        Begin(prepare);
    }

    public void Dispose()
    {
        App.Dispose();
        Assert.Empty(Errors);
    }

    private void Begin(Action? prepare)
    {
        App.NoteErrors(Errors);
        FakeSdk.BeginLaunched();
        prepare?.Invoke();
        SceneCatalog.Register();
        Scenes.Load(scene);
        App.Step(3);
    }
}
