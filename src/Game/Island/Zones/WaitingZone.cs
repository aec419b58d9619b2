/// <summary>Acts once for each visit, when the player has stood in it for a moment, and shows the wait.</summary>
public abstract class WaitingZone : PlayerZone
{
    private static readonly PerHost<WaitingZone?> entered = new();

    /// <summary>Seconds of game time.</summary>
    public float triggerActivationTime;

    /// <summary>Fills up while the player waits.</summary>
    public Image? triggerIndicator;

    public bool isWaiting = true;
    public float triggerElapsedTime;

    /// <summary>Whether the player waits to be served somewhere, or looks at what is offered there. A helper is paid when the menu has left.</summary>
    public static bool isServing => entered.Value.OrNull() is { } zone && (zone.isWaiting || Host.Current.Get<OpenScreens>().Top != null || GameManager.isUIActive);

    protected abstract void Act();

    protected override void OnPlayerEnter() => (entered.Value, triggerElapsedTime, isWaiting) = (this, 0, true);

    protected override void OnPlayerStay()
    {
        // Nothing opens above an offer that the player has yet to answer.
        if (!isWaiting || Host.Current.Get<OpenScreens>().CoverGame) return;
        triggerElapsedTime += Clock.Delta;
        Fill(triggerElapsedTime / triggerActivationTime);
        if (triggerElapsedTime <= triggerActivationTime) return;
        isWaiting = false;
        Fill(0);
        Act();
    }

    protected override void OnPlayerLeave()
    {
        if (entered.Value == this) entered.Value = null;
        Fill(0);
    }

    private void Fill(float amount)
    {
        if (triggerIndicator != null) triggerIndicator.FillAmount = amount;
    }
}
