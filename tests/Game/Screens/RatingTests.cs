/*
 * Checks how long the rating prompt stays away after it was dismissed, using the app that Busy
 * holds. xUnit makes a new instance for each test, so the constructor resets RatedApp each time.
 * Ask tries to show the prompt and runs half a second, after which isVisible tells the outcome.
 */
using Driftrow.Engine;
using Driftrow.Engine.Input;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Screens;

public sealed class RatingTests : IDisposable
{
    private readonly Busy raft = new();

    public RatingTests() => Preferences.SetInt("RatedApp", 0);

    private static UIRatingScreen Screen => UIRatingScreen.instance!;

    public void Dispose() => raft.Dispose();

    [Fact]
    public void Who_wants_to_rate_later_is_asked_a_day_later()
    {
        UIPrestige.instance!.Show();
        Ask();
        Assert.False(Screen.isVisible);
        UIPrestige.instance.HideInstant();
        Ask();
        Assert.True(Screen.isVisible);
        Assert.All(Screen.filledStars, static star => Assert.False(star.ActiveSelf));
        raft.App.PressKey(Key.Escape);
        raft.App.Run(0.5);
        // 23 hours are still too early; the 2 hours added below make 25 and pass the day.
        raft.App.Time.Advance(TimeSpan.FromHours(23).TotalSeconds);
        Ask();
        Assert.False(Screen.isVisible);
        raft.App.Time.Advance(TimeSpan.FromHours(2).TotalSeconds);
        Ask();
        Assert.True(Screen.isVisible);
    }

    [Fact]
    public void Who_answered_while_the_clock_was_a_year_ahead_is_asked_a_day_later_too()
    {
        raft.App.Time.JumpWallClock(TimeSpan.FromDays(365));
        Ask();
        raft.App.PressKey(Key.Escape);
        // The answer now lies a year ahead of the wall clock. Waiting for that moment to pass
        // would silence the prompt for a year, yet 25 hours must do.
        raft.App.Time.JumpWallClock(TimeSpan.FromDays(-365));
        Ask();
        Assert.False(Screen.isVisible);
        raft.App.Time.Advance(TimeSpan.FromHours(25).TotalSeconds);
        Ask();
        Assert.True(Screen.isVisible);
    }

    private void Ask()
    {
        Screen.AttemptShowRating();
        raft.App.Run(0.5);
    }
}
