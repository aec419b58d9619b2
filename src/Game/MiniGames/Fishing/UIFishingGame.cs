/// <summary>The screen of the fishing game.</summary>
public sealed class UIFishingGame : UISeaGame
{
    public Label castFeedback = null!;

    public static UIFishingGame? instance => SceneSingleton<UIFishingGame>.Current;

    /// <summary>
    /// FishingGame builds its PayoutChoice from the same constant, so the screen and the payout
    /// keep naming one placement.
    /// </summary>
    protected override string CollectPlacement => FishingGame.CollectPlacement;

    protected override string MeterParameter => "CastMeter";

    protected override Label Feedback => castFeedback;

    protected override string ActionName => "Cast";

    public void ShowCastMeter() => ShowMeter();

    public void HideCastMeter() => HideMeter();

    public void SetCastStrength(float fill) => SetMeter(fill);

    public void ShowCastFeedback(float fill, float delay, float duration) => ShowFeedback(fill, delay, duration);

    public void ReleaseCast(float fill) => Release(fill);

    protected override void OnCreated()
    {
        // Set before the base set-up, so code that runs during it already finds this screen
        // through instance. A screen created later takes over the slot.
        SceneSingleton<UIFishingGame>.Current = this;
        base.OnCreated();
    }
}
