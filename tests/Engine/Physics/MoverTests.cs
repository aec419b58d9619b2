/*
 * Runs a character mover and a tumbling free body in a headless engine and checks where they end
 * up. The constructor lays a floor whose top is at y = 0 and puts the walker on it, and the tests
 * add further boxes. WalkFor stores a velocity in the Walker component, which hands it to the
 * mover frame by frame while the app runs. Place and steering carry over from one call to the
 * next, so the legs of a walk depend on their order.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;

namespace Driftrow.Tests.Physics;

public sealed class MoverTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly Walker walker;

    public MoverTests()
    {
        Box("floor", new Vector3(0, -0.5f, 0), new Vector3(40, 1, 40));
        var made = new SceneObject("walker");
        made.Add<CharacterMover>(m => m.Radius = 0.4f);
        walker = made.Add<Walker>();
    }

    public void Dispose() => app.Dispose();

    private static SceneObject Box(string name, Vector3 middle, Vector3 size, float turn = 0)
    {
        var made = new SceneObject(name) { Transform = { Position = middle, Rotation = Angles.Yaw(turn) } };
        made.Add<BoxCollider>(c => c.Size = size);
        return made;
    }

    /// <summary>
    /// The steering stays set after the return, so a later Step goes on walking with it.
    /// </summary>
    private Vector3 WalkFor(float seconds, Vector3 velocity)
    {
        walker.Steering = velocity;
        app.Run(seconds);
        return walker.Transform.Position;
    }

    [Fact]
    public void It_walks_at_its_speed_and_slides_along_a_wall()
    {
        Assert.Equal(4, WalkFor(1, new Vector3(4, 0, 0)).X, 0.15f);
        Assert.Equal(4, walker.Mover.Velocity.Length(), 0.01f);

        Box("wall", new Vector3(10, 1, 0), new Vector3(1, 2, 30));
        var end = WalkFor(3, new Vector3(4, 0, 2));
        // The near face of the wall is at 10 - 0.5 = 9.5, and the middle of the walker stops one
        // radius before it. The 2 along z is kept, which gives 3 * 2 = 6.
        Assert.Equal(9.5f - 0.4f, end.X, 0.01f);
        Assert.Equal(6, end.Z, 0.15f);
        Assert.Equal(2, walker.Mover.Velocity.Length(), 0.02f);
    }

    [Fact]
    public void Walls_in_a_row_do_not_catch_it_and_a_corner_holds_it()
    {
        // The pieces are 4 long and 4 apart, so they touch without gaps, with seams at z = 0 and z
        // = 4 on the walker's way.
        for (var z = -10; z <= 10; z += 4)
            Box("wall", new Vector3(2, 1, z), new Vector3(0.2f, 2, 4));
        Box("end", new Vector3(0, 1, 8), new Vector3(4, 2, 0.2f));
        Assert.Equal(4, WalkFor(2, new Vector3(2, 0, 2)).Z, 0.1f);
        var corner = WalkFor(5, new Vector3(3, 0, 3));
        // The faces are at x = 1.9 and z = 7.9, each less the radius of 0.4.
        Assert.Equal(new Vector3(1.5f, 0, 7.5f), corner, new Near(0.02f));
        Assert.Equal(0, walker.Mover.Velocity.Length(), 0.01f);
    }

    [Fact]
    public void It_climbs_low_steps_falls_off_edges_and_is_stopped_by_high_ones()
    {
        // The step's top is at 0.3 and the block's at 0.8, since both boxes are centred on the
        // floor's surface.
        Box("step", new Vector3(4, 0, 0), new Vector3(2, 0.6f, 4));
        Box("block", new Vector3(9, 0, 0), new Vector3(2, 1.6f, 4));
        Assert.Equal(0.3f, WalkFor(2, new Vector3(2, 0, 0)).Y, 0.01f);
        Assert.Equal(0, WalkFor(2, new Vector3(2, 0, 0)).Y, 0.01f);
        // The block begins at x = 8, so the walker stops at 8 - 0.4.
        Assert.Equal(7.6f, walker.Transform.Position.X, 0.01f);
        // The floor ends at x = 20, half a unit ahead.
        walker.Transform.Position = new Vector3(19.5f, 0, 0);
        Assert.InRange(WalkFor(2, new Vector3(2, 0, 0)).Y, -30, -5);
        Assert.False(walker.Mover.IsGrounded);
    }

    [Fact]
    public void A_place_set_from_outside_holds_and_ends_a_fall()
    {
        walker.Transform.Position = new Vector3(0, 20, 0);
        WalkFor(1, default);
        Assert.True(walker.Mover.Velocity.Y < -9);
        walker.Transform.Position = new Vector3(5, 3, 5);
        app.Step();
        Assert.Equal(new Vector3(5, 3, 5), walker.Transform.Position, new Near(0.02f));

        walker.Mover.Enabled = false;
        WalkFor(1, new Vector3(4, 0, 0));
        Assert.Equal(new Vector3(5, 3, 5), walker.Transform.Position, new Near(0.02f));
        Assert.Equal(0, walker.Mover.Velocity.Length());
    }

    [Fact]
    public void A_thrown_thing_bounces_off_walls_and_comes_to_rest_flat_until_its_ground_goes()
    {
        Box("wall", new Vector3(3, 2, 0), new Vector3(1, 4, 10));
        var table = Box("table", new Vector3(0, 0.5f, 0), new Vector3(5, 1, 5));
        var thrown = Box("crate", new Vector3(0, 3, 0), new Vector3(0.5f));
        var body = thrown.Add<FreeBody>(b => b.AngularVelocity = new Vector3(3, 1, 2));
        body.Push(new Vector3(3, 2, 0));
        Assert.True(app.RunUntil(() => body.IsResting, 10));
        var place = thrown.Transform.Position;
        // The wall's face is at 2.5 and half the crate is 0.25, so 2.25 is as far as a flat crate
        // can get.
        Assert.InRange(place.X, -2, 2.25f);
        Assert.Equal(1.25f, place.Y, 0.02f);
        Assert.Contains(table.Get<Collider>()!, body.Touching);

        table.SetActive(false);
        // The height is part of the condition because the body may still count as resting just
        // after the table goes.
        Assert.True(app.RunUntil(() => body.IsResting && thrown.Transform.Position.Y < 0.3f, 10));
    }

    private sealed class Walker : Component
    {
        public Vector3 Steering { get; set; }

        public CharacterMover Mover => Get<CharacterMover>()!;

        protected override void OnFrame() => Mover.Walk(Steering);
    }

    private sealed class Near(float tolerance) : IEqualityComparer<Vector3>
    {
        public bool Equals(Vector3 x, Vector3 y) => Vector3.Distance(x, y) <= tolerance;

        /// <summary>
        /// One hash for all values keeps the contract that equal values have equal hashes, which a
        /// tolerance would otherwise break.
        /// </summary>
        public int GetHashCode(Vector3 obj) => 0;
    }
}
