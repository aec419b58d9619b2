using System.Globalization;

/// <summary>A stored amount that changes in whole units only: every change is rounded up.</summary>
public abstract class BaseCurrency
{
    public readonly string id;

    private double _cachedAmount;
    private bool dirty = true;

    protected BaseCurrency(string id, double defaultAmount = 0)
    {
        this.id = id;
        if (!Preferences.Has(id))
            Preferences.SetText(id, ToText(defaultAmount));
    }

    public EventList onChanged { get; } = new();

    public double amount
    {
        get
        {
            if (dirty)
                _cachedAmount = Read();
            dirty = false;
            return _cachedAmount;
        }
    }

    /// <summary>Income that is already saved but not yet included in <see cref="amount"/>.</summary>
    public double pending { get; private set; }

    /// <summary>Saves income that is credited only at the end of an animation, so that a crash before then does not lose it.</summary>
    /// <returns>An action that adds the income to <see cref="amount"/>; call it once.</returns>
    public Action AddLater(double amt)
    {
        if (!double.IsFinite(amt))
            return () => Add(amt);
        pending += Math.Ceiling(amt);
        SetAmount(amount, noEvent: true);
        return () =>
        {
            pending -= Math.Ceiling(amt);
            Add(amt);
        };
    }

    /// <param name="amt">Negative to spend; rounded up, so that spending 10.5 takes 10.</param>
    /// <param name="noEvent">Whether to suppress <see cref="onChanged"/>.</param>
    public void Add(double amt, bool noEvent = false) => SetAmount(amount + Math.Ceiling(amt), noEvent);

    public void Set(double amt, bool noEvent = false) => SetAmount(Math.Ceiling(amt), noEvent);

    /// <summary>Whether there is enough for a price rounded up, so that 10.5 needs 11.</summary>
    public bool CanAfford(double amt) => amount >= Math.Ceiling(amt);

    private static string ToText(double value) => value.ToString(CultureInfo.InvariantCulture);

    private void SetAmount(double value, bool noEvent)
    {
        if (!double.IsFinite(value))
        {
            EngineLog.Error($"{id} can't become {ToText(value)}.");
            return;
        }

        _cachedAmount = value;
        dirty = false;
        Preferences.SetText(id, ToText(value + pending));
        if (!noEvent)
            onChanged.Invoke();
    }

    /// <summary>Reads the stored amount. Invalid text counts as 0 and is not overwritten until the next change.</summary>
    private double Read()
    {
        var stored = Preferences.GetText(id, "0");
        if (double.TryParse(stored, NumberStyles.Float, CultureInfo.InvariantCulture, out var value) && double.IsFinite(value))
            return value;
        EngineLog.Error($"The stored amount of {id} is no number: {stored}");
        return 0;
    }
}
