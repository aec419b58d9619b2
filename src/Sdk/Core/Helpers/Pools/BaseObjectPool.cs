namespace Norvella;

/// <summary>A pool that reuses released objects instead of creating new ones.</summary>
public abstract class BaseObjectPool<T>
    where T : class
{
    private readonly Stack<T> inactiveObjects = new();
    private readonly List<T> objectsInUse = [];

    /// <summary>The number of active and inactive elements.</summary>
    public int Count { get; private set; }

    /// <summary>The maximum number of inactive elements to keep; 0 for no limit.</summary>
    public uint MaximumInactiveElements { get; set; }

    public IReadOnlyCollection<T> Active => objectsInUse;

    public IReadOnlyCollection<T> Inactive => inactiveObjects;

    public T Get()
    {
        T? element = null;
        while (element == null && inactiveObjects.TryPop(out var candidate))
        {
            if (IsUsable(candidate))
                element = candidate;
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
        var isKept = IsUsable(element) && (MaximumInactiveElements == 0 || inactiveObjects.Count < MaximumInactiveElements);
        if (isKept)
            inactiveObjects.Push(element);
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

    /// <summary>Returns false for an element that was destroyed outside the pool.</summary>
    protected virtual bool IsUsable(T element) => true;
}
