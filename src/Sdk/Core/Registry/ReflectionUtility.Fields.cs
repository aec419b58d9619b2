/*
 * Inspects types by reflection: lists their fields, creates default values and finds the element
 * types of collections. The element lookups first check the type with IsListOrArray or
 * IsDictionary, and throw ArgumentException when it doesn't fit.
 */
using System.Collections;
using System.Reflection;

namespace Norvella.Utility;

public static partial class ReflectionUtility
{
    /// <summary>
    /// DeclaredOnly matters because GetAllFieldsForType visits each base class itself; without it,
    /// inherited fields would be returned repeatedly.
    /// </summary>
    private const BindingFlags OwnFields = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    /// <summary>Returns the type's own instance fields, then those of its base classes.</summary>
    public static IEnumerable<FieldInfo> GetAllFieldsForType(Type? type) =>
        type == null ? [] : BasesOf(type).SelectMany(t => t.GetFields(OwnFields));

    public static object? GetDefaultValue(Type? type)
    {
        // The default of a reference type is null, and void has no value.
        if (type is not { IsValueType: true } || type == typeof(void))
            return null;
        if (type.ContainsGenericParameters)
        {
            throw new ArgumentException(
                $"The supplied value type <{type}> contains generic parameters, so the default value cannot be retrieved"
            );
        }

        // IsVisible is also false for a public struct nested in a non-public type, so that is
        // rejected too.
        if (!type.IsPrimitive && !type.IsVisible)
        {
            throw new ArgumentException(
                $"The supplied value type <{type}> is not a publicly-visible type, so the default value cannot be retrieved"
            );
        }

        return Activator.CreateInstance(type);
    }

    /// <summary>
    /// List&lt;int&gt; qualifies, but the interface IList&lt;int&gt; doesn't, because it doesn't
    /// extend the non-generic IList.
    /// </summary>
    public static bool IsListOrArray(Type type) => type.IsArray || (type.IsGenericType && typeof(IList).IsAssignableFrom(type));

    public static bool IsDictionary(Type type) => type.IsGenericType && typeof(IDictionary).IsAssignableFrom(type);

    public static Type GetArrayTypeElementType(Type type)
    {
        if (!IsListOrArray(type))
            throw new ArgumentException("Give type is not an array type");
        // GetElementType returns null for a list, whose first type argument is used instead: int[]
        // and List<int> both give int.
        return type.GetElementType() ?? type.GetGenericArguments()[0];
    }

    /// <summary>Returns a dummy field of the dictionary's value type, for code that treats dictionary values like fields.</summary>
    public static FieldInfo GetDictionaryValueFieldInfo(Type type)
    {
        if (!IsDictionary(type))
            throw new ArgumentException("Give type is not an dictionary type");
        // For Dictionary<string, int> this is the field Value of ValueHolder<int>.
        return typeof(ValueHolder<>).MakeGenericType(type.GetGenericArguments()[1]).GetField(nameof(ValueHolder<>.Value))!;
    }

    private sealed class ValueHolder<T>
    {
        public T? Value = default;
    }
}
