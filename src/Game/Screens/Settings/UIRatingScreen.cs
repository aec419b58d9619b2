/// <summary>Asks for a rating now and then.</summary>
public sealed class UIRatingScreen : UIBaseScreen
{
    /// <summary>The game's id in the store.</summary>
    public string googlePlayID = "";

    public List<SceneObject> filledStars = [];
    public int rating;

    public static UIRatingScreen? instance => SceneSingle<UIRatingScreen>.Current;

    public bool hasClickedRate
    {
        get => Preferences.GetInt("RatedApp") == 1;
        set => Preferences.SetInt("RatedApp", value ? 1 : 0);
    }

    /// <summary>In ticks of local time.</summary>
    public string nextReminderTime
    {
        get => Preferences.GetText("rate_reminder", "0");
        set => Preferences.SetText("rate_reminder", value);
    }

    public void AttemptShowRating() { } // TODO

    /// <param name="safe">No stars are chosen beforehand.</param>
    public void Show(bool safe) { } // TODO

    public void SetRating(int stars) { } // TODO

    public void OnClickStar(int index) => SetRating(index + 1);

    public void OnClickRate() { } // TODO

    public void OnClickLater() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIRatingScreen>.Current = this;
    }
}
