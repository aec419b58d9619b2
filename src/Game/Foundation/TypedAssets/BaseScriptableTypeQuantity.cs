namespace QVN.Core;

/// <summary>A quantity of an asset type, in whole units, with an optional cap.</summary>
public class BaseScriptableTypeQuantity<TReference, T>(TReference reference, double amount = 0) : IJsonSerializable
    where TReference : BaseScriptableTypeReference<T>
    where T : BaseScriptableType
{
    public Action? onChanged;

    protected double quantity = amount;
    protected double maxQuantity = -1;

    public TReference reference { get; set; } = reference;

    public T? data => reference.data;

    public virtual double amount => quantity;

    /// <summary>The cap; 0 or less means none.</summary>
    public virtual double maxAmount => maxQuantity;

    public virtual void OnChanged() => onChanged?.Invoke();

    /// <summary>Returns a quantity clamped between 0 and the cap, unless overflow is allowed.</summary>
    public virtual double VirtualQuantityOverflow(bool allowOverflow, double quantity)
    {
        if (allowOverflow)
            return quantity;
        return Math.Max(0, maxQuantity > 0 ? Math.Min(quantity, maxQuantity) : quantity);
    }

    /// <summary>Clamps the amount and returns how much was cut off.</summary>
    public virtual double ManageOverflow(bool allowOverflow)
    {
        var before = quantity;
        quantity = VirtualQuantityOverflow(allowOverflow, before);
        return before - quantity;
    }

    /// <summary>Returns the change that adding an amount would cause, without applying it.</summary>
    public virtual double VirtualAdd(double addAmount, bool allowOverflow = false) =>
        VirtualQuantityOverflow(allowOverflow, quantity + addAmount) - quantity;

    /// <summary>Adds an amount, rounded up, and returns how much of it was kept.</summary>
    public virtual double Add(double addAmount, bool allowOverflow = false, bool surpressEvent = false)
    {
        var rounded = Math.Ceiling(addAmount);
        quantity += rounded;
        var cut = ManageOverflow(allowOverflow);
        if (!surpressEvent)
            OnChanged();
        return Math.Abs(rounded - cut);
    }

    public virtual double Add(BaseScriptableTypeQuantity<TReference, T> other, bool allowOverflow = false, bool surpressEvent = false) =>
        IsSameType(other) ? Add(other.amount, allowOverflow, surpressEvent) : 0;

    /// <summary>Subtracts by adding the negated amount, so subtracting 2.5 removes 2.</summary>
    public virtual double Subtract(double subtractAmount, bool allowOverflow = false, bool surpressEvent = false) =>
        Add(-subtractAmount, allowOverflow, surpressEvent);

    public virtual double Subtract(
        BaseScriptableTypeQuantity<TReference, T> other,
        bool allowOverflow = false,
        bool surpressEvent = false
    ) => IsSameType(other) ? Subtract(other.amount, allowOverflow, surpressEvent) : 0;

    public virtual void Set(double setAmount, bool allowOverflow = true, bool surpressEvent = false)
    {
        quantity = Math.Ceiling(setAmount);
        ManageOverflow(allowOverflow);
        if (!surpressEvent)
            OnChanged();
    }

    public virtual bool CanAfford(double cost) => quantity >= Math.Ceiling(cost);

    /// <summary>Sets the cap and returns how much was cut off.</summary>
    public virtual double SetMaxAmount(double max, bool allowOverflow = true)
    {
        maxQuantity = max;
        return ManageOverflow(allowOverflow);
    }

    public virtual double GetMaxAmount() => maxQuantity;

    public virtual JsonNode SerializeJSON()
    {
        var node = JsonNode.NewObject();
        if (data is { } entry)
            node[entry.type] = amount;
        return node;
    }

    public virtual void DeserializeJSON(JsonNode node)
    {
        if (data is { } entry && node[entry.type] is { } stored)
            quantity = stored.AsDouble;
    }

    private bool IsSameType(BaseScriptableTypeQuantity<TReference, T> other) => data is { } own && own.type == other.data?.type;
}
