/*
 * Checks when colliders report enter, stay and leave, and to whom. The constructor puts a trigger
 * box around the origin and a walker at x = 5, out of its reach, then steps once so that the
 * started steps are over. MoveTo places the walker, runs one step and returns what the zone heard,
 * emptying its log, so calls in a row show one step each. Other tests add colliders or logs of
 * their own.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;

namespace Driftrow.Tests.Physics;

public sealed class ContactTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly SceneObject zone = new("zone");
    private readonly SceneObject walker = new("walker");
    private readonly ContactLog heard;

    public ContactTests()
    {
        zone.Add<BoxCollider>(c =>
        {
            c.IsTrigger = true;
            // A side of 2 makes the zone reach from -1 to 1 on each axis.
            c.Size = new Vector3(2);
        });
        heard = zone.Add<ContactLog>();
        walker.Transform.Position = new Vector3(5, 0, 0);
        walker.Add<CharacterMover>();
        app.Step();
    }

    public void Dispose() => app.Dispose();

    private string MoveTo(float x)
    {
        walker.Transform.Position = new Vector3(x, 0, 0);
        app.Step();
        return heard.Take();
    }

    [Fact]
    public void Enter_stay_once_a_step_and_leave()
    {
        Assert.Equal("", heard.Take());
        Assert.Equal("enter walker", MoveTo(1));
        Assert.Equal("stay walker", MoveTo(0));
        Assert.Equal("stay walker", MoveTo(0));
        Assert.Equal("leave walker", MoveTo(5));
        Assert.Equal("", MoveTo(6));
    }

    [Theory]
    [InlineData("hide walker")]
    [InlineData("hide zone")]
    [InlineData("switch collider off")]
    [InlineData("hide and show")]
    public void Both_sides_hear_the_end_when_one_disappears(string how)
    {
        var own = walker.Add<ContactLog>();
        MoveTo(0);
        // The zone's side was emptied by MoveTo, so both logs are bare before one of the two
        // disappears.
        Assert.Equal("enter zone", own.Take());
        var hidden = how.Contains("zone") ? zone : walker;
        if (how == "switch collider off")
            walker.Get<CharacterMover>()!.Enabled = false;
        else
            hidden.SetActive(false);
        // Hidden and shown without a step between, the pair must still be told apart: leave first,
        // then enter, both in the next step.
        if (how == "hide and show")
            hidden.SetActive(true);
        app.Step();
        var comesBack = how == "hide and show";
        Assert.Equal(comesBack ? "leave walker, enter walker" : "leave walker", heard.Take());
        Assert.Equal(comesBack ? "leave zone, enter zone" : "leave zone", own.Take());
    }

    [Fact]
    public void The_one_that_stays_hears_when_the_other_is_destroyed()
    {
        MoveTo(0);
        Scenes.Destroy(walker);
        // Drops whatever came up to now, so the leave has to arrive with the steps below.
        heard.Take();
        app.Step(2);
        Assert.Equal("leave walker", heard.Take());
    }

    [Fact]
    public void A_thing_moved_fast_by_its_transform_misses_nothing_and_a_teleport_touches_nothing()
    {
        var thin = new SceneObject("thin") { Transform = { Position = new Vector3(0, 0, 20) } };
        thin.Add<CircleCollider>(c =>
        {
            c.IsTrigger = true;
            c.Radius = 0.1f;
        });
        var log = thin.Add<ContactLog>();
        var hook = new SceneObject("hook") { Transform = { Position = new Vector3(-2.6f, 0, 20) } };
        hook.Add<CircleCollider>(c => c.Radius = 0.1f);
        app.Step();
        for (var i = 0; i < 12; i++)
        {
            // Moves half a unit a step. The two radii reach 0.2 together: after 5 steps the hook
            // is at -0.1 and touches, after 6 it is at 0.4 and has left, so no stay comes between.
            hook.Transform.Position += new Vector3(15f / 30, 0, 0);
            app.Step();
        }

        Assert.Equal("enter hook, leave hook", log.Take());
        // The hook jumps from 3.4 back to -3, right across the thin trigger. A leap of 6.4 units
        // in one step counts as a teleport, and the way between is not searched.
        hook.Transform.Position = new Vector3(-3, 0, 20);
        app.Step();
        Assert.Equal("", log.Take());
    }

    [Fact]
    [ExpectsError("late (ContactLog)")]
    public void Contacts_wait_for_the_started_step_and_a_failing_listener_keeps_them_from_nobody()
    {
        var steps = new List<string>();
        MoveTo(0);
        var late = new SceneObject("late");
        late.Add<BoxCollider>(c => c.IsTrigger = true);
        late.Add<ContactLog>().Hook = step =>
        {
            steps.Add(step);
            // Throws in started as well as in enter, yet enter still comes after the failed
            // started, and the second log on the same object hears its contact.
            throw new InvalidOperationException(step);
        };
        var other = late.Add<ContactLog>();
        app.Step();
        Assert.Equal(["started", "enter"], steps);
        // The zone overlaps this box too but is not named, as both are triggers that stand still.
        Assert.Equal("enter walker", other.Take());
    }

    [Fact]
    public void A_compound_tells_its_colliders_own_object_and_that_of_its_body()
    {
        var hand = new SceneObject("hand", walker.Transform);
        hand.Transform.LocalPosition = new Vector3(-2, 0, 0);
        hand.Add<CircleCollider>();
        var onHand = hand.Add<ContactLog>();
        var onWalker = walker.Add<ContactLog>();
        // The walker stops at 3, outside the zone, and its hand at 3 - 2 = 1, on the zone's edge.
        // The hand's contact is told to the hand and to the walker that carries it.
        MoveTo(3);
        Assert.Equal("enter zone", onHand.Take());
        Assert.Equal("enter zone", onWalker.Take());
    }

    [Theory]
    [InlineData("Zone", "Player", true)]
    [InlineData("Zone", "Default", false)]
    [InlineData("Fish", "Net", true)]
    [InlineData("Fish", "Player", false)]
    [InlineData("World", "Player", true)]
    [InlineData("LootAnimalUI", "Player", false)]
    public void Only_layers_that_meet_touch(string zoneLayer, string walkerLayer, bool meet)
    {
        // Layers are set while the two are still apart, so the first contact is already judged by
        // them.
        zone.Layer = Layers.Of(zoneLayer);
        walker.Layer = Layers.Of(walkerLayer);
        Assert.Equal(meet ? "enter walker" : "", MoveTo(0));
    }

    [Fact]
    public void Still_things_do_not_report_each_other()
    {
        // The rock lies in the middle of the zone, but neither of the two moves, so no contact is
        // told.
        new SceneObject("rock").Add<BoxCollider>();
        app.Step(3);
        Assert.Equal("", heard.Take());
    }
}
