using Driftrow.Engine;

namespace Norvella;

/// <summary>An observable value that raises events when it changes.</summary>
public class SmartProperty<T> : ISmartProperty<T>, IReadonlySmartProperty<T>
{
    private T? stored;

    public SmartProperty() { }

    public SmartProperty(T? value) => stored = value;

    public virtual event Action<T?>? ValueChanged;

    /// <summary>Raised with the new and the previous value.</summary>
    public virtual event Action<T?, T?>? ValueChangedFrom;

    public event Action<SmartProperty<T>>? SmartPropertyValueChanged;

    event Action<object?>? ISmartProperty.ValueChanged
    {
        add => UntypedValueChanged += value;
        remove => UntypedValueChanged -= value;
    }

    private event Action<object?>? UntypedValueChanged;

    public virtual T? Value
    {
        get => stored;
        set
        {
            var previous = stored;
            if (!Update(value))
                return;
            ValueChange();
            Raise(previous);
        }
    }

    object? ISmartProperty.Value
    {
        get => Value;
        set => Value = (T?)value;
    }

    public static implicit operator T?(SmartProperty<T>? property) => property == null ? default : property.Value;

    public static implicit operator SmartProperty<T>(T? value) => new(value);

    /// <summary>Sets the value without raising events.</summary>
    /// <returns>Whether the value changed.</returns>
    public bool Update(T? value)
    {
        if (EqualityComparer<T>.Default.Equals(stored, value))
            return false;
        stored = value;
        return true;
    }

    /// <summary>Raises the change events for the current value.</summary>
    /// <param name="value">Passed to the listeners as the previous value.</param>
    public void SendUpdateEvent(T? value) => Raise(value);

    public override string ToString() => stored?.ToString() ?? "null";

    /// <summary>Copies another property's value without raising events.</summary>
    internal virtual bool UpdateFrom(SmartProperty<T> other) => Update(other.Value);

    /// <summary>Called on every change, before the events.</summary>
    protected virtual void ValueChange() { }

    private void Raise(T? previous)
    {
        Guard.Raise(ValueChanged, stored);
        Guard.Raise(UntypedValueChanged, stored);
        Guard.Raise(ValueChangedFrom, stored, previous);
        Guard.Raise(SmartPropertyValueChanged, this);
    }
}
