/*
 * Advances the bodies once per physics update, then compares the touching pairs with those of the
 * previous update to choose between enter, stay and leave callbacks. The simulation world is
 * created by the first step that has bodies and disposed of when the last body is removed. An
 * added body joins the simulation only in its next BeforeStep, which builds its simulated
 * counterpart.
 */
namespace Driftrow.Engine.Physics;

/// <summary>Simulates the <see cref="RigidBody"/>s on the main thread. The simulation exists only while there are any.</summary>
internal sealed class RigidBodyWorld : IHostService
{
    /// <summary>Small bodies need shorter steps than the game's to rest on each other.</summary>
    private const int StepsPerFrame = 4;

    private readonly List<RigidBody> bodies = [];
    private List<(RigidBody Own, RigidBody Other)> touching = [];
    private Jitter2.World? world;

    public void Add(RigidBody body) => bodies.Add(body);

    public void Remove(RigidBody body)
    {
        // This must come before the world is disposed of, as it takes the simulated body out of
        // that world.
        body.RemoveFromSimulation();
        bodies.Remove(body);
        if (bodies.Count > 0)
            return;

        world?.Dispose();
        world = null;
    }

    public void OnPhysics()
    {
        if (bodies.Count > 0)
            Step(Clock.FixedDelta);
        // After the last body is gone, one more pass finds no touching pairs and so reports the
        // remaining ones as ended.
        if (bodies.Count > 0 || touching.Count > 0)
            ReportContacts();
    }

    private void Step(float seconds)
    {
        world ??= new Jitter2.World { SolveMode = Jitter2.SolveMode.Deterministic };
        // Bodies are synchronised once around all substeps, so kinematic velocities are based on
        // the full time: moving 0.2 in 0.02 seconds gives a velocity of 10, and four substeps of
        // 0.005 cover 0.05 each.
        foreach (var body in bodies)
            body.BeforeStep(world, seconds);
        for (var step = 0; step < StepsPerFrame; step++)
            world.Step(seconds / StepsPerFrame, multiThread: false);
        foreach (var body in bodies)
            body.AfterStep();
    }

    private void ReportContacts()
    {
        var before = touching;
        // The pairs are copied into a new list before any callback runs, so a callback may add or
        // remove bodies without disturbing the loops. Two dynamic bodies yield a pair in each
        // direction, while a kinematic one appears only as the other side.
        touching = [.. from body in bodies from other in body.Touching select (body, other)];
        foreach (var pair in before.Except(touching))
            Report(pair, static (listener, contact) => listener.OnContactLeave(contact));
        foreach (var pair in touching)
        {
            if (before.Contains(pair))
                Report(pair, static (listener, contact) => listener.OnContactStay(contact));
            else
                Report(pair, static (listener, contact) => listener.OnContactEnter(contact));
        }
    }

    private static void Report((RigidBody Own, RigidBody Other) pair, Action<Component, Contact> step)
    {
        // Only the first body's object is notified; the other side is served by the reversed pair,
        // if there is one.
        foreach (var listener in pair.Own.Object.GetAll<Component>())
        {
            if (listener.CanReceiveCallbacks(Clock.Frame))
                Guard.Run(() => step(listener, new Contact(pair.Own, pair.Other)), listener);
        }
    }
}
