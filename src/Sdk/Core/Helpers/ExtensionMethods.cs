namespace Norvella;

public static class ExtensionMethods
{
    public static IEnumerable<T> Yield<T>(this T item) => [item];

    /// <summary>Orders items so that each comes after those it depends on; apart from that they keep their order.</summary>
    /// <exception cref="InvalidOperationException">The dependencies form a cycle and <paramref name="throwOnCycle"/> is set.</exception>
    public static List<T> TopologicalSort<T>(this IEnumerable<T> items, Func<T, IEnumerable<T>> dependencies, bool throwOnCycle = false)
        where T : notnull
    {
        var visited = new HashSet<T>();
        var sorted = new List<T>();
        var finished = new HashSet<T>();
        foreach (var item in items)
            Visit(item);
        return sorted;

        void Visit(T item)
        {
            if (!visited.Add(item))
            {
                if (throwOnCycle && !finished.Contains(item))
                    throw new InvalidOperationException($"Cyclic dependency found on item '{item}'");
                return;
            }

            foreach (var other in dependencies(item))
                Visit(other);
            sorted.Add(item);
            finished.Add(item);
        }
    }
}
