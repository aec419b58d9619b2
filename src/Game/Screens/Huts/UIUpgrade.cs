using System.Globalization;

/// <summary>A row that shows an upgrade and sells its next level, for money or for a video.</summary>
public class UIUpgrade : Component
{
    private const string Placement = "RV_UnaffordableUpgrade";

    public Upgrade? upgrade;

    /// <summary>Buys the next level: with a video if one is offered, otherwise with money.</summary>
    public Button buyButton = null!;

    public Label? upgradeName;
    public Label level = null!;
    public Label price = null!;

    /// <summary>The coin beside the price.</summary>
    public SceneObject? priceIcon;

    public Label rvPrice = null!;
    public Label? affect;
    public Image icon = null!;

    /// <summary>The controls shown when the next level is offered for a video.</summary>
    public SceneObject rvSetup = null!;

    /// <summary>The controls shown when the next level costs money. They may be a separate button.</summary>
    public SceneObject nonRvSetup = null!;

    /// <summary>Whether the next video offer is granted without showing a video.</summary>
    public bool isFreeRV;

    /// <summary>Whether the next level is offered for a video.</summary>
    public bool isRVOffered { get; private set; }

    public bool isMaxed => upgrade is { isMaxed: true };

    /// <summary>The button that takes money only, in rows that have one beside <see cref="buyButton"/>.</summary>
    protected Button? MoneyButton { get; private set; }

    protected bool CanPay => upgrade != null && Currencies.money.CanAfford(upgrade.GetCost());

    public void Init(Upgrade upgrade)
    {
        this.upgrade = upgrade;
        SetOffer(wantsVideo: false);
        buyButton.Clicked.RemoveAll();
        buyButton.Clicked.Add(OnClickBuy);
        // One press must never reach two handlers.
        MoneyButton = nonRvSetup.Get<Button>() is { } own && own != buyButton ? own : null;
        MoneyButton?.Clicked.RemoveAll();
        MoneyButton?.Clicked.Add(BuyForMoney);
        Refresh();
        Currencies.money.onChanged.Remove(Refresh);
        Currencies.money.onChanged.Add(Refresh);
    }

    public virtual void Refresh()
    {
        if (upgrade == null)
            return;
        DecideOffer(upgrade);
        var cost = Currency.Format(upgrade.GetCost());
        if (upgradeName != null)
            upgradeName.Text = upgrade.displayName;
        if (affect != null)
            affect.Text = upgrade.GetAffectString();
        level.Text = $"Level {upgrade.level + 1}";
        price.Text = isMaxed ? "MAX" : cost;
        priceIcon?.SetActive(!isMaxed);
        rvPrice.Text = $"(was {cost})";
        icon.Sprite = upgrade.icon;
        buyButton.Interactable = !isMaxed && (isRVOffered || CanPay);
        if (MoneyButton != null)
            MoneyButton.Interactable = !isMaxed && CanPay;
        rvSetup.SetActive(isRVOffered && !isMaxed);
        nonRvSetup.SetActive(!isRVOffered || isMaxed);
    }

    public virtual void CompletePurchase()
    {
        SetOffer(wantsVideo: false);
        HapticUtil.Haptic(HapticKind.LightImpact);
        Get<Animator>()?.Play("LevelUp", at: 0);
        Refresh();
    }

    protected static string FormatNumber(float value) => value.ToString("G7", CultureInfo.InvariantCulture);

    protected override void OnDestroyed() => Currencies.money.onChanged.Remove(Refresh);

    private void DecideOffer(Upgrade upgrade)
    {
        if (upgrade.rvBehaviour == Upgrade.RVBehaviour.NO_RV)
            return;
        var wantsVideo =
            upgrade.level >= upgrade.rvMinLevel
            && upgrade.rvBehaviour switch
            {
                Upgrade.RVBehaviour.RV_EVERY_X_LEVELS => upgrade.rvFrequency != 0 && (upgrade.level + 1) % upgrade.rvFrequency == 0,
                _ => !CanPay,
            };
        SetOffer(wantsVideo);
    }

    /// <summary>Offers the next level for a video if that is wanted and a video is available, otherwise for money.</summary>
    private void SetOffer(bool wantsVideo)
    {
        isRVOffered = wantsVideo && SDKManager.Ads.IsRewardedVideoAvailable(Placement);
        rvSetup.SetActive(isRVOffered);
        nonRvSetup.SetActive(!isRVOffered);
    }

    private void OnClickBuy()
    {
        if (!isRVOffered)
        {
            BuyForMoney();
        }
        else if (isFreeRV)
        {
            isFreeRV = !TryGrantLevel(upgrade!);
        }
        else
        {
            // The row may be destroyed before the video ends; the level is still granted.
            var offered = upgrade!;
            SDKManager.Ads.ShowRewardedVideo(Placement, watched => _ = watched && TryGrantLevel(offered));
        }
    }

    private void BuyForMoney()
    {
        if (!CanPay || upgrade is not { } bought)
            return;
        var cost = bought.GetCost();
        if (!bought.AddProgress(1))
            return;
        Currencies.money.Add(-cost);
        CompletePurchase();
    }

    private bool TryGrantLevel(Upgrade offered)
    {
        if (!offered.AddProgress(1))
            return false;
        if (this.IsAlive())
            CompletePurchase();
        return true;
    }
}
