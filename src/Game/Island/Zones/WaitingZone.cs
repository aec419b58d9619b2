/// <summary>Acts once for each visit, when the player has stood in it for a moment, and shows the wait.</summary>
public abstract class WaitingZone : PlayerZone
{
    /// <summary>Seconds of game time.</summary>
    public float triggerActivationTime;

    /// <summary>Fills up while the player waits.</summary>
    public Image? triggerIndicator;

    public bool isWaiting = true;
    public float triggerElapsedTime;

    protected abstract void Act();

    protected override void OnPlayerEnter()
    {
        triggerElapsedTime = 0;
        isWaiting = true;
    }

    protected override void OnPlayerStay()
    {
        // Nothing opens above an offer that the player has yet to answer, nor in a game that is played on the deck.
        if (!isWaiting || Host.Current.Get<OpenScreens>().CoverGame || GameManager.isMinigameActive)
            return;
        triggerElapsedTime += Clock.Delta;
        Fill(triggerElapsedTime / triggerActivationTime);
        if (triggerElapsedTime <= triggerActivationTime)
            return;
        isWaiting = false;
        Fill(0);
        Act();
    }

    protected override void OnPlayerLeave() => Fill(0);

    private void Fill(float amount)
    {
        if (triggerIndicator != null)
            triggerIndicator.FillAmount = amount;
    }
}
