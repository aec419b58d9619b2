namespace Driftrow.Engine.Graphics;

/// <summary>A set backed by a list, with constant-time add and remove. Removing an item changes the order.</summary>
internal sealed class UnorderedSet<T>
    where T : class
{
    private readonly List<T> members = [];
    private readonly Dictionary<T, int> places = new(ReferenceEqualityComparer.Instance);

    public List<T> Members => members;

    public void Add(T item)
    {
        if (places.TryAdd(item, members.Count))
            members.Add(item);
    }

    public void Remove(T item)
    {
        if (!places.Remove(item, out var place))
            return;
        var last = members[^1];
        members.RemoveAt(members.Count - 1);
        if (last == item)
            return;
        members[place] = last;
        places[last] = place;
    }
}
