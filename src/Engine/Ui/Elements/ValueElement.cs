namespace Driftrow.Engine.Ui;

/// <summary>An element with a value that the player can change.</summary>
public abstract class ValueElement<T> : UiElement
{
    private T value = default!;

    /// <summary>Raised whenever the value became another one, by the player or by code.</summary>
    public EventList<T> Changed { get; } = new();

    public T Value
    {
        get => value;
        set
        {
            if (Take(value))
                Changed.Invoke(this.value);
        }
    }

    /// <summary>Sets the value without telling the listeners.</summary>
    public void SetSilently(T newValue) => Take(newValue);

    /// <summary>What becomes of a value that is set, for limits.</summary>
    protected virtual T Admit(T wanted) => wanted;

    /// <summary>After the value became another one, told or silent.</summary>
    protected virtual void OnValueTaken() { }

    private bool Take(T wanted)
    {
        var admitted = Admit(wanted);
        if (EqualityComparer<T>.Default.Equals(value, admitted))
            return false;
        value = admitted;
        OnValueTaken();
        return true;
    }
}
