namespace Driftrow.StandIns.Device;

/// <summary>A list as the phone's classes hand it out.</summary>
public sealed class NativeList(IReadOnlyList<object> items)
{
    public int Size() => items.Count;

    public object Get(int index) => items[index];
}
