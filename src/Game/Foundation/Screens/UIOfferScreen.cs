/// <summary>
/// A question to the player. It is answered once for each time it opens: while an answer takes effect the buttons are
/// locked, and a screen that leaves without one counts as declined.
/// </summary>
public abstract class UIOfferScreen : UIBaseScreen
{
    private const double TimeBetweenChecks = 0.5;

    private bool isWaiting;
    private double nextCheck;

    /// <summary>The button that accepts; it can be pressed while <see cref="CanAccept"/>.</summary>
    protected virtual Button? AcceptButton => null;

    protected virtual bool CanAccept => true;

    protected virtual void OnDeclined() { }

    /// <summary>Brings what the offer shows up to date: when it is made, and twice a second while it waits.</summary>
    protected virtual void RefreshOffer() { }

    /// <summary>Waits for an answer; called by whoever opens the screen.</summary>
    protected void Ask()
    {
        isWaiting = true;
        EnableButtons();
        CheckAccept();
    }

    /// <summary>Takes the answer; false when there was one already.</summary>
    protected bool Accept()
    {
        if (!isWaiting)
            return false;
        isWaiting = false;
        EnableButtons(false);
        return true;
    }

    /// <summary>Shows the video that an accepted offer asks for. Who does not watch it to the end may choose again.</summary>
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

    /// <summary>Nothing came of the answer, as when a video was not watched: the player may choose again.</summary>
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
