/// <summary>Shows a currency amount in all child labels, either instantly or by counting up or down.</summary>
public class UIBaseCurrencyDisplay : Component
{
    /// <summary>
    /// Must be set before this class's OnCreated runs, because that subscribes to it; derived
    /// classes assign it and then call the base method.
    /// </summary>
    public BaseCurrency currency = null!;
    public List<Label> text = [];
    public bool playSound;
    public SoundManager.SoundEventType addSound;
    public float minimumSoundInterval = 0.05f;
    public NumberBehaviour numberBehaviour;
    public float countSpeed = 5;

    /// <summary>
    /// The amount on show, which can be fractional and differ from the real one while counting.
    /// lastDisplayMoney is the value last written to the labels.
    /// </summary>
    protected double displayMoney;

    private double lastDisplayMoney = -1;
    private double lastSoundTime;

    public enum NumberBehaviour
    {
        INSTANT = 0,
        COUNT_WHEN_ADDING = 1,
        COUNT_WHEN_SPENDING = 2,
        COUNT_BOTH = 3,
    }

    public virtual void RefreshInstant()
    {
        displayMoney = currency.amount;
        Refresh();
    }

    public virtual void Refresh()
    {
        lastDisplayMoney = displayMoney;
        foreach (var label in text)
            label.Text = Currency.Format(displayMoney);
    }

    protected override void OnCreated()
    {
        // Replaces any labels assigned to the list beforehand.
        text = GetAllInChildren<Label>();
        // The mode is checked only here for the subscription. The counting modes rely on OnFrame
        // to notice a change.
        if (numberBehaviour == NumberBehaviour.INSTANT)
            currency.onChanged.Add(RefreshInstant);
    }

    protected override void OnDestroyed() => currency.onChanged.Remove(RefreshInstant);

    protected override void OnStarted() => RefreshInstant();

    protected override void OnFrame()
    {
        var amount = currency.amount;
        // Snap when within half a coin: the remainder can make the difference between "1,000" and "1k".
        if (Math.Abs(amount - displayMoney) <= 0.5)
            displayMoney = amount;
        else if (displayMoney < amount)
            CountUp(amount);
        else
            displayMoney = HasBehaviour(NumberBehaviour.COUNT_WHEN_SPENDING) ? Math.Max(amount, NextDisplayAmount(amount)) : amount;
        // Labels are rewritten only when the shown value has moved, not on each frame.
        if (displayMoney != lastDisplayMoney)
            Refresh();
    }

    /// <summary>
    /// Compares whole values, not bits; COUNT_BOTH is therefore tested separately.
    /// </summary>
    private bool HasBehaviour(NumberBehaviour behaviour) => numberBehaviour == behaviour || numberBehaviour == NumberBehaviour.COUNT_BOTH;

    /// <summary>
    /// Covers a share of the remaining gap: from 100 towards 200 at speed 5, a frame of 0.02
    /// seconds adds 10, and the next one 9. Steps shrink near the goal, which is why OnFrame snaps
    /// at the end. A frame longer than 0.2 seconds would overshoot at that speed, so the callers
    /// clamp the result to the amount.
    /// </summary>
    private double NextDisplayAmount(double amount) => displayMoney + ((amount - displayMoney) * Clock.Delta * countSpeed);

    private void CountUp(double amount)
    {
        if (!HasBehaviour(NumberBehaviour.COUNT_WHEN_ADDING))
        {
            displayMoney = amount;
            return;
        }

        displayMoney = Math.Min(amount, NextDisplayAmount(amount));
        // Counting moves on each frame, so sounds are spaced out: with 0.05, fewer than 20 a
        // second for each display.
        if (!playSound || Clock.Time - lastSoundTime <= minimumSoundInterval)
            return;
        SoundManager.PlaySound(addSound);
        lastSoundTime = Clock.Time;
    }
}
