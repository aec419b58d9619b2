/// <summary>Lists the concrete subclasses of a class, optionally narrowed by a filter.</summary>
public static class ClassChildLister
{
    /// <summary>
    /// Copies the matches into a new array, so changing the result leaves the registry's cached
    /// list intact.
    /// </summary>
    public static Type[] ListChildTypes(Type type, Predicate<Type>? filter = null) =>
        [.. ClassRegistry.ConcreteSubclasses(type).Where(child => filter?.Invoke(child) ?? true)];

    public static Dictionary<string, Type> GetChildTypesDictionary(Type type, Predicate<Type>? filter = null) =>
        ListChildTypes(type, filter).ToDictionary(static child => child.FullName!);

    /// <summary>
    /// Throws ArgumentOutOfRangeException through RandomElement when no subclass passes the filter.
    /// </summary>
    public static Type RandomChildType(Type type, Predicate<Type>? filter = null) => ListChildTypes(type, filter).RandomElement();

    /// <summary>
    /// The filter only selects the classes; the returned references do not keep it as their
    /// type_filter.
    /// </summary>
    public static ChildTypeReference<T>[] GetAllChildTypeReferences<T>(Predicate<Type>? filter = null)
        where T : class => [.. ListChildTypes(typeof(T), filter).Select(static child => new ChildTypeReference<T> { childType = child })];
}
