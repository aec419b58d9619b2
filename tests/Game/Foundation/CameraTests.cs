/*
 * Tests how the camera follows a target, how overrides replace that target and how a pan runs
 * between two poses. The constructor sets up a camera with an offset from a target at the origin
 * and a second target 20 units to the side. Tests then move or swap the targets, let time pass and
 * compare positions.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Foundation;

public sealed class CameraTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly SceneObject target = new("Target");
    private readonly SceneObject other = new("Other");
    private readonly CameraFollow camera;

    public CameraTests()
    {
        other.Transform.Position = new Vector3(20, 0, 0);
        camera = new SceneObject("Camera").Add<CameraFollow>(c =>
        {
            c.target = target.Transform;
            c.offset = new Vector3(0, 15, -10);
        });
        app.Step();
    }

    public void Dispose() => app.Dispose();

    [Fact]
    public void It_glides_to_its_target_and_holds_still_with_the_game()
    {
        Assert.Equal(new Vector3(0, 15, -10), camera.Transform.Position);
        target.Transform.Position = new Vector3(6, 0, 0);
        // After three frames the camera must be under way, neither still at 0 nor already at 6.
        app.Step(3);
        var way = camera.Transform.Position.X;
        Assert.InRange(way, 0.3f, 4);
        Clock.Scale = 0;
        app.Run(1);
        Assert.Equal(way, camera.Transform.Position.X);
        Clock.Scale = 1;
        app.Run(2);

        Assert.Equal(6, camera.Transform.Position.X, 0.01);
        // The camera looks from its offset back to the target: -15 divided by the length of (0,
        // -15, 10), about 18.03, is -0.83.
        Assert.Equal(Vector3.Normalize(new Vector3(0, -15, 10)).Y, camera.Transform.Forward.Y, 0.001);
    }

    [Fact]
    public void A_cancel_returns_to_what_the_last_override_found()
    {
        // Without an override, cancelling must leave the target as it is.
        camera.CancelOverride();
        Assert.Equal(target.Transform, camera.target);
        camera.SetOverrideTarget(other.Transform, new Vector3(0, 5, -5), Vector3.UnitY, snap: true);
        Assert.Equal(new Vector3(20, 5, -5), camera.Transform.Position);
        // No offset is given, so the one of the first override stays in force.
        camera.SetOverrideTarget(target.Transform);
        Assert.Equal(new Vector3(0, 5, -5), camera.offset);
        // Only one step is remembered: the way back leads to the other target, not to the first
        // one.
        camera.CancelOverride();
        Assert.Equal(other.Transform, camera.target);
    }

    [Fact]
    public void It_waits_where_a_target_vanished_and_moves_on_with_the_physics_when_told()
    {
        camera.useFixedUpdate = true;
        target.Transform.Position = new Vector3(6, 0, 0);
        app.Run(2);
        Assert.Equal(6, camera.Transform.Position.X, 0.01);
        // From here on there is nothing to follow, so the camera must stay at 6 and not fall back
        // to the origin.
        Scenes.Destroy(target);
        app.Run(2);
        Assert.Equal(6, camera.Transform.Position.X, 0.01);
    }

    [Fact]
    public void A_pan_goes_from_one_pose_to_another()
    {
        var shot = new SceneObject("Shot").Add<CameraPan>(p =>
        {
            p.camera = new SceneObject("Pan").Transform;
            p.start = target.Transform;
            p.end = other.Transform;
            p.time = 2;
        });
        other.Transform.LocalAngles = new Vector3(0, 90, 0);
        shot.StartAnim();
        app.Run(1);
        Assert.InRange(shot.camera.Position.X, 9, 11);
        // 2.1 seconds in all, so the two-second pan is over and must rest at its end. Rounding
        // takes care of small errors in place and angle.
        app.Run(1.1);
        Assert.Equal((20, 90), ((int)MathF.Round(shot.camera.Position.X), (int)MathF.Round(shot.camera.LocalAngles.Y)));
    }
}
