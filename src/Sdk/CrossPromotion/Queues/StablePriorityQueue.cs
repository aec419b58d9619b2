namespace Norvella.CrossPromo;

/// <summary>A minimum-priority queue of distinct items. Among equal keys, the item that was enqueued first comes first.</summary>
public sealed class StablePriorityQueue<T>
    where T : notnull
{
    private readonly SortedDictionary<(float Key, long Arrival), T> items = [];
    private readonly Dictionary<T, (float Key, long Arrival)> positions = [];
    private long nextArrival;

    public int Count => items.Count;

    /// <summary>The items from the front to the back.</summary>
    public IEnumerable<T> InOrder => items.Values;

    public void Enqueue(T item, float key)
    {
        var position = (key, nextArrival++);
        positions.Add(item, position);
        items.Add(position, item);
    }

    /// <exception cref="InvalidOperationException">The queue is empty.</exception>
    public T Dequeue()
    {
        var (position, item) = items.First();
        items.Remove(position);
        positions.Remove(item);
        return item;
    }

    public bool Contains(T item) => positions.ContainsKey(item);

    public float GetPriority(T item) => positions[item].Key;

    public void UpdatePriority(T item, float key)
    {
        var position = positions[item];
        items.Remove(position);
        items.Add(positions[item] = (key, position.Arrival), item);
    }

    public void Clear()
    {
        items.Clear();
        positions.Clear();
    }
}
