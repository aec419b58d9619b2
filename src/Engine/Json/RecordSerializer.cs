/*
 * Converts between objects and JSON nodes by reflection, with one cached field table per record
 * type. The static ToNode and ToValue choose a conversion by value or type. For records they fetch
 * the type's instance through Of, whose own ToNode or Fill walks the fields and calls the static
 * methods again for each one, so nested data is handled by recursion. Writing picks a record's
 * table by its runtime type, reading by the declared type.
 */
using System.Collections;
using System.Collections.Concurrent;
using System.Numerics;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Driftrow.Engine.Json;

/// <summary>The serialised fields of a record type, and the conversion of their values to and from JSON nodes.</summary>
internal sealed class RecordSerializer
{
    /// <summary>
    /// Shared by all threads. Two may build the same type's table at once, but GetOrAdd keeps one,
    /// and a table doesn't change after construction.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, RecordSerializer> cache = new();

    private readonly (string Key, FieldInfo Field)[] fields;

    private RecordSerializer(Type type)
    {
        var isVector = type.Namespace == typeof(Vector3).Namespace;
        // DeclaredOnly stops inherited fields from appearing again at each level of the hierarchy.
        // Reflection promises no order, so the metadata token supplies declaration order.
        fields = TypeHierarchy(type)
            .SelectMany(t =>
                t.GetFields(BindingFlags.Public | BindingFlags.Instance | BindingFlags.DeclaredOnly).OrderBy(f => f.MetadataToken)
            )
            .Where(field => !field.IsInitOnly && !field.IsDefined(typeof(NonSerializedAttribute)) && IsSerializable(field.FieldType))
            .Select(field => (isVector ? field.Name.ToLowerInvariant() : field.Name, field))
            .ToArray();
    }

    /// <summary>
    /// The declared type matters only for nulls and list elements. The ulong case must precede
    /// IConvertible, because Convert.ToInt64 throws above long.MaxValue; the cast wraps instead, so
    /// ulong.MaxValue becomes -1 and ToPrimitive casts it back.
    /// </summary>
    public static JsonNode? ToNode(object? value, Type type) =>
        value switch
        {
            null => type == typeof(string) ? ""
            : IsList(type) ? JsonNode.NewArray()
            : null,
            string text => text,
            char character => (int)character,
            bool flag => flag,
            float number => number,
            double number => number,
            Enum constant => Convert.ToInt64(constant),
            ulong number => (long)number,
            IConvertible number => Convert.ToInt64(number),
            IList list => JsonNode.NewArray(list.Cast<object?>().Select(item => ToNode(item, ElementOf(type)))),
            _ => Of(value.GetType()).ToNode(value),
        };

    /// <param name="existing">The field's current record; its fields that the node lacks keep their values.</param>
    public static object? ToValue(JsonNode node, Type type, object? existing)
    {
        if (type == typeof(string))
            return node.AsText;
        if (type.IsEnum)
            return Enum.ToObject(type, node.AsLong);
        if (type.IsPrimitive)
            return ToPrimitive(node, type);
        if (IsList(type))
            return node.Kind == JsonKind.Array ? ToList(node, type) : existing;
        // A node of the wrong kind keeps the current value. At the root that is null, which
        // RecordJson.FromNode turns into a FormatException.
        if (node.Kind != JsonKind.Object)
            return existing;
        // A struct arrives here as a boxed copy, so the filled box must be returned for the caller
        // to store.
        var record = existing ?? Create(type);
        Of(type).Fill(node, record);
        return record;
    }

    private static RecordSerializer Of(Type type) => cache.GetOrAdd(type, static t => new RecordSerializer(t));

    private void Fill(JsonNode node, object record)
    {
        foreach (var (key, field) in fields)
        {
            // Passing the current value merges nested records: {"y":5} read into a vector (1, 2,
            // 3) gives (1, 5, 3). Lists are replaced whole.
            if (node[key] is { } value)
                field.SetValue(record, ToValue(value, field.FieldType, field.GetValue(record)));
        }
    }

    private JsonNode ToNode(object record)
    {
        var node = JsonNode.NewObject();
        foreach (var (key, field) in fields)
            node[key] = ToNode(field.GetValue(record), field.FieldType);
        return node;
    }

    /// <summary>
    /// Narrow integers are clamped, not wrapped: 70000 read into a ushort gives 65535, where a bare
    /// cast would give 4464.
    /// </summary>
    private static object ToPrimitive(JsonNode node, Type type) =>
        Type.GetTypeCode(type) switch
        {
            TypeCode.Boolean => node.AsBool || node.AsDouble != 0,
            TypeCode.Single => node.AsFloat,
            TypeCode.Double => node.AsDouble,
            TypeCode.Int32 => node.AsInt,
            TypeCode.Int64 => node.AsLong,
            TypeCode.UInt64 => (ulong)node.AsLong,
            TypeCode.UInt32 => (uint)Math.Clamp(node.AsLong, 0, uint.MaxValue),
            TypeCode.Char => (char)Math.Clamp(node.AsLong, 0, char.MaxValue),
            TypeCode.Int16 => (short)Math.Clamp(node.AsLong, short.MinValue, short.MaxValue),
            TypeCode.UInt16 => (ushort)Math.Clamp(node.AsLong, 0, ushort.MaxValue),
            TypeCode.SByte => (sbyte)Math.Clamp(node.AsLong, sbyte.MinValue, sbyte.MaxValue),
            _ => (byte)Math.Clamp(node.AsLong, 0, byte.MaxValue),
        };

    private static IList ToList(JsonNode node, Type type)
    {
        var element = ElementOf(type);
        // A null item still takes a slot, so later items keep their index.
        var values = node.Select(item => item == null ? DefaultValue(element) : ToValue(item, element, null)).ToArray();
        var list = type.IsArray ? Array.CreateInstance(element, values.Length) : (IList)Activator.CreateInstance(type)!;
        for (var i = 0; i < values.Length; i++)
        {
            // Arrays have a fixed size and throw on Add, while the new list is empty and has no
            // index to set.
            if (type.IsArray)
                list[i] = values[i];
            else
                list.Add(values[i]);
        }

        return list;
    }

    private static object? DefaultValue(Type type) =>
        type == typeof(string) ? ""
        : type.IsValueType ? Activator.CreateInstance(type)
        : null;

    /// <summary>
    /// GetConstructor finds no implicit struct constructor, hence the separate value type test.
    /// Without a public parameterless constructor, field initialisers don't run and fields the node
    /// lacks stay zero or null.
    /// </summary>
    private static object Create(Type type) =>
        type.IsValueType || type.GetConstructor(Type.EmptyTypes) != null
            ? Activator.CreateInstance(type)!
            : RuntimeHelpers.GetUninitializedObject(type);

    /// <summary>
    /// Base first: for C : B : A it yields A, B, C.
    /// </summary>
    private static IEnumerable<Type> TypeHierarchy(Type type) =>
        type.BaseType is { } parent && parent != typeof(object) ? TypeHierarchy(parent).Append(type) : [type];

    private static bool IsList(Type type) => type.IsArray || (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>));

    private static Type ElementOf(Type type) => type.IsArray ? type.GetElementType()! : type.GetGenericArguments()[0];

    /// <summary>
    /// Whether a field type is serialised: values, records and lists of them, but not scene objects, delegates or dictionaries.
    /// </summary>
    private static bool IsSerializable(Type type)
    {
        // Lists directly inside lists are refused, so a List<int[]> field is skipped.
        if (IsList(type))
            return !IsList(ElementOf(type)) && IsSerializable(ElementOf(type));
        // The "System" prefix shuts out types such as DateTime and Dictionary, and would also
        // exclude vectors without the last clause.
        return type.IsPrimitive
            || type.IsEnum
            || type == typeof(string)
            || (
                !type.IsInterface
                && !type.IsAbstract
                && !type.IsSubclassOf(typeof(Delegate))
                && type != typeof(object)
                && !type.IsSubclassOf(typeof(EngineObject))
                && type.Namespace?.StartsWith("System", StringComparison.Ordinal) != true
            )
            || type.Namespace == typeof(Vector3).Namespace;
    }
}
