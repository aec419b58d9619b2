using Driftrow.Content.Scenes;
using Driftrow.Engine.Input;

namespace Driftrow.Tests;

/// <summary>The smallest world, played by keys.</summary>
public abstract class RaftFixture() : SceneFixture(SmallRaft.Path)
{
    protected static int Wood => Sailor.inventory!.GetResource(ResourceManager.Type.WOOD);

    /// <summary>Tiles count from the left and from the near row; the middle row is owned.</summary>
    protected static BaseWorldSegment Tile(int column, int row) =>
        BaseWorldSegment.objects.Single(tile => tile.id == $"small{column}{row}");

    protected void Walk(Key key, double seconds)
    {
        App.KeyDown(key);
        App.Run(seconds);
        App.KeyUp(key);
        App.Step();
    }
}
