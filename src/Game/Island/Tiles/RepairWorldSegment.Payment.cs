/// <summary>The price of a repair, paid in batches of coins while the player stands still.</summary>
public sealed partial class RepairWorldSegment
{
    /// <summary>Seconds of real time between two payments.</summary>
    private const float PaymentInterval = 0.1f;

    private const float CoinHeight = 2;

    private double instalment;

    private string StorageKey => "world.repair" + segment.id;

    /// <summary>Begins a batch of payments, unless one is under way.</summary>
    public void PayToRepair()
    {
        if (paidFor || animating)
            return;
        repairCostUI.SetActive(true);
        var remaining = costToRepair - currentPaid;
        instalment = Math.Min(Math.Max(1, Math.Ceiling(costToRepair / 10)), remaining);
        var count = remaining >= 1 ? (int)(remaining / instalment) + 1 : 0;
        for (var i = 1; i <= count; i++)
            this.After(i * PaymentInterval, PayInstalment);
        if (costToRepair == 0)
            CompletePayment();
        animating = true;
        this.After(count * PaymentInterval, () => animating = false);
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

    private void ShowCoin()
    {
        SoundManager.PlaySound(SoundManager.SoundEventType.COIN_COUNT);
        HapticUtil.LimitedHaptic();
        if (Player.instance is { } player)
            FXManager.MakeCoin(player.Transform.Position, Transform.Position, CoinHeight);
    }

    private void CompletePayment()
    {
        paidFor = true;
        Save();
        repairCostUI.SetActive(false);
    }

    /// <summary>The saved state of a repair.</summary>
    public sealed class SaveData
    {
        public string id = "";
        public double currentPaid;
        public bool paidFor;
    }
}
