namespace Norvella.TesterGUI;

/// <summary>A bounded list that drops its oldest items in chunks, so that the remaining items are not shifted on every addition.</summary>
/// <param name="capacity">How many items are kept at least; 0 or less for no limit.</param>
/// <param name="removeOverlap">How many are dropped at once; at least 1.</param>
public class LimitedList<T>(int capacity, int removeOverlap)
{
    private readonly int removeOverlap = Math.Max(1, removeOverlap);

    /// <summary>The items, oldest first.</summary>
    public List<T> list { get; } = [];

    public int Count => list.Count;

    public void Clear() => list.Clear();

    public void Add(T item)
    {
        list.Add(item);
        if (capacity >= 1 && list.Count - capacity > removeOverlap)
            list.RemoveRange(0, removeOverlap);
    }
}
