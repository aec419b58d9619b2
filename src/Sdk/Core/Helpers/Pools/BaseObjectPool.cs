namespace Norvella;

/// <summary>Keeps objects for their next use instead of making new ones.</summary>
public abstract class BaseObjectPool<T>
    where T : class
{
    private readonly Stack<T> waiting = new();
    private readonly List<T> objectsInUse = [];

    /// <summary>All elements the pool has made and not given up.</summary>
    public int Count { get; private set; }

    /// <summary>How many may wait; 0 for any number.</summary>
    public uint MaximumInactiveElements { get; set; }

    public IReadOnlyCollection<T> Active => objectsInUse;

    public IReadOnlyCollection<T> Inactive => waiting;

    public T Get()
    {
        T? element = null;
        while (element == null && waiting.TryPop(out var waited))
        {
            if (IsUsable(waited))
                element = waited;
            else
                Count--;
        }

        if (element == null)
        {
            element = CreateElement();
            Count++;
        }

        objectsInUse.Add(element);
        OnObjectTaken(element);
        return element;
    }

    public void Release(T element)
    {
        if (!objectsInUse.Remove(element))
            return;
        var isKept = IsUsable(element) && (MaximumInactiveElements == 0 || waiting.Count < MaximumInactiveElements);
        if (isKept)
            waiting.Push(element);
        OnObjectReturned(element);
        if (isKept)
            return;
        Count--;
        DestroyElement(element);
    }

    protected abstract T CreateElement();

    protected abstract void DestroyElement(T element);

    protected virtual void OnObjectTaken(T element) { }

    protected virtual void OnObjectReturned(T element) { }

    /// <summary>False for an element that was destroyed by others meanwhile.</summary>
    protected virtual bool IsUsable(T element) => true;
}
