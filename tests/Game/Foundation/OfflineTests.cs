/*
 * Checks how long absences are measured and told. A tracker compares the present time with a stamp
 * kept in Preferences and passes the hours to a callback, which here fills the told list. Most
 * tests call the tracker directly and move the wall clock between two checks, while the last one
 * goes through the manager and a minimised window.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Foundation;

public sealed class OfflineTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly List<double> told = [];

    public void Dispose() => app.Dispose();

    /// <summary>
    /// 30 seconds are too short to tell, three days are cut to 12 hours, and a clock set back by an
    /// hour counts as no absence.
    /// </summary>
    [Theory]
    [InlineData(30, null)]
    [InlineData(2 * 3600, 2.0)]
    [InlineData(3 * 24 * 3600, 12.0)]
    [InlineData(-3600, null)]
    public void An_absence_is_told_once_within_its_bounds(int seconds, double? hours)
    {
        var tracker = Tracker();
        // The first check only leaves a stamp, the second tells the absence, and the third shows
        // that the stamp was renewed, because nothing is told twice.
        tracker.CheckOfflineTime();
        app.Time.JumpWallClock(TimeSpan.FromSeconds(seconds));
        tracker.CheckOfflineTime();
        tracker.CheckOfflineTime();

        Assert.Equal(hours == null ? [] : [hours.Value], told);
    }

    [Fact]
    public void A_journey_to_another_time_zone_is_no_absence()
    {
        var store = new MemoryPreferences();
        var noon = new DateTimeOffset(2026, 6, 1, 12, 0, 0, TimeSpan.Zero);
        // The second place is two hours later, but its local clock shows 23:00, eleven hours after
        // noon. Only 2 may be told.
        foreach (var place in new[] { noon, noon.AddHours(2).ToOffset(TimeSpan.FromHours(9)) })
        {
            using var there = new HeadlessApp(new ManualTime(place), new HostPlatform { Preferences = store });
            Tracker().CheckOfflineTime();
        }

        Assert.Equal([2.0], told);
    }

    [Fact]
    [ExpectsError("is no date")]
    public void A_damaged_stamp_counts_as_no_absence()
    {
        Preferences.SetText("offlineTime-hut", "yesterday");
        Tracker().CheckOfflineTime();
        Assert.Empty(told);
        // The unreadable stamp is replaced, so the next absence can be measured again.
        Assert.NotEqual("yesterday", Preferences.GetText("offlineTime-hut"));
    }

    [Fact]
    public void The_manager_tells_the_hours_in_the_background()
    {
        new SceneObject("all").Add<SimpleOfflineEarningsManager>(manager => manager.onOfflineEarnings = told.Add);
        app.Run(2);
        app.Window.IsMinimised = true;
        app.Step();
        // The clock has to jump while the window is minimised, because only that time counts as
        // absence. The frames around it add a little, hence the rounding below.
        app.Time.JumpWallClock(TimeSpan.FromHours(3));
        app.Window.IsMinimised = false;
        app.Step();

        Assert.Equal([3.0], told.ConvertAll(static hours => Math.Round(hours, 2)));
    }

    /// <summary>
    /// All trackers share the id "hut" and so the same stamp, even when they are different objects.
    /// </summary>
    private SimpleOfflineEarnings Tracker() => new("hut") { onOfflineEarnings = told.Add };
}
