/// <summary>The loot animal's other offer: a base reward for closing it, more for a video.</summary>
public sealed class UILootScreenAlt : UIOfferScreen
{
    private const string Placement = "RV_LootAnimal";
    private const float TutorialReward = 100;
    private const float ShareOfUnlockValue = 0.35f;

    private static readonly PerHost<SceneObject?> animal = new();

    public Label multiplierAmountText = null!;
    public Label originalRewardText = null!;
    public Label newRewardText = null!;
    public Label description = null!;
    public Label title = null!;
    public Button Collect = null!;
    public Button noThanks = null!;
    public Image adIcon = null!;
    public bool isFreeReward;
    public int multiplier = 1;
    public float reward;

    public static UILootScreenAlt? instance => SceneSingle<UILootScreenAlt>.Current;

    /// <summary>The animal that opened the screen.</summary>
    public static SceneObject? fromAnimal
    {
        get => animal.Value.OrNull();
        set => animal.Value = value;
    }

    protected override Button AcceptButton => Collect;

    protected override bool CanAccept => isFreeReward || SDKManager.Ads.IsRewardedVideoAvailable(Placement);

    public void Show(string title, bool isFree)
    {
        base.Show();
        isFreeReward = isFree;
        reward = FTUEManager.isOnboarding ? TutorialReward : MathF.Floor(ShareOfUnlockValue * ResourceManager.highestResourceUnlockValue);
        multiplier = LootAnimal.multiplier switch
        {
            1 => 2,
            2 => 5,
            3 => 8,
            _ => multiplier,
        };
        originalRewardText.Text = Currency.Format(reward);
        multiplierAmountText.Text = $"{multiplier}x Coins!";
        newRewardText.Text = Currency.Format(reward * multiplier);
        description.Text = isFree ? "Click to get" : "Watch an ad to get";
        Collect.Caption = isFree ? "GET FREE LOOT" : "GET LOOT";
        adIcon.Object.SetActive(!isFree);
        noThanks.Object.SetActive(!isFree);
        fromAnimal?.SetActive(false);
        Ask();
    }

    public void OnClickGetLoot()
    {
        if (!Accept()) return;
        if (fromAnimal != null) LootAnimal.multiplier = 1;
        if (isFreeReward) Give();
        else Watch(Placement, Give);
    }

    public void OnClickClose() => Hide();

    protected override void OnDeclined()
    {
        Currencies.money.Add(reward);
        if (fromAnimal != null) LootAnimal.RaiseMultiplier();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UILootScreenAlt>.Current = this;
    }

    private void Give()
    {
        Currencies.money.Add(reward * multiplier);
        if (isShowing) Hide();
        LootEffect.Show(reward * multiplier);
    }
}
