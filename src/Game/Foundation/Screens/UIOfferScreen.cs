/// <summary>
/// A screen with an offer that is answered once per showing. The buttons are disabled while an answer is processed, and closing the screen
/// without an answer declines the offer.
/// </summary>
public abstract class UIOfferScreen : UIBaseScreen
{
    private const double TimeBetweenChecks = 0.5;

    private bool isWaiting;
    private double nextCheck;

    /// <summary>The accept button; enabled while <see cref="CanAccept"/> is true.</summary>
    protected virtual Button? AcceptButton => null;

    protected virtual bool CanAccept => true;

    protected virtual void OnDeclined() { }

    /// <summary>Updates the displayed offer. Called when the offer starts and twice a second until it is answered.</summary>
    protected virtual void RefreshOffer() { }

    /// <summary>Starts waiting for an answer; subclasses call it when they open the screen.</summary>
    protected void Ask()
    {
        isWaiting = true;
        EnableButtons();
        CheckAccept();
    }

    /// <summary>Marks the offer as answered and disables the buttons; returns false if it was already answered.</summary>
    protected bool Accept()
    {
        if (!isWaiting)
            return false;
        isWaiting = false;
        EnableButtons(false);
        return true;
    }

    /// <summary>Shows the rewarded video for an accepted offer. If it is not watched to the end, the player can choose again.</summary>
    protected void Watch(string placement, Action whenWatched) =>
        SDKManager.Ads.ShowRewardedVideo(
            placement,
            watched =>
            {
                if (watched)
                    whenWatched();
                else
                    AskAgain();
            }
        );

    /// <summary>Lets the player choose again, for example after an unfinished video. Declines the offer if the screen has closed.</summary>
    protected void AskAgain()
    {
        if (!this.IsAlive())
            return;
        if (isShowing)
            Ask();
        else
            OnDeclined();
    }

    protected override void OnFrame()
    {
        if (isWaiting && Clock.Realtime >= nextCheck)
            CheckAccept();
    }

    protected override void OnLeaving()
    {
        if (Accept())
            OnDeclined();
    }

    private void CheckAccept()
    {
        nextCheck = Clock.Realtime + TimeBetweenChecks;
        if (AcceptButton is { } button)
            button.Interactable = CanAccept;
        RefreshOffer();
    }
}
