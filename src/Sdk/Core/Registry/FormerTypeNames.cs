/*
 * Keeps a map from former names to current assembly-qualified names, filled from attributes by the
 * constructor and by later calls to Add. Resolve takes array and generic names apart before it
 * consults the map. Generic arguments go back through ReflectionUtility, so they may be former
 * names too.
 */
using System.Reflection;

namespace Norvella.Utility;

/// <summary>Maps former type names to the current types.</summary>
internal sealed class FormerTypeNames
{
    private readonly Dictionary<string, string> map = new(StringComparer.Ordinal);

    public FormerTypeNames(IEnumerable<Type> types)
    {
        foreach (var type in types)
        {
            foreach (var former in type.GetCustomAttributes<FormerlyKnownAsAttribute>(inherit: false))
                Add(type, former.PreviousName);
        }
    }

    public IReadOnlyDictionary<string, string> Map => map;

    /// <summary>
    /// A former name can belong to one type only: a duplicate throws.
    /// </summary>
    public void Add(Type type, string formerName) =>
        map.Add(formerName, ReflectionUtility.StripAssemblyFullyQualifiedTypeName(type.AssemblyQualifiedName!));

    /// <param name="type">The name without its assembly.</param>
    /// <param name="assembly">The assembly's name, or empty.</param>
    public Type? Resolve(string type, string assembly)
    {
        // "Old[]" resolves "Old" and makes an array type of the result.
        if (type.EndsWith("[]", StringComparison.Ordinal))
            return Resolve(type[..^2], assembly)?.MakeArrayType();
        var backtickIndex = type.IndexOf('`');
        if (backtickIndex < 0)
            return FindCurrentType(type, assembly);
        if (GenericTypeName.Parse(type, backtickIndex) is not { } generic)
            return null;
        // The map is searched without the arity, so "Old`2" needs the key "Old". If only the
        // arguments were renamed, the definition is found under its current name.
        var definition =
            FindCurrentType(generic.Name, assembly)
            ?? Type.GetType(assembly.Length == 0 ? generic.Definition : $"{generic.Definition}, {assembly}")
            ?? ReflectionUtility.GetType(generic.Definition);
        if (definition == null)
            return null;
        var arguments = generic.Arguments.Select(ResolveArgument).ToArray();
        // One unknown argument makes the whole name unresolvable.
        return Array.Exists(arguments, a => a == null) ? null : definition.MakeGenericType(arguments!);
    }

    private Type? FindCurrentType(string type, string assembly)
    {
        // "Old" and "Old, Assembly" are separate keys, so a name is found only in the form it was
        // registered in.
        var key = assembly.Length == 0 ? type : $"{type}, {assembly}";
        return map.TryGetValue(key, out var current) ? Type.GetType(current) : null;
    }

    private static Type? ResolveArgument(string name)
    {
        var found = ReflectionUtility.GetTypeIncludingFormerNames(name);
        if (found == null)
            Log.ErrorFormat("Unknown type '{0}' while resolving generic type.", name);
        return found;
    }
}
