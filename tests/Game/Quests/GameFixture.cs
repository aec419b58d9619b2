/*
 * Starts the game on preferences held in memory before each test and collects its logged errors,
 * which Dispose then checks. Restart puts the restarted app in App and sends it through the same
 * Begin, so the error list spans both.
 */
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Quests;

/// <summary>The game itself, from an empty store. No error may be logged.</summary>
public abstract class GameFixture : IDisposable
{
    protected List<string> Errors { get; } = [];

    protected GameFixture() => Begin();

    protected static Player Sailor => Player.instance!;

    protected HeadlessApp App { get; private set; } = new(borders: new HostBorders { Preferences = new MemoryPreferences() });

    public void Dispose()
    {
        // Disposed first, so that errors logged during the shutdown count too.
        App.Dispose();
        Assert.Empty(Errors);
    }

    protected void Restart()
    {
        App = App.Restart();
        Begin();
    }

    protected static BaseWorldSegment Tile(int order) => BaseWorldSegment.objects.Single(tile => tile.unlockID == order);

    protected static void Own(int order)
    {
        Tile(order).SetState(BaseWorldSegment.State.ACTIVE, notInitialLoad: false);
        Tile(order).Save();
    }

    private void Begin()
    {
        // Hooked up before the scene loads, or errors of the loading would be missed.
        App.Host.Log.Logged += (text, _, type) =>
        {
            if (type is LogType.Error or LogType.Exception) Errors.Add(text);
        };
        FakeSdk.BeginLaunched();
        SceneCatalog.Register();
        Scenes.Load(GameScene.Path);
        App.Step(3);
    }
}
