namespace Driftrow.StandIns.Device;

/// <summary>A read-only list with the methods that callers of the native bridge expect.</summary>
public sealed class NativeList(IReadOnlyList<object> items)
{
    public int Size() => items.Count;

    public object Get(int index) => items[index];
}
