using System.Numerics;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests;

/// <summary>The raft with a hut of each kind, and a player who can be put anywhere and won't be asked to rate the game.</summary>
public sealed class Busy() : SceneFixture(BusyRaft.Path, static () => Preferences.SetInt("RatedApp", 1))
{
    public static Inventory Carried => Sailor.inventory!;

    public static T Hut<T>()
        where T : Hut => Scenes.FindFirst<T>()!;

    /// <summary>Puts the player before the door of a hut, or away from all huts.</summary>
    public void Visit(Hut? hut)
    {
        Sailor.Teleport(hut == null ? new Vector3(8, 0, -6) : hut.Transform.Position + new Vector3(0, 0, -1.3f));
        App.Step(3);
    }
}
