using Code.ZPSDKControllers;

/// <summary>The tile's price and its price labels.</summary>
public abstract partial class BaseWorldSegment
{
    public SceneObject uiUnlockMoney = null!;
    public Image uiUnlockMoneyIcon = null!;
    public Sprite uiUnlockMoneySpecial = null!;
    public Label uiUnlockMoneyCost = null!;
    public SceneObject uiUnlockTiles = null!;
    public Image uiUnlockTileIcon = null!;
    public Sprite uiUnlockTileSpecial = null!;
    public Label uiUnlockTileCost = null!;

    private Building? anyBuilding;
    private int cachedContentVersion = -1;

    /// <summary>The tile's active building, if any.</summary>
    public Building? building =>
        AnyBuilding is { } any
            ? any.Object.IsActive
                ? any
                : GetInChildren<Building>()
            : null;

    public bool hasBuilding => building != null;

    /// <summary>The tile's price, including that of its building, which is inactive while the tile is locked.</summary>
    public float unlockCost
    {
        get
        {
            var basePrice = costOverride > 0 ? costOverride : (float)(GameBalanceManager.GetTileCostData(unlockID)?.unlockCost ?? 0);
            return (basePrice + (AnyBuilding?.unlockCost ?? 0)) * PrestigeManager.prestigeRaftUnlockCostModifier;
        }
    }

    /// <summary>The tile's first building, active or not. Cached until the tile's hierarchy changes.</summary>
    private Building? AnyBuilding
    {
        get
        {
            if (cachedContentVersion == Transform.ContentVersion)
                return anyBuilding;
            cachedContentVersion = Transform.ContentVersion;
            return anyBuilding = GetInChildren<Building>(includeInactive: true);
        }
    }

    public bool MeetsUnlockRequirements() => numOwnedTiles >= requireNumOwnedTiles;

    public void RefreshUI()
    {
        var owned = numOwnedTiles;
        var isForSale = !isOwned && owned >= requireNumOwnedTiles;
        var showsRequirement = !isOwned && IsNearlyForSale(owned);
        uiUnlockMoney.SetActive(isForSale);
        uiUnlockTiles.SetActive(showsRequirement);
        if (!isForSale && !showsRequirement)
            return;
        if (RemoteParameters.useUnlockHint && AnyBuilding != null)
        {
            uiUnlockTileIcon.Sprite = uiUnlockTileSpecial;
            uiUnlockMoneyIcon.Sprite = uiUnlockMoneySpecial;
        }

        if (isForSale)
            uiUnlockMoneyCost.Text = Currency.Format(unlockCost - currentPaid);
        else
            uiUnlockTileCost.Text = $"{owned} / {requireNumOwnedTiles}";
    }

    /// <summary>Whether the player is close enough to the required tile count for the requirement to be shown.</summary>
    private bool IsNearlyForSale(int owned)
    {
        var required = requireNumOwnedTiles;
        if (owned >= required || owned < (int)MathF.Floor(0.6f * required) || owned <= required - 15)
            return false;
        return required > 15 || owned > required - 2;
    }
}
