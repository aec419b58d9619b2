/*
 * Resolves names by reflection on the target's runtime type, for NativeObject and NativeListener.
 * Call picks an overload, converts the arguments through NativeValue and invokes it; Read tries
 * fields first, then properties. The first letter's case is ignored, so show finds Show. A missing
 * member, or a called method that throws, surfaces as a NativeException.
 */
using System.Reflection;

namespace Driftrow.Engine.Native;

/// <summary>Finds public members by the names that the other side of the bridge uses.</summary>
internal static class NativeMember
{
    /// <summary>
    /// FlattenHierarchy adds the public static members of base classes, which reflection otherwise
    /// leaves out.
    /// </summary>
    private const BindingFlags Public = BindingFlags.Public | BindingFlags.Instance | BindingFlags.Static | BindingFlags.FlattenHierarchy;

    public static object? Call(object target, string name, object?[] arguments)
    {
        var (method, values) = Find(target.GetType(), name, arguments);
        try
        {
            return method.Invoke(target, values);
        }
        catch (TargetInvocationException error)
        {
            // Reflection wraps what the method threw, so the inner exception supplies the useful
            // message and cause.
            throw new NativeException($"{target.GetType().Name}.{name} failed: {error.InnerException!.Message}", error.InnerException);
        }
    }

    public static object? Read(object target, string name)
    {
        var type = target.GetType();
        if (type.GetFields(Public).FirstOrDefault(f => IsNamed(f, name)) is { } field)
            return field.GetValue(target);
        if (type.GetProperties(Public).FirstOrDefault(p => IsNamed(p, name)) is { } property)
            return property.GetValue(target);
        throw new NativeException($"{type.Name} has no field {name}.");
    }

    /// <summary>Picks the overload with the most exact parameter matches to which all arguments convert.</summary>
    private static (MethodInfo Method, object?[] Values) Find(Type type, string name, object?[] arguments)
    {
        var named = type.GetMethods(Public).Where(m => IsNamed(m, name) && m.GetParameters().Length == arguments.Length).ToArray();
        // For an int argument, Set(int) scores 1 and Set(float) 0, so Set(int) is tried first
        // although both would convert.
        foreach (var method in named.OrderByDescending(m => CountExact(m, arguments)))
        {
            var values = new object?[arguments.Length];
            var parameters = method.GetParameters();
            // The test also fills values, and stops at the first argument that does not convert.
            if (parameters.All(p => NativeValue.TryConvert(arguments[p.Position], p.ParameterType, out values[p.Position])))
            {
                return (method, values);
            }
        }

        throw new NativeException($"{type.Name} has no method {name} for these {arguments.Length} arguments.");
    }

    /// <summary>
    /// A null argument has no type and so never counts as exact.
    /// </summary>
    private static int CountExact(MethodInfo method, object?[] arguments) =>
        method.GetParameters().Count(p => p.ParameterType == arguments[p.Position]?.GetType());

    /// <summary>
    /// Comparing the lengths first keeps an empty name from reaching name[0].
    /// </summary>
    private static bool IsNamed(MemberInfo member, string name) =>
        member.Name.Length == name.Length
        && char.ToUpperInvariant(member.Name[0]) == char.ToUpperInvariant(name[0])
        && string.CompareOrdinal(member.Name, 1, name, 1, name.Length) == 0;
}
