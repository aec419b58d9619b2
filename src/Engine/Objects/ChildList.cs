namespace Driftrow.Engine;

/// <summary>A live view of a transform's children that tolerates changes during enumeration.</summary>
public readonly struct ChildList
{
    private readonly List<Transform> items;

    internal ChildList(List<Transform> items) => this.items = items;

    public int Count => items.Count;

    public Enumerator GetEnumerator() => new(items);

    /// <summary>Returns a copy, for loops that move or destroy the children.</summary>
    public Transform[] ToArray() => items.ToArray();

    public struct Enumerator
    {
        private readonly List<Transform> items;
        private int index;

        internal Enumerator(List<Transform> items)
        {
            this.items = items;
            index = -1;
        }

        public readonly Transform Current => items[index];

        public bool MoveNext() => ++index < items.Count;
    }
}
