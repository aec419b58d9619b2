using Code.ZPSDKControllers;

// Price and purchase: the player stands at a side of the locked tile and pays in instalments.
public abstract partial class BaseWorldSegment
{
    /// <summary>Seconds of game time from the first touch to the first payment.</summary>
    private const double FirstPaymentDelay = 0.5;

    private const double PaymentInterval = 0.1;

    /// <summary>Seconds of real time between the appearance of the tiles in <see cref="alsoUnlocks"/>.</summary>
    private const float LinkedUnlockInterval = 0.5f;

    private const float CoinHeight = 2;

    public SceneObject uiUnlockMoney = null!;
    public Image uiUnlockMoneyIcon = null!;
    public Sprite uiUnlockMoneySpecial = null!;
    public Label uiUnlockMoneyCost = null!;
    public SceneObject uiUnlockTiles = null!;
    public Image uiUnlockTileIcon = null!;
    public Sprite uiUnlockTileSpecial = null!;
    public Label uiUnlockTileCost = null!;

    private double lastPlayerTriggerTouch;
    private double lastPurchaseTick;

    /// <summary>Whether the tile was unlocked along with another one and has yet to appear.</summary>
    private bool isUnlockPending;

    /// <summary>The tile's price, including that of its building, which is inactive while the tile is locked.</summary>
    public float unlockCost
    {
        get
        {
            var basePrice = costOverride > 0 ? costOverride : (float)(GameBalanceManager.GetTileCostData(unlockID)?.unlockCost ?? 0);
            return (basePrice + (AnyBuilding?.unlockCost ?? 0)) * PrestigeManager.prestigeRaftUnlockCostModifier;
        }
    }

    /// <summary>Money paid toward the price.</summary>
    public double currentPaid { get; private set; }

    public bool isPlayerTouchingSideTrigger { get; private set; }

    public bool isPlayerTouchingCenterTrigger { get; private set; }

    private bool IsPayable => isPlayerTouchingSideTrigger && !isOwned && !isUnlockPending && MeetsUnlockRequirements();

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

    public void OnChildTriggerEnter(Collider trigger, Collider other)
    {
        if (SideOf(trigger, other) is { } side)
            OnPlayerEnterSide(side);
    }

    public void OnChildTriggerExit(Collider trigger, Collider other)
    {
        if (SideOf(trigger, other) is { } side)
            OnPlayerExitSide(side);
    }

    public void OnPlayerEnterSide(TileSide side)
    {
        if (!isPlayerTouchingSideTrigger && !isPlayerTouchingCenterTrigger)
            lastPlayerTriggerTouch = Clock.Time;
        isPlayerTouchingCenterTrigger = side == TileSide.CENTER;
        isPlayerTouchingSideTrigger = side != TileSide.CENTER;
    }

    public void OnPlayerExitSide(TileSide side)
    {
        if (side == TileSide.CENTER)
            isPlayerTouchingCenterTrigger = false;
        else
            isPlayerTouchingSideTrigger = false;
    }

    /// <summary>Whether the player is close enough to the required tile count for the requirement to be shown.</summary>
    private bool IsNearlyForSale(int owned)
    {
        var required = requireNumOwnedTiles;
        if (owned >= required || owned < (int)MathF.Floor(0.6f * required) || owned <= required - 15)
            return false;
        return required > 15 || owned > required - 2;
    }

    /// <summary>The side that a trigger belongs to; null if the other collider is not the player's.</summary>
    private TileSide? SideOf(Collider trigger, Collider other)
    {
        if (other.GetInParents<Player>() == null)
            return null;
        if (trigger.Object == triggers.right)
            return TileSide.RIGHT;
        if (trigger.Object == triggers.left)
            return TileSide.LEFT;
        if (trigger.Object == triggers.top)
            return TileSide.TOP;
        if (trigger.Object == triggers.bottom)
            return TileSide.BOTTOM;
        return trigger.Object == triggers.center ? TileSide.CENTER : null;
    }

    private void TakePayment()
    {
        var now = Clock.Time;
        if (now - lastPlayerTriggerTouch <= FirstPaymentDelay || now - lastPurchaseTick <= PaymentInterval || !IsPayable)
            return;
        if (Player.instance is not { currentSpeed: 0 } player)
            return;
        if (player.actions is { currentActionType: not CharacterActions.Action.NONE })
            return;
        var price = unlockCost;
        if (GetInstalment(price) is not { } step)
            return;
        Currencies.money.Add(-step);
        currentPaid += step;
        lastPurchaseTick = now;
        Save();
        FXManager.MakeCoin(player.Transform.Position, Transform.Position, CoinHeight);
        SoundManager.PlaySound(SoundManager.SoundEventType.COIN_COUNT);
        HapticUtil.LimitedHaptic();
        RefreshUI();
        if ((float)(currentPaid / price) >= 1)
            CompletePurchase();
    }

    /// <summary>The next instalment: a tenth of the price, or all remaining money if that is less; null if there is none.</summary>
    private static double? GetInstalment(float price)
    {
        var money = Currencies.money;
        var step = Math.Max(1, Math.Floor(price / 10.0));
        if (!money.CanAfford(step))
            step = Math.Floor(money.amount);
        return step >= 1 ? step : null;
    }

    private void CompletePurchase()
    {
        SetState(State.ACTIVE, notInitialLoad: true);
        onSegmentCreated.Invoke(this);
        Save();
        UIRatingScreen.instance?.AttemptShowRating();
        var delay = 0f;
        foreach (var linked in alsoUnlocks.Where(static tile => !tile.isOwned))
            linked.UnlockAfterDelay(delay += LinkedUnlockInterval);
        onWorldChanged.Invoke();
    }

    /// <summary>Saves the tile as owned immediately, so that a crash can't lose it, and activates it after a delay.</summary>
    private void UnlockAfterDelay(float delay)
    {
        isUnlockPending = true;
        Save();
        this.After(
            delay,
            () =>
            {
                // A prestige has reset the tile in the meantime.
                if (!isUnlockPending)
                    return;
                isUnlockPending = false;
                SetState(State.ACTIVE, notInitialLoad: true);
                onSegmentCreated.Invoke(this);
                onWorldChanged.Invoke();
                Save();
            }
        );
    }
}
