/// <summary>A zone that activates once per visit after the player has stood in it for a moment, and shows the progress.</summary>
public abstract class DelayedZone : PlayerZone
{
    /// <summary>Seconds of game time until the zone activates.</summary>
    public float triggerActivationTime;

    /// <summary>Fills up while the player waits.</summary>
    public Image? triggerIndicator;

    public bool isWaiting = true;
    public float triggerElapsedTime;

    /// <summary>Lets the zone activate again during the same visit.</summary>
    public void Restart()
    {
        triggerElapsedTime = 0;
        isWaiting = true;
    }

    protected abstract void Activate();

    protected override void OnPlayerEnter() => Restart();

    protected override void OnPlayerStay()
    {
        // Don't activate while a screen blocks the game or a mini-game is running.
        if (!isWaiting || Host.Current.Get<OpenScreens>().AnyCoversGame || GameManager.isMinigameActive)
            return;
        triggerElapsedTime += Clock.Delta;
        SetProgress(triggerElapsedTime / triggerActivationTime);
        if (triggerElapsedTime <= triggerActivationTime)
            return;
        isWaiting = false;
        SetProgress(0);
        Activate();
    }

    protected override void OnPlayerLeave() => SetProgress(0);

    private void SetProgress(float amount)
    {
        if (triggerIndicator != null)
            triggerIndicator.FillAmount = amount;
    }
}
