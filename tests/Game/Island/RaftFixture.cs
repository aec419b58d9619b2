/*
 * Runs the game without a window on the small raft and gives tests short ways to walk, count wood
 * and find tiles. The preferences store and the error list belong to the fixture and not to the
 * app, so Restart begins a new game from what the old one saved, and errors of all starts are
 * checked together in Dispose.
 */
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Island;

/// <summary>The smallest world, played by keys. No error may be logged.</summary>
public abstract class RaftFixture : IDisposable
{
    private readonly MemoryPreferences store = new();
    private readonly List<string> errors = [];

    protected RaftFixture() => App = Start();

    protected static Player Sailor => Player.instance!;

    protected static int Wood => Sailor.inventory!.GetResource(ResourceManager.Type.WOOD);

    protected HeadlessApp App { get; private set; }

    public void Dispose()
    {
        // Disposing first lets errors logged during shutdown count too.
        App.Dispose();
        Assert.Empty(errors);
    }

    protected void Restart()
    {
        App.Dispose();
        App = Start();
    }

    /// <summary>Tiles count from the left and from the near row; the middle row is owned.</summary>
    protected static BaseWorldSegment Tile(int column, int row) => BaseWorldSegment.objects.Single(tile => tile.id == $"small{column}{row}");

    protected void Walk(Key key, double seconds)
    {
        App.Hold(key);
        App.Run(seconds);
        App.LetGo(key);
        // One more step lets the player notice the released key before the test goes on.
        App.Step();
    }

    private HeadlessApp Start()
    {
        var started = new HeadlessApp(borders: new HostBorders { Preferences = store });
        // Listens before the scene loads, so errors while loading are caught.
        started.Host.Log.Logged += (text, _, type) =>
        {
            if (type is LogType.Error or LogType.Exception) errors.Add(text);
        };
        FakeSdk.BeginLaunched();
        SceneCatalog.Register();
        Scenes.Load(SmallRaft.Path);
        started.Step(3);
        return started;
    }
}
