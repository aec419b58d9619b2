/*
 * Checks three services that touch the device or the preferences: reminders scheduled while the
 * player is away, haptic pulses, and the flag that puts the player back once for each version. A
 * recording device keeps scheduled messages and pulses in lists, which the tests read and clear.
 * Leaving and returning are played by minimising and restoring the window, each followed by a
 * frame.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Foundation;

public sealed class ManagerTests : IDisposable
{
    private readonly RecordingDevice device = new();
    private readonly HeadlessApp app;

    public ManagerTests() => app = new HeadlessApp(platform: new HostPlatform { Device = device });

    public void Dispose() => app.Dispose();

    [Fact]
    public void Reminders_take_turns_and_are_withdrawn_when_the_player_is_back()
    {
        // With three texts, index 4 picks 4 % 3 = 1, which is "two".
        Preferences.SetInt("pushIndex", 4);
        var manager = new SceneObject("Notifications").Add<NotificationManager>(m =>
        {
            m.notificiations = [Text("one"), Text("two"), Text("three")];
            m.resourcesFullNotifications = Text("full");
        });
        app.Step();

        Leave();
        Assert.Equal(["two", "full"], device.Scheduled.Select(n => n.Title));
        // The reminder is due after 23 hours and the message about full resources after 4.
        Assert.Equal([23, 4], device.Scheduled.Select(n => (int)Math.Round((n.FireTime - Clock.Now).TotalHours)));
        Return();
        Assert.Empty(device.Scheduled);

        // Without reminders there is still the other message. Paused and then closed is one absence.
        manager.notificiations.Clear();
        Leave();
        app.Host.Quit();
        Assert.Equal(["2"], device.Scheduled.Select(n => n.Channel));
        // Two absences moved the index from 4 to 6. The one without reminders counts as well,
        // while quitting after leaving adds nothing.
        Assert.Equal(6, Preferences.GetInt("pushIndex"));
    }

    [Fact]
    public void Limited_pulses_keep_their_distance_in_game_time_and_all_heed_the_switch()
    {
        app.Step(10);
        // One request in each frame, 30 in all, ends in only 4 or 5 pulses.
        for (var i = 0; i < 30; i++)
        {
            HapticUtil.LimitedHaptic();
            app.Step();
        }

        Assert.InRange(device.Pulses.Count, 4, 5);
        device.Pulses.Clear();
        // A single call gives six pulses spread over time, so the list is cleared before it and
        // frames have to run before they are counted.
        HapticUtil.SuccessHaptic();
        app.Run(2);
        Assert.Equal(Enumerable.Repeat(HapticKind.Success, 6), device.Pulses);
        Preferences.SetInt("haptics_enabled", 0);
        HapticUtil.Haptic();
        Assert.Equal(6, device.Pulses.Count);
    }

    [Fact]
    public void The_player_is_put_back_once_for_each_version()
    {
        // Without a GameManager the flag reads true. One that asks for the reset makes it false
        // until it is set, and the answer is stored under a key with the version, so another
        // version has a key of its own.
        Assert.True(GameManager.hasPlayerResetPos);
        new SceneObject("Game").Add<GameManager>(m => m.resetPlayerPosWhenUpdate = true);
        Assert.False(GameManager.hasPlayerResetPos);
        GameManager.hasPlayerResetPos = true;
        Assert.True(GameManager.hasPlayerResetPos);
        Assert.Equal(1, Preferences.GetInt(AppInfo.Version + ".resetPos"));
    }

    private void Leave()
    {
        app.Window.IsMinimised = true;
        // The change of the window takes effect in a frame, not when the property is set.
        app.Step();
    }

    private void Return()
    {
        app.Window.IsMinimised = false;
        app.Step();
    }

    private static NotificationManager.NotificationText Text(string title) => new() { title = title };
}
