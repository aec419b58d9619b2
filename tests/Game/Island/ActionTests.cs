/*
 * Checks how characters take up, share and leave actions offered by trigger zones. Zone builds a
 * trigger collider with an ActionTrigger, and Trigger adds a further one to an existing object.
 * Their callbacks write to the heard list, which Heard returns as one line and empties, so an
 * assertion covers what happened since the last call. Tests move the two walkers in and out and
 * step the app so that physics notices.
 */
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Physics;
using Action = CharacterActions.Action;

namespace Driftrow.Tests.Island;

public sealed class ActionTests : IDisposable
{
    private readonly HeadlessApp app = new();
    /// <summary>
    /// Both walkers start well outside a zone at 0, which reaches one unit to either side.
    /// Initialisers run from top to bottom, so the app exists before them.
    /// </summary>
    private readonly Walker one = Walker.Make("one", new Vector3(20, 0, 0));
    private readonly Walker two = Walker.Make("two", new Vector3(30, 0, 0));
    private readonly List<string> heard = [];

    public void Dispose() => app.Dispose();

    private ActionTrigger Zone(float x, string name = "zone", Action kind = Action.HARVEST)
    {
        var zone = new SceneObject(name) { Layer = Layers.Of("Zone") };
        zone.Transform.Position = new Vector3(x, 0, 0);
        zone.Add<BoxCollider>(c =>
        {
            c.IsTrigger = true;
            c.Size = new Vector3(2);
        });
        return Trigger(zone, name, kind);
    }

    private ActionTrigger Trigger(SceneObject zone, string name, Action kind = Action.HARVEST) =>
        zone.Add<ActionTrigger>()
            .Setup(kind, CharacterAnimation.Type.HARVEST_TREE)
            .SetupBeginEnd(c => heard.Add($"{name}+{c.Object.Name}"), c => heard.Add($"{name}-{c.Object.Name}"))
            .SetupAnimationHit(c => heard.Add($"{name}!{c.Object.Name}"));

    private string Heard()
    {
        var all = string.Join(' ', heard);
        heard.Clear();
        return all;
    }

    [Fact]
    public void A_character_strikes_for_as_long_as_it_stands_in_the_zone()
    {
        Zone(0);
        app.Step();
        one.GoTo(0);
        app.Run(0.1);
        // The strokes are expected once the walker counts as standing still.
        one.animation!.SetMovementSpeed(0);
        app.Run(1.2);
        Assert.Equal(Action.HARVEST, one.actions!.currentActionType);
        one.GoTo(10);
        app.Run(1);

        Assert.Equal("zone+one zone!one zone!one zone!one zone-one", Heard());
        Assert.Equal(Action.NONE, one.actions.currentActionType);
    }

    [Fact]
    public void A_busy_trigger_is_handed_to_the_one_who_waits()
    {
        var zone = Zone(0);
        app.Step();
        one.GoTo(0);
        app.Step();
        two.GoTo(0);
        app.Step(2);
        Assert.Equal("zone+one", Heard());
        // The one who waits is already among the users, although the zone has begun for the first
        // alone.
        Assert.Equal(2, zone.users.Count);
        one.GoTo(10);
        app.Step(2);
        Assert.Equal("zone-one zone+two", Heard());

        one.GoTo(0);
        app.Step(2);
        Scenes.Destroy(two.Object);
        app.Step(2);
        // When the active user is destroyed, the waiting one begins before the end of the old one
        // is told.
        Assert.Equal("zone+one zone-two", Heard());
        Assert.Equal(one, zone.activeUser);
        Assert.Single(zone.users);
    }

    [Fact]
    public void Triggers_of_one_object_share_its_zone_and_take_turns()
    {
        var first = Zone(0, "a");
        Trigger(first.Object, "b");
        var last = Trigger(first.Object, "c");
        app.Step();
        one.GoTo(0);
        app.Step(2);
        Assert.Equal("a+one", Heard());

        last.Cancel();
        first.Cancel();
        // Cancelling tells an end even for c, which had not begun. Since c is cancelled first, a
        // hands over to b.
        Assert.Equal("c-one a-one b+one", Heard());
        one.GoTo(10);
        app.Step(2);
        Assert.Equal("b-one", Heard());
    }

    [Fact]
    public void An_owner_may_switch_off_while_somebody_begins()
    {
        var zone = Zone(0);
        zone.onBegin += _ => zone.Cancel();
        app.Step();
        one.GoTo(0);
        app.Step(2);
        Assert.Null(one.actions!.currentAction);
        Assert.Equal("zone+one zone-one", Heard());

        // Assignment replaces the handlers, so the one that cancels is gone and the resumed zone
        // can go to the walker still standing in it.
        zone.onBegin = c => heard.Add("again");
        zone.Resume();
        Assert.Equal(zone, one.actions.currentAction);
    }

    [Fact]
    public void The_second_switch_offers_without_asking()
    {
        // Use is allowed while nothing has been heard. After the first begin the list isn't empty,
        // so Resume asks and is refused, whereas SetUseActive gives the action back without
        // asking.
        var zone = Zone(0).SetupAllowUse(_ => heard.Count == 0);
        app.Step();
        one.GoTo(0);
        app.Step(2);
        zone.Cancel();
        zone.Resume();
        Assert.Null(one.actions!.currentAction);
        zone.SetUseActive(false);
        zone.SetUseActive(true);
        Assert.Equal(zone, one.actions.currentAction);
    }

    [Fact]
    public void A_trigger_that_is_gone_leaves_nobody_at_work()
    {
        var zone = Zone(0);
        app.Step();
        one.GoTo(0);
        app.Step(2);
        Assert.True(one.Transform.Find("axe")!.Object.IsActive);
        Scenes.Destroy(zone.Object);
        app.Step(2);

        Assert.Null(one.actions!.currentAction);
        // Destroying the zone must also put away the tool that its action had brought out.
        Assert.False(one.Transform.Find("axe")!.Object.IsActive);
    }

    [Fact]
    public void All_can_be_cancelled_at_once()
    {
        var first = Zone(0, "a");
        var second = Trigger(first.Object, "b");
        app.Step();
        one.GoTo(0);
        app.Step(2);
        one.actions!.CancelAllActivities();
        app.Step(2);

        Assert.Equal("a+one a-one", Heard());
        // The walker is dropped from the waiting trigger too; otherwise b would begin as soon as a
        // ended.
        Assert.Empty(first.users);
        Assert.Empty(second.users);
    }

    [Fact]
    public void An_action_that_begins_during_a_single_stroke_follows_it()
    {
        one.animation!.ForcePlayHitAnimation(CharacterAnimation.Type.ATTACK_ENEMY, 0, false);
        Zone(0);
        app.Step();
        one.GoTo(0);
        app.Run(0.6);
        one.animation.SetMovementSpeed(0);
        // The harvest began while the attack stroke was still playing. It must take over once that
        // stroke is done, and strike as well.
        Assert.Equal(CharacterAnimation.Type.HARVEST_TREE, one.animation.currentAnimData!.type);
        app.Run(0.5);
        Assert.Contains("zone!one", Heard());
    }

    [Fact]
    public void Several_may_work_at_once_and_each_goes_on_by_itself()
    {
        var zone = Zone(0).SetupAllowMultipleUsers(true);
        app.Step();
        one.GoTo(0);
        app.Step();
        two.GoTo(0);
        app.Step(2);
        Assert.Equal("zone+one zone+two", Heard());
        zone.End(one);
        // The first walker still stands in the zone, so ending its turn starts a new one at once,
        // without touching the second walker.
        Assert.Equal("zone-one zone+one", Heard());
        Assert.Equal((zone, zone), (one.actions!.currentAction, two.actions!.currentAction));
    }
}
