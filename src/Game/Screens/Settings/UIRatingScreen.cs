using System.Globalization;
using Norvella.CrossPromo;
using Norvella.CrossPromo.Android;

/// <summary>The dialog that periodically asks the player to rate the game.</summary>
public sealed class UIRatingScreen : UIBaseScreen
{
    /// <summary>The URL prefix of the game's store page; the app id is appended.</summary>
    private const string StorePage = "market://details?id=";

    private const int MaxStars = 5;

    /// <summary>The game's id in the store.</summary>
    public string googlePlayID = "";

    /// <summary>The filled star images, in order.</summary>
    public List<SceneObject> filledStars = [];

    [Range(0, MaxStars)]
    public int rating;

    public static UIRatingScreen? instance => SceneSingleton<UIRatingScreen>.Current;

    public bool hasClickedRate
    {
        get => Preferences.GetInt("RatedApp") == 1;
        set => Preferences.SetInt("RatedApp", value ? 1 : 0);
    }

    /// <summary>The earliest time of the next prompt, in ticks of local time.</summary>
    public string nextReminderTime
    {
        get => Preferences.GetText("rate_reminder", "0");
        set => Preferences.SetText("rate_reminder", value);
    }

    /// <summary>Shows the dialog if fish is unlocked, the player has not rated yet, and the reminder time has passed.</summary>
    public void AttemptShowRating()
    {
        if (hasClickedRate)
            return;
        if (SDKManager.Manager.reviewMode && SDKManager.RemoteConfig.GetParameter("rating_disabled_when_reviewing", true))
            return;
        if (!SDKManager.RemoteConfig.GetParameter("RATEME_ENABLED", true))
            return;
        if (ResourceManager.GetData(ResourceManager.Type.FISH) is not { resourceUnlocked: true })
            return;
        Show(safe: SDKManager.RemoteConfig.GetParameter("RATEME_VERSION", 1) == 1);
    }

    /// <param name="safe">If false, five stars are preselected.</param>
    public void Show(bool safe)
    {
        if (!IsReminderDue() || Host.Current.Get<OpenScreens>().AnyCoversGame || GameManager.isMinigameActive)
            return;
        if (!safe)
        {
            // Play the click sound that pressing a star would have played.
            SoundManager.PlaySound(SoundManager.SoundEventType.CLICK);
            SetRating(MaxStars);
        }

        EnableButtons();
        base.Show();
    }

    public void SetRating(int stars)
    {
        rating = stars;
        for (var i = 0; i < filledStars.Count; i++)
            filledStars[i].SetActive(i < stars);
    }

    public void OnClickStar(int index) => SetRating(index + 1);

    public void OnClickRate()
    {
        EnableButtons(false);
        hasClickedRate = true;
        var isFiltered =
            SDKManager.RemoteConfig.GetParameter("filtering_ratings", false)
            && rating <= SDKManager.RemoteConfig.GetParameter("rating_filter_value", 4);
        if (!isFiltered)
            AndroidStore.OpenStore(StorePackages.GooglePlay, StorePage + Uri.EscapeDataString(googlePlayID), overlayMode: false);
        Hide();
    }

    public void OnClickLater()
    {
        EnableButtons(false);
        Postpone();
        Hide();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIRatingScreen>.Current = this;
    }

    protected override void OnStarted()
    {
        if (SDKManager.RemoteConfig.isReady)
            AttemptShowRating();
        else
            SDKManager.RemoteConfig.onRemoteConfigFetched.Add(AttemptShowRating);
    }

    protected override void OnDestroyed() => SDKManager.RemoteConfig.onRemoteConfigFetched.Remove(AttemptShowRating);

    private static TimeSpan ReadInterval() => TimeSpan.FromSeconds(SDKManager.RemoteConfig.GetParameter("RATEME_INTERVAL", 86400));

    private void Postpone() => nextReminderTime = (Clock.Now + ReadInterval()).Ticks.ToString(CultureInfo.InvariantCulture);

    private bool IsReminderDue()
    {
        var ticksLeft = ReminderTicks() - Clock.Now.Ticks;
        if (ticksLeft < 0)
            return true;
        // A time further away than one interval was stored while the clock was ahead.
        if (ticksLeft > ReadInterval().Ticks)
            Postpone();
        return false;
    }

    private long ReminderTicks()
    {
        if (long.TryParse(nextReminderTime, NumberStyles.Integer, CultureInfo.InvariantCulture, out var ticks))
            return ticks;
        EngineLog.Error($"The stored time of the next reminder is no number: {nextReminderTime}");
        return 0;
    }
}
