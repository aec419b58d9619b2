namespace Driftrow.Engine.Graphics;

/// <summary>A set backed by a list, with constant-time add and remove. Removing an item changes the order.</summary>
internal sealed class UnorderedSet<T>
    where T : class
{
    private readonly List<T> members = [];
    private readonly Dictionary<T, int> indices = new(ReferenceEqualityComparer.Instance);

    public List<T> Members => members;

    public void Add(T item)
    {
        if (indices.TryAdd(item, members.Count))
            members.Add(item);
    }

    public void Remove(T item)
    {
        if (!indices.Remove(item, out var index))
            return;
        var last = members[^1];
        members.RemoveAt(members.Count - 1);
        if (last == item)
            return;
        members[index] = last;
        indices[last] = index;
    }
}
