/// <summary>The choice at the end of a mini-game: the plain reward, or a larger one for a video. It is made once per game.</summary>
/// <param name="videoPlacement">Placement of the rewarded video.</param>
/// <param name="interstitialPlacement">Placement of the interstitial that follows the plain choice.</param>
public sealed class CollectChoice(string videoPlacement, string interstitialPlacement)
{
    private const int VideoFactor = 3;

    private bool canCollect;

    /// <summary>Allows one collect; called when a game starts.</summary>
    public void Reset() => canCollect = true;

    /// <summary>Pays an amount of money, three times for a watched video.</summary>
    /// <inheritdoc cref="Collect"/>
    public bool CollectMoney(bool isTimesThree, double amount, Action? afterwards = null) =>
        Collect(isTimesThree, watched => Currencies.money.Add(watched ? amount * VideoFactor : amount), afterwards);

    /// <param name="withVideo">Whether the player chose the video.</param>
    /// <param name="grant">Grants the reward; receives whether a video was watched to its end.</param>
    /// <param name="afterwards">Runs when the reward has been given.</param>
    /// <returns>False when this game's reward was collected already.</returns>
    public bool Collect(bool withVideo, Action<bool> grant, Action? afterwards = null)
    {
        if (!canCollect)
            return false;
        canCollect = false;
        if (withVideo)
        {
            SDKManager.Ads.ShowRewardedVideo(
                videoPlacement,
                watched =>
                {
                    Grant(watched);
                    afterwards?.Invoke();
                }
            );
            return true;
        }

        Grant(false);
        SDKManager.Ads.ShowInterstitial(interstitialPlacement);
        afterwards?.Invoke();
        return true;

        void Grant(bool watched)
        {
            // Quitting before the game has ended must not allow another one for free.
            RaftMinigameManager.instance?.activeMinigame?.Save();
            grant(watched);
        }
    }
}
