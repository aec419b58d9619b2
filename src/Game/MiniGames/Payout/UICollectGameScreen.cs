/// <summary>The screen of a mini-game that ends with the two collect buttons.</summary>
public abstract class UICollectGameScreen : UIBaseScreen
{
    public Button collectX3Button = null!;

    /// <summary>The ad placement whose availability enables the video button.</summary>
    protected abstract string CollectPlacement { get; }

    /// <summary>Whether the video adds enough to the plain reward.</summary>
    protected virtual bool IsWorthAVideo => true;

    /// <summary>The animator's boolean parameter that shows the buttons.</summary>
    protected virtual string CollectParameter => "CollectButton";

    public void ShowCollectButton()
    {
        collectX3Button.Interactable = IsWorthAVideo && SDKManager.Ads.IsRewardedVideoAvailable(CollectPlacement);
        anim?.SetBool(CollectParameter, true);
    }

    public void HideCollectButton() => anim?.SetBool(CollectParameter, false);
}
