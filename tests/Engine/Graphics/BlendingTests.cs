/*
 * Checks how captured poses become the picture between two steps, and how the scene learns that a
 * thing rests. PoseHistory takes a pose with each Capture and At blends the last two, except after
 * a leap or a restart. RenderScene captures its renderers in the same rhythm and raises
 * RestVersion when a resting one moves.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Graphics;

public sealed class BlendingTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    private static Vector3 Halfway(PoseHistory track) => track.At(0.5f).Translation;

    [Fact]
    public void Walks_are_blended_leaps_and_new_things_are_not()
    {
        var item = new SceneObject("walker").Transform;
        item.Position = new Vector3(100, 0, 0);
        var track = new PoseHistory();
        track.Capture(item);
        // A first capture has no earlier pose, so halfway is the place itself and not 50, halfway
        // from the origin.
        Assert.Equal(new Vector3(100, 0, 0), Halfway(track));

        item.Position += Vector3.UnitX;
        track.Capture(item);
        Assert.Equal(new Vector3(100.5f, 0, 0), Halfway(track));

        // False says that nothing moved. The capture still counts: both poses are now at 101,
        // which ends the blend.
        Assert.False(track.Capture(item));
        Assert.Equal(new Vector3(101, 0, 0), Halfway(track));

        // 2.5 units in one capture is taken as a leap, so the new place shows at once instead of
        // 1.25.
        item.Position += new Vector3(0, 0, 2.5f);
        track.Capture(item);
        Assert.Equal(new Vector3(101, 0, 2.5f), Halfway(track));

        // After a restart even a step of 1 is not blended: 102, not 101.5.
        track.Restart();
        item.Position += Vector3.UnitX;
        track.Capture(item);
        Assert.Equal(new Vector3(102, 0, 2.5f), Halfway(track));
    }

    [Theory]
    [InlineData(90, 45)]
    [InlineData(180, 180)]
    public void Turning_keeps_the_size(float turn, float expected)
    {
        var from = Matrix4x4.CreateScale(2);
        var to = from * Matrix4x4.CreateFromQuaternion(Angles.Yaw(turn));
        var half = PoseHistory.Interpolate(from, to, 0.5f);
        var x = new Vector3(half.M11, half.M12, half.M13);
        // Blending the matrices number by number would shrink the axis from 2 to about 1.41
        // halfway through a quarter turn.
        Assert.Equal(2, x.Length(), 0.001f);
        var wanted = Vector3.Transform(Vector3.UnitX * 2, Angles.Yaw(expected));
        Assert.True(Vector3.Distance(wanted, x) < 0.001f, $"{x}");
    }

    [Fact]
    public void What_rests_is_known_once_it_has_stood_a_while()
    {
        var item = new SceneObject("crate");
        var renderer = item.Add<MeshRenderer>();
        var stage = RenderScene.Current;
        for (var i = 0; i < 30; i++)
            stage.Capture();
        Assert.True(renderer.IsAtRest);
        var version = stage.RestVersion;
        stage.Capture();
        Assert.Equal(version, stage.RestVersion);

        item.Transform.Position += Vector3.UnitX;
        stage.Capture();
        Assert.False(renderer.IsAtRest);
        Assert.Equal(version + 1, stage.RestVersion);
    }
}
