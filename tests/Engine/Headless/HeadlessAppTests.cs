/*
 * Checks two services of HeadlessApp that other tests can build on: Restart, which ends one app
 * and starts the next on the same stored data, and ClickOn, which turns a world point into a
 * pointer click.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Headless;

public sealed class HeadlessAppTests
{
    /// <summary>
    /// Each host starts with 1 of its own, so the 5 set in the first app must not show in the
    /// second.
    /// </summary>
    private static readonly PerHost<int> count = new(() => 1);

    [Fact]
    public void A_restarted_app_knows_what_was_stored_and_nothing_else()
    {
        var first = new HeadlessApp();
        Preferences.SetInt("coins", 12);
        count.Value = 5;
        var scene = new SceneObject("old");
        first.Step();
        var quitAt = Clock.Now;

        using var second = first.Restart(away: TimeSpan.FromHours(3));
        Assert.True(first.Host.HasQuit);
        Assert.False(scene.IsAlive());
        Assert.Equal(12, Preferences.GetInt("coins"));
        Assert.Equal(1, count.Value);
        Assert.Equal(3, (Clock.Now - quitAt).TotalHours, 3);
        second.Step();
        // The first step has no step before it; the three hours away must not arrive as one huge
        // delta.
        Assert.Equal(0, Clock.Delta);
    }

    [Fact]
    public void A_click_on_the_world_meets_the_same_point_again()
    {
        using var app = new HeadlessApp();
        new SceneObject("camera")
        {
            Transform = { LocalPosition = new Vector3(1, 10, -10), LocalAngles = new Vector3(45, 0, 0) },
        }.Add<Camera>();
        var place = new Vector3(2, 0, 1);
        app.ClickOn(place);
        Assert.True(Pointer.WentUp);
        var ray = Camera.Main!.ScreenToRay(Pointer.Position);
        // Follows the ray to height 0. From 10 up, falling 0.5 per unit, 10 / -0.5 = -20, and
        // subtracting that goes 20 units forward.
        var hit = ray.Origin - (ray.Direction * (ray.Origin.Y / ray.Direction.Y));
        Assert.True(Vector3.Distance(place, hit) < 0.01f, $"{hit}");
    }
}
