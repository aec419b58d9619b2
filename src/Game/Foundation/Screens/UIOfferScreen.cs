/// <summary>
/// A screen with an offer that is answered once per showing. The buttons are disabled while an answer is processed, and closing the screen
/// without an answer declines the offer.
/// </summary>
public abstract class UIOfferScreen : UIBaseScreen
{
    private const double TimeBetweenChecks = 0.5;

    private bool isAwaitingAnswer;
    private double nextCheck;

    /// <summary>The accept button; enabled while <see cref="CanAccept"/> is true.</summary>
    protected virtual Button? AcceptButton => null;

    protected virtual bool CanAccept => true;

    protected virtual void OnDeclined() { }

    /// <summary>Updates the displayed offer. Called when the offer starts and twice a second until it is answered.</summary>
    protected virtual void RefreshOffer() { }

    /// <summary>Starts waiting for an answer; subclasses call it when they open the screen.</summary>
    protected void BeginOffer()
    {
        isAwaitingAnswer = true;
        EnableButtons();
        RefreshAcceptButton();
    }

    /// <summary>Marks the offer as answered and disables the buttons; returns false if it was already answered.</summary>
    protected bool TryAnswer()
    {
        if (!isAwaitingAnswer)
            return false;
        isAwaitingAnswer = false;
        EnableButtons(false);
        return true;
    }

    /// <summary>Shows the rewarded video for an accepted offer. If it is not watched to the end, the player can choose again.</summary>
    protected void ShowVideo(string placement, Action whenWatched) =>
        SDKManager.Ads.ShowRewardedVideo(
            placement,
            watched =>
            {
                if (watched)
                    whenWatched();
                else
                    RepeatOffer();
            }
        );

    /// <summary>Lets the player choose again, for example after an unfinished video. Declines the offer if the screen has closed.</summary>
    protected void RepeatOffer()
    {
        if (!this.IsAlive())
            return;
        if (isShowing)
            BeginOffer();
        else
            OnDeclined();
    }

    protected override void OnFrame()
    {
        if (isAwaitingAnswer && Clock.Realtime >= nextCheck)
            RefreshAcceptButton();
    }

    protected override void OnClosing()
    {
        if (TryAnswer())
            OnDeclined();
    }

    private void RefreshAcceptButton()
    {
        nextCheck = Clock.Realtime + TimeBetweenChecks;
        if (AcceptButton is { } button)
            button.Interactable = CanAccept;
        RefreshOffer();
    }
}
