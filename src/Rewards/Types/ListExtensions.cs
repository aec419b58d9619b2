/// <summary>Helpers for lists.</summary>
public static class ListExtensions
{
    /// <exception cref="ArgumentOutOfRangeException">The list is empty.</exception>
    public static T RandomElement<T>(this IReadOnlyList<T> list)
    {
        ArgumentOutOfRangeException.ThrowIfZero(list.Count);
        var index = Chance.Next(0, list.Count);
        EngineLog.Info($"Getting Element {index}");
        return list[index];
    }
}
