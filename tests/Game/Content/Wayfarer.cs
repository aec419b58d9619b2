using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Walking;

namespace Driftrow.Tests.Content;

/// <summary>
/// Walks the player with the keys to any place of the raft. An unseen guide goes ahead on the helpers' ways and drops crumbs,
/// which the player picks up.
/// </summary>
internal sealed class Wayfarer(HeadlessApp app)
{
    private const int LongestTrail = 6;
    private const float CrumbDistance = 0.25f;
    private const float Reach = 0.68f;
    private const float Near = 0.06f;

    private readonly WalkAgent guide = new SceneObject("Guide").Add<WalkAgent>();
    private readonly Queue<Vector3> crumbs = [];
    private readonly HashSet<Key> held = [];
    private Vector3 lastCrumb;
    private Vector3 lastPlace;
    private int frames;

    private static Vector3 Place => Player.instance!.Transform.Position;

    /// <returns>Whether the player got there, if need be after some steps back and another try.</returns>
    public bool GoTo(Vector3 goal, float within = 0.35f, int tries = 4)
    {
        for (var i = 0; i < tries; i++)
        {
            crumbs.Clear();
            guide.Warp(Place);
            guide.SetDestination(goal);
            lastCrumb = Place;
            var time = 2 + (Flat(goal - Place).Length() * 0.6);
            var arrived = app.RunUntil(() => Follow(goal, within), time);
            Steer(arrived ? Vector3.Zero : new Vector3(Chance.Range(-1f, 1f), 0, Chance.Range(-1f, 1f)));
            app.Run(arrived ? 0.05 : 0.6);
            if (arrived) return true;
        }

        Steer(Vector3.Zero);
        app.Step();
        return false;
    }

    private bool Follow(Vector3 goal, float within)
    {
        guide.Speed = crumbs.Count < LongestTrail ? 6 : 0.01f;
        if (Vector3.Distance(guide.Transform.Position, lastCrumb) > CrumbDistance) crumbs.Enqueue(lastCrumb = guide.Transform.Position);
        while (crumbs.TryPeek(out var next) && Flat(next - Place).Length() < Reach) crumbs.Dequeue();
        // The last step may lead where helpers don't go.
        var way = Flat((crumbs.TryPeek(out var crumb) ? crumb : guide.IsWalking ? guide.Transform.Position : goal) - Place);
        Steer(IsHeldUp() ? new Vector3(-way.Z, 0, way.X) : way);
        return Flat(goal - Place).Length() < within;
    }

    private static Vector3 Flat(Vector3 way) => way with { Y = 0 };

    /// <summary>Whoever runs against a trunk has to go aside for a moment, as a player would.</summary>
    private bool IsHeldUp()
    {
        if (++frames % 30 == 0) lastPlace = Place;
        return frames % 30 > 15 && Vector3.Distance(Place, lastPlace) < 0.2f;
    }

    private void Steer(Vector3 way)
    {
        Hold(Key.Right, way.X > Near);
        Hold(Key.Left, way.X < -Near);
        Hold(Key.Up, way.Z > Near);
        Hold(Key.Down, way.Z < -Near);
    }

    private void Hold(Key key, bool on)
    {
        if (on && held.Add(key)) app.Hold(key);
        else if (!on && held.Remove(key)) app.LetGo(key);
    }
}
