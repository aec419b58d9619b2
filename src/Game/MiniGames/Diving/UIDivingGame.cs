/// <summary>The screen of the diving game.</summary>
public sealed class UIDivingGame : UISeaGame
{
    /// <summary>
    /// Starts as null despite its type, so it must be assigned before the base class reads it
    /// through Feedback.
    /// </summary>
    public Label diveFeedback = null!;

    public static UIDivingGame? instance => SceneSingleton<UIDivingGame>.Current;

    protected override string CollectPlacement => DivingGame.CollectPlacement;

    protected override string MeterParameter => "DiveMeter";

    protected override Label Feedback => diveFeedback;

    protected override string ActionName => "Dive";

    /// <summary>
    /// This and the public methods below only forward to members inherited from UISeaGame, so a
    /// change to their behaviour there also reaches the fishing screen.
    /// </summary>
    public void ShowDiveMeter() => ShowMeter();

    public void HideDiveMeter() => HideMeter();

    public void SetDiveProgress(float fill) => SetMeter(fill);

    public void ShowDiveFeedback(float fill, float delay, float duration) => ShowFeedback(fill, delay, duration);

    public void Dive(float fill) => Release(fill);

    protected override void OnCreated()
    {
        SceneSingleton<UIDivingGame>.Current = this;
        base.OnCreated();
    }
}
