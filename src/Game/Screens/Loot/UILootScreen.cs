/// <summary>The loot animal's offer.</summary>
public sealed class UILootScreen : LootOfferScreen
{
    private const float RewardFraction = 0.6f;
    private const float TurnTime = 0.5f;

    private static readonly Vector3 cameraOffset = new(0, 5, -6);

    public Label lootType = null!;
    public Label lootAmount = null!;
    public Sprite moneyIcon = null!;
    public Image lootIcon = null!;
    public Button NoThanks = null!;
    public Reward reward = new();

    public static UILootScreen? instance => SceneSingleton<UILootScreen>.Current;

    /// <summary>
    /// Set fromAnimal before calling this: Amount reads it for the multiplier, and Offer hides that
    /// animal.
    /// </summary>
    public void Show(string title, bool isFree)
    {
        base.Show();
        this.title.Text = title;
        isFreeReward = isFree;
        // The amount is fixed here because OnClickGetLoot resets LootAnimal.multiplier to 1 before
        // Give pays. The player thus receives exactly the sum on the label.
        reward = new Reward { amount = Amount() };
        lootIcon.Sprite = moneyIcon;
        lootType.Text = isFree ? "FREE!" : "Money";
        lootAmount.Text = "+" + Currency.Format(reward.amount);
        if (Player.instance is { } player)
            ShowPlayerCloseUp(player);
        Offer(isFree, NoThanks);
    }

    public void OnClickNoThanks() => Hide();

    protected override void Give() => Pay(reward.amount);

    protected override void OnClosing()
    {
        base.OnClosing();
        // Puts away the briefcase that ShowPlayerCloseUp took out; the player or the briefcase may
        // be gone by now.
        Player.instance?.briefcase.OrNull()?.SetActive(false);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UILootScreen>.Current = this;
    }

    private static float Amount()
    {
        // Onboarding pays a fixed reward, whatever is unlocked and whatever the multiplier.
        if (FTUEManager.isOnboarding)
            return TutorialReward;
        // With a highest unlock value of 500 the base is 300, and an animal with multiplier 2
        // raises it to 600. Without an animal the base is returned unrounded.
        var amount = RewardFraction * ResourceManager.highestResourceUnlockValue;
        return fromAnimal == null ? amount : MathF.Floor(amount * LootAnimal.multiplier);
    }

    /// <summary>Shows a close-up of the player turning to the camera with the briefcase.</summary>
    private void ShowPlayerCloseUp(Player player)
    {
        player.briefcase.OrNull()?.SetActive(true);
        LookAt(player.Transform, cameraOffset);
        // The start rotation is captured once, so each step blends between two fixed ends and the
        // turn stays even.
        var (from, to) = (player.Transform.Rotation, Angles.Yaw(180));
        SimpleAnimation.AnimateLinear(
            TurnTime,
            t =>
            {
                // The player may be destroyed before the half second is over.
                if (player.IsAlive())
                    player.Transform.Rotation = Quaternion.Slerp(from, to, t);
            }
        );
    }

    public sealed class Reward
    {
        public Type type;
        public ResourceManager.Type resource;
        public float amount = 1000;

        public enum Type
        {
            MONEY = 0,
            RESOURCES = 1,
        }
    }
}
