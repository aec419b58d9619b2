namespace Driftrow.Engine.Ui;

/// <summary>An element with a value that the player can change.</summary>
public abstract class ValueElement<T> : UiElement
{
    private T value = default!;

    /// <summary>Raised whenever the player or code changes the value.</summary>
    public EventList<T> Changed { get; } = new();

    public T Value
    {
        get => value;
        set
        {
            if (TrySet(value))
                Changed.Invoke(this.value);
        }
    }

    /// <summary>Sets the value without raising <see cref="Changed"/>.</summary>
    public void SetSilently(T newValue) => TrySet(newValue);

    /// <summary>Returns the value to store for a requested one. Override it to apply limits.</summary>
    protected virtual T Coerce(T wanted) => wanted;

    /// <summary>Called after the value changed, including silent changes.</summary>
    protected virtual void OnValueChanged() { }

    private bool TrySet(T wanted)
    {
        var coerced = Coerce(wanted);
        if (EqualityComparer<T>.Default.Equals(value, coerced))
            return false;
        value = coerced;
        OnValueChanged();
        return true;
    }
}
