/// <summary>The station where the player pays for a broken tile and then repairs it by hammering.</summary>
public sealed class RepairWorldSegment : Component
{
    private const float FullHealth = 100;
    private const float RepairPerHit = 10;
    private const float WorkingSpeed = 0.4f;

    /// <summary>Seconds of real time between two payments.</summary>
    private const float PaymentInterval = 0.1f;

    private const float CoinHeight = 2;

    public ActionTrigger? action;

    /// <summary>The repair progress.</summary>
    public Health health = null!;

    public SceneObject repairCostUI = null!;
    public Label repairCostAmountLeft = null!;
    public bool paidFor;

    /// <summary>Whether a batch of payments is under way.</summary>
    public bool animating;

    /// <summary>Whether the player stands at the station.</summary>
    public bool canPay;

    public double costToRepair;
    public double currentPaid;

    private BaseWorldSegment segment = null!;

    /// <summary>The amount of each payment of the current batch. It drops for the rest of the batch if money runs short.</summary>
    private double instalment;

    private string StorageKey => "world.repair" + segment.id;

    public bool AllowUse(BaseCharacter character) => character is Player && segment.state == BaseWorldSegment.State.BROKEN;

    public void Begin(BaseCharacter character)
    {
        if (segment.state != BaseWorldSegment.State.BROKEN)
            return;
        character.speedModifier = WorkingSpeed;
        canPay = !paidFor;
    }

    public void End(BaseCharacter character)
    {
        canPay = false;
        character.speedModifier = 1;
    }

    /// <summary>
    /// Schedules a batch of payments, unless one is under way or the price is paid. Called in every frame while the player is at the station.
    /// </summary>
    public void PayToRepair()
    {
        if (paidFor || animating)
            return;
        repairCostUI.SetActive(true);
        var remaining = costToRepair - currentPaid;
        instalment = Math.Min(Math.Max(1, Math.Ceiling(costToRepair / 10)), remaining);
        // One more than the quotient, for the remainder. Once the price is paid, a payment does nothing.
        var count = remaining >= 1 ? (int)(remaining / instalment) + 1 : 0;
        for (var i = 1; i <= count; i++)
            this.After(i * PaymentInterval, PayInstalment);
        if (costToRepair == 0)
            CompletePayment();
        animating = true;
        this.After(count * PaymentInterval, () => animating = false);
    }

    /// <summary>Applies one hammer hit, which repairs only once the price is paid.</summary>
    public void DoRepair(BaseCharacter character)
    {
        if (paidFor)
        {
            repairCostUI.SetActive(false);
            health.Heal(RepairPerHit);
            SoundManager.PlaySound(SoundManager.SoundEventType.CHOP_TREE);
        }
        else if (!Currencies.money.CanAfford(costToRepair - currentPaid))
        {
            UIHudScreen.moneyFlashRed();
        }
    }

    /// <summary>Restores the tile and resets the station for the next repair.</summary>
    public void OnFixed()
    {
        action!.Cancel();
        segment.SetState(BaseWorldSegment.State.ACTIVE, notInitialLoad: true);
        segment.Save();
        resetSave();
        health.SetMaxHealth(FullHealth, alsoSetHP: false);
        health.SetHealth(0);
        repairCostUI.SetActive(true);
        ShowRemainingCost();
        this.After(0, action.Resume);
    }

    public void Save() =>
        Preferences.SetText(
            StorageKey,
            RecordJson.Write(
                new SaveData
                {
                    id = segment.id,
                    currentPaid = currentPaid,
                    paidFor = paidFor,
                }
            )
        );

    public void Load()
    {
        if (!StoredText.TryRead<SaveData>(Preferences.GetText(StorageKey), out var stored) || stored == null)
            return;
        currentPaid = stored.currentPaid >= 0 ? stored.currentPaid : 0;
        paidFor = stored.paidFor;
    }

    public void resetSave()
    {
        currentPaid = 0;
        paidFor = false;
        Save();
    }

    protected override void OnCreated()
    {
        segment = GetInParents<BaseWorldSegment>()!;
        health.Setup(FullHealth, onFullyHealed: OnFixed).SetHealth(0);
        action = Object
            .Add<ActionTrigger>()
            .Setup(CharacterActions.Action.REPAIR, CharacterAnimation.Type.REPAIR)
            .SetupAnimationHit(DoRepair)
            .SetupAllowUse(AllowUse)
            .SetupBeginEnd(Begin, End);
    }

    protected override void OnStarted()
    {
        costToRepair = MathF.Ceiling(segment.unlockCost * 0.25f);
        Load();
        ShowRemainingCost();
        if (paidFor)
            repairCostUI.SetActive(false);
    }

    protected override void OnFrame()
    {
        if (canPay)
            PayToRepair();
    }

    private void PayInstalment()
    {
        var money = Currencies.money;
        if (!money.CanAfford(instalment))
            instalment = Math.Floor(money.amount);
        if (paidFor || Player.isSteering || !money.CanAfford(instalment))
            return;
        money.Add(-instalment);
        currentPaid += instalment;
        Save();
        if (instalment > 0)
            ShowCoin();
        if (currentPaid >= costToRepair)
            CompletePayment();
        ShowRemainingCost();
    }

    private void CompletePayment()
    {
        paidFor = true;
        Save();
        repairCostUI.SetActive(false);
    }

    private void ShowCoin()
    {
        SoundManager.PlaySound(SoundManager.SoundEventType.COIN_COUNT);
        HapticUtil.LimitedHaptic();
        if (Player.instance is { } player)
            FXManager.MakeCoin(player.Transform.Position, Transform.Position, CoinHeight);
    }

    private void ShowRemainingCost() => repairCostAmountLeft.Text = Currency.Format(costToRepair - currentPaid);

    /// <summary>The saved state of a repair.</summary>
    public sealed class SaveData
    {
        public string id = "";
        public double currentPaid;
        public bool paidFor;
    }
}
