/*
 * Sends three gulls past the player on a straight course, again and again at random intervals.
 * OnFrame waits for the next flock time, picks a heading and a start, and calls Fly for each
 * offset. Fly builds a bird from the shared template, moves it and its wings by the progress of
 * one animation, and destroys it at the end. Body and Wing draw the meshes, which are cached for
 * later birds.
 */
using Driftrow.Content.Models;

namespace Driftrow.Content.World;

/// <summary>Periodically sends a flock of gulls over the raft.</summary>
internal sealed class Gulls : Component
{
    private const float Height = 5.2f;
    private const float Size = 0.36f;
    private const float FlightTime = 9;
    private const float Distance = 46;
    private const float FlapRate = 9;

    /// <summary>The gulls' offsets from the leader.</summary>
    private static readonly Vector3[] flockOffsets = [new(0, 0, 0), new(0.7f, 0.2f, -0.8f), new(-0.7f, -0.1f, -0.9f)];

    /// <summary>The point, relative to the player, at which the camera's line of sight crosses the gulls' height.</summary>
    private static readonly Vector3 lineOfSight = new(0, Height, -3);

    private static readonly Template gull = new(
        "Gull",
        static () =>
        {
            var gull = Shape.CreateObject("Gull", MeshCache.Get("gull", static () => Shape.Of(Body)));
            foreach (var side in new[] { -1, 1 })
            {
                // The side is part of the cache key because the two wings are mirrored meshes. Fly
                // finds the wings by the names given here.
                var wing = Shape.CreateObject(
                    side < 0 ? "Left" : "Right",
                    MeshCache.Get(("gull's wing", side), () => Shape.Of(mesh => Wing(mesh, side))),
                    gull.Transform
                );
                // Puts the wing's origin at the shoulder, so that rotating the wing in Fly swings
                // it about that joint.
                wing.Transform.LocalPosition = new Vector3(side * 0.12f, 0.06f, 0);
            }

            return gull;
        }
    );

    private double nextFlockTime = 12;

    protected override void OnFrame()
    {
        // Without a player the flock time stays as it is, so an overdue flock starts as soon as
        // there is one.
        if (Clock.Time < nextFlockTime || Player.instance is not { } player)
            return;
        nextFlockTime = Clock.Time + Chance.Range(22, 45);
        var heading = Angles.Yaw(Chance.Range(0, 360));
        var sideOffset = Chance.Range(2.4f, 3.6f);
        // Starts half the distance, 23 units, before the crossing point, so the leader passes
        // beside it halfway through the flight, after 4.5 seconds.
        var start = player.Transform.Position + lineOfSight + Vector3.Transform(new Vector3(sideOffset, 0, -Distance / 2), heading);
        foreach (var offset in flockOffsets)
            Fly(start + Vector3.Transform(offset, heading), heading);
    }

    private static void Fly(Vector3 start, Quaternion heading)
    {
        var bird = gull.Build();
        var (left, right) = (bird.Transform.Find("Left")!, bird.Transform.Find("Right")!);
        // A random phase for each bird keeps the flock from bobbing and flapping in step.
        var phase = Chance.Range(0f, 6);
        bird.Transform.LocalRotation = heading;
        bird.Transform.LocalScale = new Vector3(Size);
        SimpleAnimation.AnimateLinear(
            FlightTime,
            progress =>
            {
                // The bird can be destroyed while the animation is still running.
                if (!bird.IsAlive())
                    return;
                var time = (progress * FlightTime) + phase;
                bird.Transform.LocalPosition =
                    start + Vector3.Transform(new Vector3(0, 0.25f * MathF.Sin(time * 1.3f), progress * Distance), heading);
                // The gulls alternate between flapping and gliding.
                var beat = 8 + (28 * MathF.Sin(time * FlapRate) * Math.Clamp((MathF.Sin(time * 0.9f) + 0.4f) * 2, 0, 1));
                // The clamped factor in the beat is 0 while the slow sine is below -0.4, which
                // holds the wings at 8 degrees for a glide, and 1 from 0.1 upwards, where they
                // swing between -20 and 36 degrees. Opposite signs make both wings rise and fall
                // together.
                left.LocalAngles = new Vector3(0, 0, -beat);
                right.LocalAngles = new Vector3(0, 0, beat);
            },
            () => Engine.Scenes.Destroy(bird)
        );
    }

    private static void Body(MeshBuilder mesh)
    {
        mesh.Ball(Vector3.Zero, new Vector3(0.17f, 0.15f, 0.42f), Palette.White, 2);
        mesh.Ball(new Vector3(0, 0.08f, 0.42f), 0.14f, Palette.White, 2);
        // Turns the cone by 90 degrees so that the beak points forwards instead of up.
        using (mesh.At(new Vector3(0, 0.06f, 0.53f), new Vector3(90, 0, 0)))
            mesh.Frustum(Vector3.Zero, bottomRadius: 0.05f, topRadius: 0, height: 0.16f, Palette.Orange, sides: 5);
        mesh.Cloth(new(-0.08f, 0, -0.36f), new(0.08f, 0, -0.36f), new(0.17f, 0.02f, -0.66f), new(-0.17f, 0.02f, -0.66f), Palette.Cream);
    }

    /// <summary>
    /// Draws the wing outwards from its root at the origin in three joined pieces; the side, -1 or
    /// 1, mirrors x.
    /// </summary>
    private static void Wing(MeshBuilder mesh, int side)
    {
        Vector3 At(float reach, float along) => new(side * reach, 0, along);
        mesh.Cloth(At(0, 0.2f), At(0.55f, 0.26f), At(0.55f, -0.06f), At(0, -0.16f), Palette.White);
        mesh.Cloth(At(0.55f, 0.26f), At(1.05f, 0.04f), At(1, -0.1f), At(0.55f, -0.06f), Palette.StoneLight);
        // The outer corner is given twice, so this piece narrows to a pointed tip.
        mesh.Cloth(At(1.05f, 0.04f), At(1.28f, -0.14f), At(1.28f, -0.14f), At(1, -0.1f), Palette.Ink);
    }
}
