/*
 * Simulates a small cube on a kinematic tray and checks carrying, tossing, contact events and loss
 * of support. The tray's top is at y = 0 and the cube is 0.2 high, so at rest its middle is at
 * 0.1. Each test first runs four seconds to let the cube drop and settle, then disturbs it.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;

namespace Driftrow.Tests.Physics;

public sealed class RigidBodyTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly RigidBody tray;
    private readonly RigidBody cube;

    public RigidBodyTests()
    {
        tray = Box(new Vector3(0, -0.1f, 0), new Vector3(2, 0.2f, 2));
        tray.IsKinematic = true;
        cube = Box(new Vector3(0, 0.5f, 0), new Vector3(0.2f));
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_kinematic_tray_carries_a_resting_body_and_drops_it_when_tilted()
    {
        app.Run(4);
        Assert.Equal(0.1f, cube.Transform.Position.Y, 0.02f);

        // Thirty moves of 0.01 lift the tray by 0.3, and the cube from 0.1 to 0.4.
        Repeat(30, () => tray.Transform.Position += new Vector3(0, 0.01f, 0));
        Assert.Equal(0.4f, cube.Transform.Position.Y, 0.03f);

        // The turns add up to -60 about z, which lowers the side towards positive x, where the
        // cube must slide off.
        Repeat(30, () => tray.Transform.Rotation *= Angles.ToRotation(0, 0, -2));
        app.Run(1);
        Assert.True(cube.Transform.Position is { X: > 0.5f, Y: < -1 }, $"{cube.Transform.Position}");
    }

    [Fact]
    public void A_toss_turns_a_body_over_and_interrupts_its_contact()
    {
        // Added before the cube lands, so that the log catches the first contact.
        var log = cube.Object.Add<ContactSteps>();
        app.Run(4);
        cube.Push(new Vector3(0, 4, 0));
        cube.AngularVelocity = new Vector3(0, 0, 4);
        app.Run(0.7);
        // 0.7 s at 4 radians per second is 2.8 radians, about 160 degrees. The log shows no second
        // "enter", so the cube is still in the air.
        Assert.True(cube.Transform.Up.Y < -0.7f, $"{cube.Transform.Up}");
        Assert.Equal(["enter", "stay", "leave"], log.Steps);
    }

    [Fact]
    public void A_body_falls_when_its_support_is_switched_off_and_goes_on_where_it_is_placed()
    {
        app.Run(4);
        tray.Get<HullCollider>()!.Enabled = false;
        app.Run(1);
        Assert.True(cube.Transform.Position.Y < -3);

        tray.Get<HullCollider>()!.Enabled = true;
        cube.Transform.Position = new Vector3(0.5f, 0.3f, 0);
        // The cube has been falling for a second; without this the test would set that speed
        // itself.
        cube.Velocity = Vector3.Zero;
        app.Run(1);
        Assert.True(Vector3.Distance(new Vector3(0.5f, 0.1f, 0), cube.Transform.Position) < 0.05f);
    }

    private static RigidBody Box(Vector3 position, Vector3 size)
    {
        var box = new SceneObject("Box") { Transform = { Position = position } };
        box.Add<HullCollider>(hull => hull.Points = HullCollider.Box(Vector3.Zero, size));
        return box.Add<RigidBody>();
    }

    private void Repeat(int frames, Action move)
    {
        for (var frame = 0; frame < frames; frame++)
        {
            // The move comes before the step, so the simulation meets the motion in small
            // portions.
            move();
            app.Step();
        }
    }

    private sealed class ContactSteps : Component
    {
        public List<string> Steps { get; } = [];

        protected override void OnContactEnter(Contact contact) => Steps.Add("enter");

        protected override void OnContactStay(Contact contact)
        {
            // Repeated stays are folded into one entry, so the log doesn't depend on the number of
            // frames. An "enter" must have come before, as the index fails on an empty list.
            if (Steps[^1] != "stay")
                Steps.Add("stay");
        }

        protected override void OnContactLeave(Contact contact) => Steps.Add("leave");
    }
}
