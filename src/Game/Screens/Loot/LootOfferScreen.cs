/// <summary>The base of the two loot animal offer screens, which give loot for a video or for free.</summary>
public abstract class LootOfferScreen : UICloseUpScreen
{
    protected const float TutorialReward = 100;

    private const string Placement = "RV_LootAnimal";

    private static readonly PerHost<SceneObject?> animal = new();

    public Label title = null!;
    public Image adIcon = null!;
    public Button Collect = null!;
    public bool isFreeReward;

    /// <summary>The animal that opened the screen.</summary>
    public static SceneObject? fromAnimal
    {
        get => animal.Value.OrNull();
        set => animal.Value = value;
    }

    protected override Button AcceptButton => Collect;

    protected override bool CanAccept => isFreeReward || SDKManager.Ads.IsRewardedVideoAvailable(Placement);

    public void OnClickGetLoot()
    {
        if (!TryAnswer())
            return;
        if (fromAnimal != null)
            LootAnimal.multiplier = 1;
        if (isFreeReward)
            Give();
        else
            ShowVideo(Placement, Give);
    }

    /// <summary>Pays the offered reward.</summary>
    protected abstract void Give();

    protected void Pay(float amount)
    {
        Currencies.money.Add(amount);
        if (isShowing)
            Hide();
        LootEffect.Show(amount);
    }

    /// <summary>Starts the offer. For free loot, the ad icon and the decline button are hidden.</summary>
    protected void Offer(bool isFree, Button declineButton)
    {
        Collect.Caption = isFree ? "GET FREE LOOT" : "GET LOOT";
        adIcon.Object.SetActive(!isFree);
        declineButton.Object.SetActive(!isFree);
        fromAnimal?.SetActive(false);
        // Free loot is part of the tutorial.
        if (isFree)
            FTUEManager.PointAt(Collect);
        BeginOffer();
    }

    protected override void OnClosing()
    {
        base.OnClosing();
        Scenes.Destroy(fromAnimal);
    }

    protected override void OnDeclined()
    {
        if (fromAnimal != null)
            LootAnimal.RaiseMultiplier();
    }
}
