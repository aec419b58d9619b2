/*
 * Checks that a trigger zone acts only for a sailor who stays in it long enough. Zone makes the
 * trigger, Stand moves the sailor in or out and lets time pass, and the callbacks write to the
 * list heard, whose order is then compared.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Physics;

namespace Driftrow.Tests.Island;

public sealed class ZoneTests : IDisposable
{
    private readonly Busy raft = new();
    private readonly List<string> heard = [];

    public void Dispose() => raft.Dispose();

    /// <summary>
    /// The box is 1 wide around x = 8, so it reaches from 7.5 to 8.5. Stand uses the same depth of
    /// -8, which makes x = 8 inside and x = 0 outside.
    /// </summary>
    private static TriggerCustomAction Zone()
    {
        var zone = new SceneObject("zone") { Layer = Layers.Of("Zone"), Transform = { LocalPosition = new Vector3(8, 0, -8) } };
        zone.Add<BoxCollider>(c =>
        {
            c.IsTrigger = true;
            c.Size = new Vector3(1, 2, 1);
        });
        return zone.Add<TriggerCustomAction>();
    }

    private void Stand(float x, double seconds)
    {
        Busy.Sailor.Teleport(new Vector3(x, 0, -8));
        raft.App.Run(seconds);
    }

    [Fact]
    public void An_action_runs_once_for_each_visit_that_lasts_long_enough()
    {
        var zone = Zone();
        zone.actionEnter.Add(() => heard.Add("in"));
        zone.actionExit.Add(() => heard.Add("out"));
        raft.App.Step();
        Stand(8, 0.2);
        Stand(0, 0.2);
        // A visit of 0.2 seconds is too short for the enter action, yet leaving is still reported.
        Assert.Equal(["out"], heard);
        Stand(8, 2);
        Stand(0, 0.2);
        Stand(8, 0.6);
        // Two seconds inside bring one "in", not several, and 0.6 seconds are already enough for
        // the next.
        Assert.Equal(["out", "in", "out", "in"], heard);
    }

    [Fact]
    public void Helpers_neither_wait_nor_disturb_who_waits()
    {
        Zone().actionEnter.Add(() => heard.Add("in"));
        var helper = Walker.Make("helper", new Vector3(20, 0, 0));
        raft.App.Step(2);
        helper.Transform.Position = new Vector3(8, 0, -8);
        raft.App.Run(1);
        Assert.Empty(heard);
        // The sailor waits 0.3 and then 0.2 seconds. If the helper's leaving restarted the wait,
        // only 0.2 would count, which the other test shows to be too short.
        Stand(8, 0.3);
        helper.Transform.Position = new Vector3(20, 0, 0);
        raft.App.Run(0.2);
        Assert.Equal(["in"], heard);
    }
}
