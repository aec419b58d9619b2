using System.Numerics;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Island;

/// <summary>The raft with a hut of each kind, and a player who can be put anywhere. No error may be logged on it.</summary>
public sealed class Busy : IDisposable
{
    private readonly List<string> errors = [];

    public Busy() => Begin();

    public HeadlessApp App { get; private set; } = new(borders: new HostBorders { Preferences = new MemoryPreferences() });

    public static Player Sailor => Player.instance!;

    public static Inventory Carried => Sailor.inventory!;

    public static T Hut<T>() where T : Hut => Scenes.FindFirst<T>()!;

    /// <summary>Puts the player before the door of a hut, or away from all huts.</summary>
    public void Visit(Hut? hut)
    {
        Sailor.Teleport(hut == null ? new Vector3(8, 0, -6) : hut.Transform.Position + new Vector3(0, 0, -1.3f));
        App.Step(3);
    }

    /// <param name="hoursAway">Time between the two runs.</param>
    /// <param name="prepare">Runs in the new app before its scene is loaded.</param>
    public void Restart(double hoursAway = 0, Action? prepare = null)
    {
        App = App.Restart(TimeSpan.FromHours(hoursAway));
        prepare?.Invoke();
        Begin();
    }

    public void Dispose()
    {
        App.Dispose();
        Assert.Empty(errors);
    }

    private void Begin()
    {
        App.Host.Log.Logged += (text, _, type) =>
        {
            if (type is LogType.Error or LogType.Exception) errors.Add(text);
        };
        FakeSdk.BeginLaunched();
        // Who has rated the game is not asked to.
        Preferences.SetInt("RatedApp", 1);
        SceneCatalog.Register();
        Scenes.Load(BusyRaft.Path);
        App.Step(3);
    }
}
