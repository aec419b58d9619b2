using System.Collections.Concurrent;
using System.Reflection;

/// <summary>Finds classes by their full name and by their base class.</summary>
public static class ClassRegistry
{
    private static readonly PerHost<List<Assembly>> assemblies = new(static () => [typeof(ClassRegistry).Assembly]);
    private static readonly ConcurrentDictionary<Type, Type[]> subclasses = new();

    /// <summary>Adds an assembly to those that <see cref="Find"/> searches.</summary>
    public static void AddAssembly(string name) => assemblies.Value.Add(Assembly.Load(name));

    /// <summary>The class of exactly this name that is a <typeparamref name="T"/> and has a default constructor.</summary>
    public static Type? Find<T>(string fullName) =>
        fullName.Length == 0
            ? null
            : assemblies
                .Value.Select(assembly => assembly.GetType(fullName))
                .FirstOrDefault(static type =>
                    type is { IsAbstract: false } && type.IsAssignableTo(typeof(T)) && type.GetConstructor(Type.EmptyTypes) != null
                );

    /// <summary>The concrete subclasses in the assembly that declares the class, always in the same order.</summary>
    public static IReadOnlyList<Type> ConcreteSubclasses(Type parent) =>
        subclasses.GetOrAdd(
            parent,
            static type =>
                [
                    .. type
                        .Assembly.GetTypes()
                        .Where(child => !child.IsAbstract && child.IsSubclassOf(type))
                        .OrderBy(child => child.MetadataToken),
                ]
        );
}
