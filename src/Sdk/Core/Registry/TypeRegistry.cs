using System.Reflection;

namespace Norvella.Utility;

/// <summary>The types that the SDK can find by name or base type, in a stable order.</summary>
internal sealed class TypeRegistry
{
    private readonly HashSet<string> ignoredAssemblies = new(ReflectionUtilityIgnoredAssemblies.Names, StringComparer.Ordinal);
    private List<Type>? types;
    private Dictionary<string, Type>? byName;
    private FormerTypeNames? formerNames;

    public bool IsBuilt => types != null;

    public IReadOnlyCollection<string> IgnoredAssemblies => ignoredAssemblies;

    public IReadOnlyList<Type> Types => types ??= TypesOf([typeof(TypeRegistry).Assembly]);

    public FormerTypeNames FormerNames => formerNames ??= new FormerTypeNames(Types);

    private Dictionary<string, Type> ByName => byName ??= BuildNameIndex();

    public Type? Find(string fullName) => ByName.GetValueOrDefault(fullName);

    public bool Ignore(string assemblyName) => !IsBuilt && ignoredAssemblies.Add(assemblyName);

    public void Use(IEnumerable<Type> found)
    {
        types = found.Where(t => t.FullName != null).Distinct().ToList();
        byName = null;
        formerNames = null;
    }

    public void Use(IEnumerable<Assembly> assemblies) => Use(TypesOf(assemblies));

    private static bool IsDeclaredInSource(Type type) => !type.Name.Contains('<');

    private List<Type> TypesOf(IEnumerable<Assembly> assemblies) =>
        assemblies
            .Where(a => !ignoredAssemblies.Contains(a.GetName().Name!))
            .Distinct()
            .SelectMany(a => a.GetTypes())
            .Where(IsDeclaredInSource)
            .ToList();

    private Dictionary<string, Type> BuildNameIndex()
    {
        var named = new Dictionary<string, Type>(StringComparer.Ordinal);
        // If two types have the same name, the one from the first assembly wins.
        foreach (var type in Types)
            named.TryAdd(type.FullName!, type);
        return named;
    }
}
