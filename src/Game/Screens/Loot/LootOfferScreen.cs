/// <summary>What both offers of the loot animal have in common: loot for a video, or free.</summary>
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
        if (!Accept())
            return;
        if (fromAnimal != null)
            LootAnimal.multiplier = 1;
        if (isFreeReward)
            Give();
        else
            Watch(Placement, Give);
    }

    /// <summary>Pays what the screen promised.</summary>
    protected abstract void Give();

    protected void Pay(float amount)
    {
        Currencies.money.Add(amount);
        if (isShowing)
            Hide();
        LootEffect.Show(amount);
    }

    /// <summary>Free loot has nothing to watch and no way to refuse it.</summary>
    protected void Offer(bool isFree, Button refuse)
    {
        Collect.Caption = isFree ? "GET FREE LOOT" : "GET LOOT";
        adIcon.Object.SetActive(!isFree);
        refuse.Object.SetActive(!isFree);
        fromAnimal?.SetActive(false);
        Ask();
    }

    protected override void OnDeclined()
    {
        if (fromAnimal != null)
            LootAnimal.RaiseMultiplier();
    }
}
