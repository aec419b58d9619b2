/*
 * Casts rays at box and circle colliders and checks what they hit, how far away and in which
 * order. Tile makes a 4 by 4 tile with its top at y = 0, and Below looks straight down from y = 5
 * and gives the name of the first hit, or an empty text for none. No test steps the app, so a
 * query has to see changes to the scene at once.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;

namespace Driftrow.Tests.Physics;

public sealed class RayTests : IDisposable
{
    private readonly HeadlessApp app = new();

    public void Dispose() => app.Dispose();

    private static SceneObject Tile(string name, float x, float turn = 0)
    {
        var tile = new SceneObject(name) { Layer = Layers.Of("World"), Transform = { Position = new Vector3(x, 0, 0) } };
        tile.Transform.Rotation = Angles.Yaw(turn);
        tile.Add<BoxCollider>(c =>
        {
            c.Size = new Vector3(4, 1, 4);
            // Half the height below the object, so the surface lies at the object's own y.
            c.Center = new Vector3(0, -0.5f, 0);
        });
        return tile;
    }

    private static string Below(float x, float z = 0, float length = 10) =>
        PhysicsRay.First(new Ray(new Vector3(x, 5, z), -Vector3.UnitY), length, out var hit, Layers.Mask("World")) ? hit.Object.Name : "";

    [Fact]
    public void What_is_shown_hidden_moved_or_destroyed_in_this_frame_counts_as_it_is_now()
    {
        var tile = Tile("tile", 0);
        Assert.Equal("tile", Below(1.9f));
        Assert.Equal("", Below(2.1f));
        tile.SetActive(false);
        Assert.Equal("", Below(0));
        tile.SetActive(true);
        tile.Transform.Position = new Vector3(100, 0, 0);
        Assert.Equal("", Below(0));
        Assert.Equal("tile", Below(100));
        // The surface is 5 below the start of the ray, just out of reach.
        Assert.Equal("", Below(100, length: 4.9f));
        Scenes.Destroy(tile);
        Assert.Equal("", Below(100));
    }

    [Fact]
    public void A_ray_finds_its_way_through_a_crowded_cell()
    {
        // The tiles are made in one place and then moved down, so the query must follow the moves
        // and still pick the top one.
        for (var i = 0; i < 150; i++)
            Tile($"tile {i}", 0).Transform.Position = new Vector3(0, -i, 0);
        Assert.Equal("tile 0", Below(0));
    }

    [Fact]
    public void Turned_boxes_and_round_things_are_hit_where_they_are()
    {
        Tile("turned", 0, turn: 45);
        // Turned by 45 degrees, the corner reaches 2 * 1.414 = 2.83 along x, while the point (1.9,
        // 1.9) is 2.69 from the middle and beyond the edge at 2.
        Assert.Equal("turned", Below(2.7f));
        Assert.Equal("", Below(1.9f, 1.9f));

        var ball = new SceneObject("ball") { Transform = { Position = new Vector3(20, 1, 0) } };
        ball.Add<CircleCollider>(c => c.Radius = 1);
        Assert.True(PhysicsRay.First(new Ray(new Vector3(0, 1, 0), new Vector3(3, 0, 0)), 30, out var hit));
        // The direction has length 3, yet the distance is in world units: 20 less the radius of 1.
        Assert.Equal(19, hit.Distance, 1e-3f);
        Assert.Equal(-Vector3.UnitX, hit.Normal);
        // A ray that starts inside the ball doesn't hit it.
        Assert.False(PhysicsRay.Any(new Ray(new Vector3(20, 1, 0), Vector3.UnitX), 30));
    }

    [Fact]
    public void All_hits_come_nearest_first_and_triggers_only_when_asked_for()
    {
        // Made out of order, so that the order of the hits can't come from the order of creation.
        foreach (var (name, x) in new[] { ("far", 30f), ("near", 10f), ("middle", 20f) })
        {
            var thing = new SceneObject(name) { Transform = { Position = new Vector3(x, 0, x) } };
            thing.Add<BoxCollider>(c => c.IsTrigger = name == "middle");
        }

        var ray = new Ray(Vector3.Zero, new Vector3(1, 0, 1));
        Assert.Equal(["near", "far"], PhysicsRay.All(ray, 100).Select(h => h.Object.Name));
        Assert.Equal(["near", "middle", "far"], PhysicsRay.All(ray, 100, triggers: true).Select(h => h.Object.Name));
        // Along the diagonal the middles are about 14, 28 and 42 away, so a length of 20 reaches
        // the first.
        Assert.Equal(["near"], PhysicsRay.All(ray, 20, triggers: true).Select(h => h.Object.Name));
    }
}
