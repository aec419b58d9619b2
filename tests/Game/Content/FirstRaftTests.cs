/*
 * Loads the first raft's scene on a headless app and steers the sailor by key and by drag. The
 * constructor starts listening to the log, loads the scene and finds the sailor by its mover. The
 * tests then hold input for a set time and compare positions with narrow ranges.
 */
using System.Numerics;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Scenes;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Input;
using Driftrow.Engine.Physics;

namespace Driftrow.Tests.Content;

public sealed class FirstRaftTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly List<string> problems = [];
    private readonly Transform sailor;

    public FirstRaftTests()
    {
        // Attached before the scene loads, so that warnings and errors from loading are collected
        // too.
        app.Host.Log.Logged += (text, _, type) =>
        {
            if (type != LogType.Log) problems.Add(text);
        };
        // The scene is loaded by its path, so the catalog has to be filled first.
        SceneCatalog.Register();
        Scenes.Load(FirstRaft.Path);
        app.Step(2);
        sailor = Scenes.FindFirst<CharacterMover>()!.Transform;
    }

    [Fact]
    public void The_sailor_walks_where_the_keys_point_until_the_rail()
    {
        app.Hold(Key.S);
        app.Run(1);
        Assert.InRange(sailor.Position.Z, -5.1f, -4.5f);
        // The sailor may be at most about 8 degrees off the direction of its walk.
        Assert.True(sailor.Forward.Z < -0.99f, "looks where it goes");
        app.LetGo(Key.S);
        app.Hold(Key.A);
        // Six seconds are more than the way needs, so the range below is where the rail stops the
        // sailor.
        app.Run(6);
        Assert.InRange(sailor.Position.X, -9.6f, -9);
        Assert.InRange(sailor.Position.Y, -0.01f, 0.01f);
        Assert.Empty(problems);
    }

    [Fact]
    public void Dragging_steers_like_a_thumb()
    {
        var start = new Vector2(270, 300);
        app.Press(start);
        app.Step();
        // Less Y on the screen leads towards smaller Z, as Key.S does, and the same range below
        // shows the same speed.
        app.MoveTo(start + new Vector2(0, -200));
        app.Run(1);
        Assert.InRange(sailor.Position.Z, -5.1f, -4.5f);
        app.Release(start);
        app.Step();
        var end = sailor.Position;
        app.Run(1);
        // Exactly equal: after the release and one step there is no gliding on.
        Assert.Equal(end, sailor.Position);
    }

    [Fact]
    public void Standing_feet_do_not_slide()
    {
        app.Hold(Key.S);
        app.Run(0.7);
        var foot = sailor.Object.GetInChildren<Driftrow.Engine.Animation.Animator>()!.Transform.Find(Part.FootRight)!;
        var stood = 0;
        for (var i = 0; i < 15; i++)
        {
            var before = foot.Position;
            app.Step();
            // The foot counts as standing only if it is on the ground both before and after the
            // step.
            if (before.Y > 0.001f || foot.Position.Y > 0.001f) continue;
            stood++;
            Assert.InRange(Vector3.Distance(before, foot.Position), 0, 0.01f);
        }

        // At least 3 standing steps prove that the slide was measured at all, and at most 12 of 15
        // that the foot also lifts.
        Assert.InRange(stood, 3, 12);
    }

    public void Dispose() => app.Dispose();
}
