/// <summary>The alternative loot animal offer: a base reward for closing it, or a multiple for watching a video.</summary>
public sealed class UILootScreenAlt : LootOfferScreen
{
    private const float RewardFraction = 0.35f;

    public Label multiplierAmountText = null!;
    public Label originalRewardText = null!;
    public Label newRewardText = null!;
    public Label description = null!;
    public Button noThanks = null!;
    public int multiplier = 1;
    public float reward;

    public static UILootScreenAlt? instance => SceneSingleton<UILootScreenAlt>.Current;

    public void Show(string title, bool isFree)
    {
        base.Show();
        isFreeReward = isFree;
        // Floored before it is multiplied, so the larger offer is a whole multiple of the base
        // reward.
        reward = FTUEManager.isOnboarding ? TutorialReward : MathF.Floor(RewardFraction * ResourceManager.highestResourceUnlockValue);
        // Each raise of the animal's multiplier leads to a better offer; any value outside 1 to 3
        // keeps the multiple of the previous offer. With a highest unlock value of 1000 and an
        // animal multiplier of 2, the base is 350 and the video pays 5 * 350 = 1750.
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
        Offer(isFree, noThanks);
    }

    public void OnClickClose() => Hide();

    protected override void Give() => Pay(reward * multiplier);

    protected override void OnDeclined()
    {
        // Declining still pays the base reward; the base class then raises the multiplier if an
        // animal opened the screen.
        Currencies.money.Add(reward);
        base.OnDeclined();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UILootScreenAlt>.Current = this;
    }
}
