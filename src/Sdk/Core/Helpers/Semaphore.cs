namespace Norvella;

/// <summary>A single-threaded lock counter: the first <see cref="Raise"/> locks it and the last <see cref="Release"/> unlocks it.</summary>
public sealed class Semaphore
{
    public event Action? Locked;

    public event Action? Unlocked;

    public int Value { get; set; }

    public bool IsLocked => Value != 0;

    public bool IsUnlocked => Value == 0;

    public void Raise()
    {
        if (Value++ == 0)
            Locked?.Invoke();
    }

    public void Release()
    {
        if (Value == 0)
        {
            Exceptions.Throw(new InvalidOperationException("Semaphore exception: Value is 0 when trying to release"));
            return;
        }

        if (--Value == 0)
            Unlocked?.Invoke();
    }
}
