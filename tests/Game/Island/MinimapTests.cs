/*
 * Opens the overhead view on a raft from Busy, drags across the screen and checks where the camera
 * comes to rest, in the open and at the limits of its range. Drag makes the gesture out of
 * separate input steps.
 */
using System.Numerics;

namespace Driftrow.Tests.Island;

public sealed class MinimapTests : IDisposable
{
    private readonly Busy raft = new();

    public void Dispose() => raft.Dispose();

    [Fact]
    public void The_view_from_above_follows_a_drag_as_far_as_the_world_goes()
    {
        UIMinimap.instance!.Show();
        raft.App.Run(1);
        var eye = UIMinimap.instance.overheadCamera!;
        Vector2 Place() => new(eye.Transform.Position.X, eye.Transform.Position.Z);
        Assert.Equal((new Vector2(8, -4), 15), (Place(), eye.OrthographicSize));

        Drag(new Vector2(100, -50));
        // The view moves 0.02 units against the drag per pixel: 8 - 100 × 0.02 = 6 and -4 + 50 ×
        // 0.02 = -3.
        Assert.Equal(new Vector2(6, -3), Place());
        // Twelve drags ask for 72 units on both axes, far past the limits.
        for (var i = 0; i < 12; i++)
            Drag(new Vector2(-300, -300));
        Assert.Equal(new Vector2(43, 44), Place());

        eye.OrthographicSize = 500;
        raft.App.Step();
        Assert.Equal(125, eye.OrthographicSize);
    }

    private void Drag(Vector2 way)
    {
        var app = raft.App;
        var start = new Vector2(400, 600);
        app.Press(start);
        app.Step();
        app.MoveTo(start + way);
        app.Step();
        app.Release(start + way);
        app.Step();
    }
}
