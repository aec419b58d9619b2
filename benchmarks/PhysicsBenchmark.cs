/*
 * Compares a physics frame in which 30 characters walk with one in which no walk is requested.
 * SetUp builds a floor, a grid of rotated boxes and the movers in one headless app, which both
 * benchmarks step.
 */
using System.Numerics;
using BenchmarkDotNet.Attributes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;

namespace Driftrow.Benchmarks;

/// <summary>Physics alone: 500 colliders, half of them triggers, and 30 characters that walk among them.</summary>
[MemoryDiagnoser]
public class PhysicsBenchmark
{
    private const int Colliders = 500;
    private const int Movers = 30;
    private const int Columns = 23;

    private readonly List<CharacterMover> movers = [];
    private HeadlessApp app = null!;
    private int steps;

    [GlobalSetup]
    public void SetUp()
    {
        app = new HeadlessApp();
        new SceneObject("Floor").Add<BoxCollider>(c =>
        {
            c.Center = new Vector3(46, -0.5f, 46);
            c.Size = new Vector3(200, 1, 200);
        });
        for (var i = 0; i < Colliders; i++)
        {
            // Boxes stand 4 apart in rows of 23. As 23 is odd, triggers and solid boxes alternate
            // along rows and columns, like a chessboard.
            var obstacle = new SceneObject("Thing") { Transform = { Position = new Vector3(i % Columns, 0, i / Columns) * 4 } };
            obstacle.Transform.Rotation = Angles.Yaw(i * 7);
            obstacle.Add<BoxCollider>(c => c.IsTrigger = i % 2 == 0);
        }

        for (var i = 0; i < Movers; i++)
        {
            // Lines the movers up on the grid's diagonal, from 2 to 89 on both axes.
            var mover = new SceneObject("Mover") { Transform = { Position = new Vector3((i * 3) + 2, 0, (i * 3) + 2) } };
            movers.Add(mover.Add<CharacterMover>());
        }

        app.Step(2);
    }

    [GlobalCleanup]
    public void CleanUp() => app.Dispose();

    /// <summary>Moves all characters, then runs one frame, including contact detection.</summary>
    [Benchmark]
    public void Step()
    {
        // Turns each mover's direction by 0.02 radians per call, so a full circle takes about 314
        // calls. Adding i makes the movers head different ways.
        var angle = steps++ * 0.02f;
        for (var i = 0; i < movers.Count; i++)
        {
            movers[i].Walk(new Vector3(MathF.Cos(angle + i), 0, MathF.Sin(angle + i)) * 4);
        }

        app.Step();
    }

    [Benchmark(Baseline = true)]
    public void FrameWithoutWalking() => app.Step();
}
