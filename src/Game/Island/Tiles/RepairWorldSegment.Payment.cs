/// <summary>
/// The payment for a repair. While the player is at the station, every frame calls <see cref="PayToRepair"/>, which schedules a batch of
/// payments as soon as the previous batch has ended, until the price is paid.
/// </summary>
public sealed partial class RepairWorldSegment
{
    /// <summary>Seconds of real time between two payments.</summary>
    private const float PaymentInterval = 0.1f;

    private const float CoinHeight = 2;

    /// <summary>The amount of each payment of the current batch. It drops for the rest of the batch if money runs short.</summary>
    private double instalment;

    /// <summary>Schedules a batch of payments, unless one is under way or the price is paid.</summary>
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
}
