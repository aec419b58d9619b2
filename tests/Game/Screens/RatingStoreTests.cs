/*
 * Plays the rating prompt from a saved game with four and with five stars. Only five may bring up
 * the text about the store, and at that point the device must not have opened anything. Asking
 * once more afterwards must leave no screen over the game and the clock at normal speed.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Playtest;
using Driftrow.StandIns;

namespace Driftrow.Tests.Screens;

public sealed class RatingStoreTests
{
    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void Only_high_ratings_lead_to_the_store_and_nobody_is_asked_twice(int stars, bool opensStore)
    {
        using var app = SavedGame.Load(SavedGame.OneHour).Open().StartGame(AppOptions.Unattended with { Prepare = Prepare });
        app.ClickOn($"Star {stars}");
        app.ClickOn("Rate");
        app.Run(1);
        Assert.Empty(((RecordingDevice)app.Host.Platform.Device).Opened);
        Assert.Equal(opensStore, app.ScreenText.Contains("you could rate Driftrow"));
        // Only the five-star path leaves a screen behind, which must be gone before the second
        // attempt.
        if (opensStore)
            app.ClickOn("Close");
        app.Run(1);
        UIRatingScreen.instance!.AttemptShowRating();
        app.Run(1);
        Assert.False(Host.Current.Get<OpenScreens>().AnyCoversGame);
        Assert.Equal(1, Clock.Scale);

        static void Prepare(Phone phone)
        {
            phone.RemoteValues.Values["filtering_ratings"] = "true";
            Preferences.SetText("rate_reminder", "0");
        }
    }
}
