/*
 * Builds walkable ground from small drawings and sends agents over it on a headless app. Tiles
 * turns a drawing into boxes for the shared surface, and Agent places a walker with a fixed speed.
 * A test sets a destination and then steps the app, often through WalkToTheEnd, which checks place
 * and speed after each step. The limits in the asserts follow from tiles 4 wide, so a change of
 * tile size or speed shifts them.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;
using Driftrow.Engine.Walking;

namespace Driftrow.Tests.Walking;

public sealed class WalkTests : IDisposable
{
    private static readonly Box bounds = new(new Vector3(-40, -10, -40), new Vector3(40, 10, 40));

    /// <summary>
    /// Field initialisers run from top to bottom, so the app exists before the surface's object is
    /// made.
    /// </summary>
    private readonly HeadlessApp app = new();
    private readonly WalkSurface surface = new SceneObject("surface").Add<WalkSurface>();

    public void Dispose() => app.Dispose();

    /// <summary>Tiles as a drawing: '#' is ground, each 4 by 4; the first row is the farthest.</summary>
    private static List<WalkBox> Tiles(params string[] rows)
    {
        var boxes = new List<WalkBox>();
        for (var row = 0; row < rows.Length; row++)
        {
            for (var column = 0; column < rows[row].Length; column++)
            {
                if (rows[row][column] != '#')
                    continue;
                // Boxes lie around their middles: the last row is at Z 0 and the first column at X
                // 0, so that tile covers -2 to 2 both ways. In "##..##" the islands reach from X
                // -2 to 6 and from 14 to 22.
                var place = Matrix4x4.CreateTranslation(column * 4, 0, (rows.Length - 1 - row) * 4);
                boxes.Add(new WalkBox(place, new Vector3(4, 0, 4)));
            }
        }

        return boxes;
    }

    private static WalkAgent Agent(float x, float z)
    {
        var agent = new SceneObject("agent") { Transform = { Position = new Vector3(x, 0, z) } }.Add<WalkAgent>();
        agent.Speed = 4;
        return agent;
    }

    /// <summary>Walks to the end, watching that the ground is never left.</summary>
    private float WalkToTheEnd(WalkAgent agent, Func<Vector3, bool> isGround)
    {
        // Time is counted as 1/30 a step. An agent that never arrives ends the loop at about 60
        // seconds without a failure here, so callers check the time or the place afterwards.
        var seconds = 0f;
        for (; agent.IsWalking && seconds < 60; seconds += 1 / 30f)
        {
            app.Step();
            Assert.True(isGround(agent.Transform.Position), $"It left the ground at {agent.Transform.Position}.");
            Assert.True(agent.Velocity.Length() <= agent.Speed + 0.01f);
        }

        return seconds;
    }

    [Fact]
    public void It_walks_round_a_gap_at_its_speed_and_stops_at_its_destination()
    {
        surface.Build(Tiles("###", "#.#", "#.#"), bounds);
        var agent = Agent(0, 0);
        Assert.True(agent.SetDestination(new Vector3(8, 0, 0.3f)));
        app.Step();
        // Straight across it would be 8. Over the tile middles it is 8 + 8 + 7.7 = 23.7, and
        // cutting the corners makes it shorter.
        Assert.InRange(agent.RemainingDistance, 17, 24);
        // The gap covers X 2 to 6 and Z up to 6, so ground is whatever lies beside or beyond it.
        var seconds = WalkToTheEnd(agent, p => p.X < 2 || p.X > 6 || p.Z > 6);
        // A way of 17 to 24 at speed 4 takes 4.25 to 6 seconds.
        Assert.InRange(seconds, 4, 7);
        Assert.Equal(0, Vector3.Distance(new Vector3(8, 0, 0.3f), agent.Transform.Position), 0.12f);
        Assert.Equal(Vector3.Zero, agent.Velocity);
    }

    [Fact]
    public void It_is_refused_without_ground_and_goes_as_near_as_it_can_to_another_island()
    {
        var agent = Agent(0, 0);
        // Nothing has been built yet, so even a near place is refused.
        Assert.False(agent.SetDestination(new Vector3(3, 0, 0)));
        surface.Build(Tiles("##..##"), bounds);
        // The single row ends at Z 2, which leaves this place 28 away from any ground.
        Assert.False(agent.SetDestination(new Vector3(0, 0, 30)));
        Assert.False(agent.Warp(new Vector3(0, 0, 30)));
        // X 18 is on the second island. The call is accepted all the same, and the agent stops at
        // the shore of its own island, which ends at X 6.
        Assert.True(agent.SetDestination(new Vector3(18, 0, 0)));
        WalkToTheEnd(agent, p => p.X < 6);
        Assert.InRange(agent.Transform.Position.X, 5, 6);
        Assert.True(agent.Warp(new Vector3(18, 0.5f, 0)));
        // The height of 0.5 is gone: a warp puts the agent down on the ground.
        Assert.Equal(new Vector3(18, 0, 0), agent.Transform.Position);
        agent.Enabled = false;
        Assert.False(agent.SetDestination(new Vector3(17, 0, 0)));
    }

    [Fact]
    public void It_goes_on_over_ground_that_is_built_anew()
    {
        surface.Build(Tiles("###", "#.#"), bounds);
        var agent = Agent(0, 0);
        agent.SetDestination(new Vector3(8, 0, 0));
        // Half a second at speed 4 is at most 2 units, so the agent is still on its way when the
        // ground changes.
        app.Run(0.5);
        var built = 0;
        surface.Built += () => built++;
        surface.Build(Tiles("###", "###"), bounds);
        Assert.Equal(1, built);
        app.Step();
        // The gap is filled now. Even from 2 units up along Z, the straight way is the root of 64
        // + 4, about 8.2.
        Assert.True(agent.RemainingDistance < 9);
        WalkToTheEnd(agent, _ => true);
        Assert.Equal(8, agent.Transform.Position.X, 0.12f);
    }

    /// <summary>Another raft takes the place of this one in the very moment in which it asks for its way.</summary>
    [Fact]
    public void It_finds_its_way_on_the_ground_that_is_there_when_its_turn_comes()
    {
        surface.Build(Tiles("###", "#.#"), bounds);
        var agent = Agent(0, 0);
        agent.SetDestination(new Vector3(8, 0, 0));
        // No step has run since the destination was set, and the new ground has no bridge between
        // X 0 and X 8. The agent must stop at its own edge, X 2.
        surface.Build(Tiles("#.#", "#.#"), bounds);
        WalkToTheEnd(agent, static place => place.X < 2);
        Assert.InRange(agent.Transform.Position.X, 1, 2);
    }

    [Fact]
    public void It_walks_round_what_stands_on_the_ground()
    {
        var hut = new SceneObject("hut") { Transform = { Position = new Vector3(6, 1, 0) } };
        // Centred at X 6, the hut covers X 5 to 7 and Z -2.5 to 2.5. The ground begins at Z -2, so
        // the only way past is on the far side.
        hut.Add<BoxCollider>(c => c.Size = new Vector3(2, 2, 5));
        surface.Build(Tiles("####", "####", "####"), bounds);
        var agent = Agent(2, 0);
        agent.SetDestination(new Vector3(10, 0, 0));
        WalkToTheEnd(agent, p => MathF.Abs(p.X - 6) > 1 || MathF.Abs(p.Z) > 2.5f);
        Assert.Equal(10, agent.Transform.Position.X, 0.12f);
    }

    [Fact]
    public void A_crowd_is_sent_on_over_some_frames_and_all_arrive()
    {
        surface.Build(Tiles("###", "#.#", "#.#"), bounds);
        // They start 0.1 apart, from X -1 to 0.9, all on the first tile.
        var crowd = Enumerable.Range(0, 20).Select(i => Agent(-1 + (i * 0.1f), 0)).ToList();
        crowd.ForEach(a => a.SetDestination(new Vector3(8, 0, 0)));
        // Building again after all destinations are set leaves 20 agents in need of a way at the
        // same moment.
        surface.Build(Tiles("###", "#.#", "#.#"), bounds);
        Assert.True(app.RunUntil(() => crowd.TrueForAll(a => !a.IsWalking), 15));
        Assert.All(crowd, a => Assert.Equal(8, a.Transform.Position.X, 0.12f));
    }

    [Fact]
    public void Two_that_meet_pass_each_other()
    {
        surface.Build(Tiles("####", "####"), bounds);
        var one = Agent(0, 2);
        var other = Agent(12, 2);
        one.SetDestination(new Vector3(12, 0, 2));
        other.SetDestination(new Vector3(0, 0, 2));
        var nearest = float.MaxValue;
        // The walk of 12 takes 3 seconds at speed 4, and 200 steps of 1/30 are over 6, which
        // leaves time for stepping aside.
        for (var i = 0; i < 200; i++)
        {
            app.Step();
            nearest = MathF.Min(nearest, Vector3.Distance(one.Transform.Position, other.Transform.Position));
        }

        // Below 0.5 they would have walked through each other, and above 2 they would have made
        // too wide a bow.
        Assert.InRange(nearest, 0.5f, 2);
        Assert.Equal(12, one.Transform.Position.X, 0.12f);
        Assert.Equal(0, other.Transform.Position.X, 0.12f);
    }

    [Fact]
    public void Two_side_by_side_crowd_nobody_over_the_edge()
    {
        surface.Build(Tiles("####"), bounds);
        // Only 0.3 apart and near the edge at Z -2, so making room for each other could push the
        // outer one off.
        var pair = new[] { Agent(0, -1.2f), Agent(0, -0.9f) };
        foreach (var agent in pair)
            agent.SetDestination(agent.Transform.Position + new Vector3(12, 0, 0));
        var lowest = 0f;
        for (var i = 0; i < 120; i++)
        {
            app.Step();
            lowest = MathF.Min(lowest, pair.Min(static agent => agent.Transform.Position.Z));
        }

        // -1.5 keeps half a unit between the agent's middle and the edge.
        Assert.InRange(lowest, -1.5f, 0);
        Assert.All(pair, static agent => Assert.Equal(12, agent.Transform.Position.X, 0.12f));
    }
}
