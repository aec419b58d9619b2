/*
 * Drives the player by keys and touch on the small raft and checks movement, feet, freezing,
 * falling and speech. Positions are compared before and after simulated time, so the results
 * depend on how long the app runs and not on the real clock. The dialog tests use the player's own
 * thought bubble, which ends together with the player.
 */
using System.Numerics;
using Driftrow.Content.Models.Animals;
using Driftrow.Engine;
using Driftrow.Engine.Animation;
using Driftrow.Engine.Input;
using Driftrow.Engine.Storage;
using static CharacterDialog.DialogType;

namespace Driftrow.Tests.Island;

public sealed class PlayerTests : RaftFixture
{
    private static Vector3 Place => Sailor.Transform.Position;

    [Fact]
    public void A_push_walks_at_full_speed_and_the_end_of_it_stops_at_once()
    {
        Sailor.activeSpeedBoosts.Add(0.5f);
        var start = Place;
        App.KeyDown(Key.Left);
        App.Run(0.4);
        Assert.Equal(7.5f, Sailor.currentSpeed, 0.001f);
        // At 7.5 units a second, 0.4 s covers 3 units; the tolerance leaves room for the turn and
        // for frame length.
        Assert.Equal(-3f, (Place - start).X, 0.3f);
        Assert.Equal(-1f, Sailor.Transform.Forward.X, 0.1f);
        App.KeyUp(Key.Left);
        App.Step();
        var end = Place;
        App.Run(0.5);
        // Compared without tolerance: even a short glide after the key is up would fail.
        Assert.Equal((end, 0), (Place, Sailor.currentSpeed));
    }

    [Fact]
    public void A_drag_steers_like_a_thumb()
    {
        var start = Place;
        var thumb = new Vector2(270, 300);
        App.Press(thumb);
        App.Step();
        App.MoveTo(thumb + new Vector2(-200, 0));
        App.Run(0.4);
        Assert.InRange((Place - start).X, -3, -1);
        // The release happens back at the first touch point, so the stop must come from lifting
        // and not from the distance dragged.
        App.Release(thumb);
        App.Step();
        var end = Place;
        App.Run(0.5);
        Assert.Equal(end, Place);
    }

    [Fact]
    public void Standing_feet_do_not_slide()
    {
        App.KeyDown(Key.Left);
        App.Run(0.3);
        var foot = Sailor.GetInChildren<Animator>()!.Transform.Find(PartNames.FootRight)!;
        var stood = 0;
        for (var i = 0; i < 15; i++)
        {
            var before = foot.Position;
            App.Step();
            // A foot counts as standing when it is on the ground both before and after the step; a
            // foot in the air may move freely.
            if (before.Y > 0.001f || foot.Position.Y > 0.001f)
                continue;
            stood++;
            Assert.InRange(Vector3.Distance(before, foot.Position), 0, 0.01f);
        }

        // Without this bound the loop could pass with no standing step at all, or with feet that
        // never lift.
        Assert.InRange(stood, 3, 12);
    }

    [Fact]
    public void A_frozen_player_stays_and_one_who_falls_off_the_world_comes_back()
    {
        Sailor.SetFrozen(true, new Vector3(8, 0, 10));
        var place = Place;
        Walk(Key.Left, 0.5);
        Assert.Equal(place, Place);
        Sailor.SetFrozen(false);
        Sailor.Teleport(new Vector3(60, -21, 0));
        App.Run(1);
        Assert.Equal(new Vector3(8, 0, -4), Place);
    }

    [Fact]
    public void A_thought_is_typed_out_hides_again_and_comes_only_once()
    {
        var bubble = Sailor.thoughts!;
        Assert.True(bubble.ShowIfNotSeen("raft", "A bigger raft!", false, 5, THOUGHT));
        // A plain Show does not replace a line that is still up, so the first text must remain.
        bubble.Show("Something else", false, 5, SPEECH);
        App.Run(1);
        Assert.Equal((true, "A bigger raft!"), (bubble.visible, bubble.dialogText.Text));
        // 1 + 4.5 s is past the 5 s for which the line was asked to stay.
        App.Run(4.5);
        Assert.False(bubble.visible);
        Assert.False(bubble.ShowIfNotSeen("raft", "A bigger raft!", false, 5, THOUGHT));
        Assert.Equal(1, Preferences.GetInt("dialog-raft"));
    }

    [Fact]
    public void Lines_follow_each_other_and_end_with_their_speaker()
    {
        var lines = new List<string>();
        var ended = 0;
        Sailor.thoughts!.ShowSeries(["one", "two"], () => ended++, true, 5, SPEECH);
        // The half second keeps the samples, taken once a second, away from the moments when lines
        // change.
        App.Run(0.5);
        for (var i = 0; i < 12; i++)
        {
            lines.Add(Sailor.thoughts.visible ? Sailor.thoughts.dialog : "");
            App.Run(1);
        }

        // Twelve samples: five of a line, one empty for the pause, then the same again. The empty
        // ones show up as the double space and the trailing one.
        Assert.Equal("one one one one one  two two two two two ", string.Join(' ', lines));
        Assert.Equal(1, ended);
        Sailor.thoughts.ShowSeries(["three"], () => ended++, true, 5, SPEECH);
        Scenes.Destroy(Sailor.Object);
        // Longer than a line and its pause, so the callback would have run by now if the series
        // had outlived its speaker.
        App.Run(7);
        Assert.Equal(1, ended);
    }
}
