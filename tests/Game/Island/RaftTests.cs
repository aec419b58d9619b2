using System.Numerics;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Island;

/// <summary>The smallest world, played by keys.</summary>
public sealed class RaftTests : IDisposable
{
    private readonly MemoryPreferences store = new();
    private readonly List<string> errors = [];
    private HeadlessApp app;

    public RaftTests() => app = Start();

    private static Player Sailor => Player.instance!;

    private static Vector3 Place => Sailor.Transform.Position;

    public void Dispose()
    {
        app.Dispose();
        Assert.Empty(errors);
    }

    private HeadlessApp Start()
    {
        var started = new HeadlessApp(borders: new HostBorders { Preferences = store });
        started.Host.Log.Logged += (text, _, type) =>
        {
            if (type is LogType.Error or LogType.Exception) errors.Add(text);
        };
        SceneCatalog.Register();
        Scenes.Load(SmallRaft.Path);
        started.Step(3);
        return started;
    }

    private void Restart()
    {
        app.Dispose();
        app = Start();
    }

    private static BaseWorldSegment Tile(string id) => BaseWorldSegment.objects.Single(tile => tile.id == id);

    private void Walk(Key key, double seconds)
    {
        app.Hold(key);
        app.Run(seconds);
        app.LetGo(key);
        app.Step();
    }

    [Fact]
    public void Chop_wood_carry_it_buy_a_tile_restart_and_all_is_still_there()
    {
        Walk(Key.Right, 0.65);
        app.Run(14);
        Assert.Equal(10, Sailor.inventory!.GetResource(ResourceManager.Type.WOOD));

        Currencies.money.Set(200);
        Walk(Key.Up, 1);
        app.Run(3);
        var bought = BaseWorldSegment.objects.Find(tile => tile is { isOwned: true, startActive: false });
        Assert.NotNull(bought);
        var (place, money) = (Place, Currencies.money.amount);

        Restart();
        Assert.Equal(10, Sailor.inventory!.GetResource(ResourceManager.Type.WOOD));
        Assert.Equal(money, Currencies.money.amount);
        Assert.True(Tile(bought.id).isOwned);
        Assert.Equal(place, Place);
    }
}
