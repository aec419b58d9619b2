using System.Collections;

/// <summary>The screen of diving and fishing: the hold meter with its feedback, depth, catch, money and the transition.</summary>
public abstract class UISeaGame : UICollectGameScreen
{
    private const float FeedbackDelay = 1,
        FeedbackFade = 1;

    public Label moneyDisplay = null!;
    public Label fishesDisplay = null!;

    /// <summary>Holds <see cref="fishesDisplay"/> and <see cref="steeringHint"/>.</summary>
    public SceneObject fishCounter = null!;
    public SceneObject steeringHint = null!;

    public ProgressBar distanceSlider = null!;
    public Label distanceText = null!;

    /// <summary>The overlay that hides the camera switch.</summary>
    public Image transitionImage = null!;

    /// <summary>The needle of the hold meter. The next two fields mark the ends of its range.</summary>
    public UiElement indicator = null!;
    public UiElement indicatorStart = null!;
    public UiElement indicatorEnd = null!;

    /// <summary>The animator's boolean parameter that shows the hold meter.</summary>
    protected abstract string MeterParameter { get; }

    protected abstract Label Feedback { get; }

    /// <summary>The word in the feedback: "Dive" or "Cast".</summary>
    protected abstract string ActionName { get; }

    public override void Show()
    {
        StopAllRoutines();
        transitionImage.Alpha = 0;
        Feedback.Alpha = 0;
        HideDepthMeter();
        HideMoney();
        HideCollectButton();
        SetFishes(0);
        ShowFishCounter(false);
        base.Show();
    }

    public void ShowDepthMeter() => anim?.SetBool("DepthMeter", true);

    public void HideDepthMeter() => anim?.SetBool("DepthMeter", false);

    public void ShowMoney() => anim?.SetBool("Money", true);

    public void HideMoney() => anim?.SetBool("Money", false);

    public void ShowFishCounter(bool isShown) => fishCounter.SetActive(isShown);

    public void SetDistance(float fraction, int metres)
    {
        distanceSlider.Value = fraction;
        distanceText.Text = metres + "m";
    }

    public void SetFishes(int count) => fishesDisplay.Text = count > 0 ? count.ToString() : "";

    public void SetMoney(double amount) => moneyDisplay.Text = "+" + Currency.Format(amount, 2, false);

    public void ShowTransition(float delay, float duration) => StartRoutine(PlayTransition(delay, duration));

    public IEnumerator PlayTransition(float delay, float duration) => FadeOut(transitionImage, delay, duration);

    internal void ShowMeter()
    {
        SetMeter(0);
        anim?.SetBool(MeterParameter, true);
    }

    internal void HideMeter() => anim?.SetBool(MeterParameter, false);

    internal void SetMeter(float fill) =>
        indicator.Position = Vector2.Lerp(indicatorStart.Position, indicatorEnd.Position, Math.Clamp(fill, 0, 1));

    /// <summary>Hides the meter and shows the feedback for the timing of the release.</summary>
    internal void Release(float fill)
    {
        HideMeter();
        ShowFeedback(fill, FeedbackDelay, FeedbackFade);
    }

    protected void ShowFeedback(float fill, float delay, float duration)
    {
        Feedback.Text = fill switch
        {
            > 0.4f and < 0.6f => $"Great {ActionName}!",
            > 0.25f and < 0.75f => $"Good {ActionName}",
            _ => $"Poor {ActionName}",
        };
        StartRoutine(FadeOut(Feedback, delay, duration));
    }

    private static IEnumerator FadeOut(UiElement element, float delay, float duration)
    {
        element.Alpha = 1;
        yield return Wait.Seconds(delay);
        for (var elapsed = 0f; elapsed < duration; )
        {
            elapsed += Clock.Delta;
            element.Alpha = Math.Max(0, 1 - (elapsed / duration));
            yield return null;
        }
    }
}
