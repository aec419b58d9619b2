/*
 * Loads the real game scene for tests and finds its tiles by unlock number; Own also saves the
 * tile, so that it outlasts a Restart.
 */
using Driftrow.Content.Scenes;

namespace Driftrow.Tests;

/// <summary>The game itself.</summary>
public abstract class GameFixture() : SceneFixture(GameScene.Path)
{
    protected static BaseWorldSegment Tile(int order) => BaseWorldSegment.objects.Single(tile => tile.unlockID == order);

    protected static void Own(int order)
    {
        Tile(order).SetState(BaseWorldSegment.State.ACTIVE, notInitialLoad: false);
        Tile(order).Save();
    }
}
