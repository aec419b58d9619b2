using System.Collections.Concurrent;
using System.Reflection;

namespace Norvella.Serialization.Json;

/// <summary>Serialization metadata of an object's field or a collection's element.</summary>
internal sealed class JsonField
{
    private static readonly ConcurrentDictionary<Type, JsonField[]> fieldsByType = new();

    private readonly FieldInfo? info;

    private JsonField(FieldInfo info)
        : this(info.FieldType)
    {
        this.info = info;
        Key = info.GetCustomAttribute<SerializeToJsonAsAttribute>()?.Alias ?? info.Name;
        FormerKey = info.GetCustomAttribute<FormerJsonKeyAttribute>()?.Key;
        Annotations = info.GetCustomAttributes().ToArray();
        IsGeneric = Has<GenericObjectAttribute>();
        IsQuoted = Has<SerializeToJsonAsStringAttribute>();
        EncodesType |= IsGeneric || Has<EncodeInstanceTypeToJsonAttribute>();
    }

    private JsonField(Type type)
    {
        Type = type;
        EncodesType = IsPolymorphic = type.IsAbstract || type.IsInterface;
    }

    public string Key { get; } = "";

    /// <summary>The key that older JSON uses for the field.</summary>
    public string? FormerKey { get; }

    public string Name => info?.Name ?? "";

    public Type Type { get; }

    public IReadOnlyList<Attribute> Annotations { get; } = [];

    /// <summary>Whether the field is non-public.</summary>
    public bool IsHidden => info is { IsPublic: false };

    /// <summary>Whether the field is declared non-nullable.</summary>
    public bool IsRequired => info != null && new NullabilityInfoContext().Create(info).ReadState == NullabilityState.NotNull;

    public bool IsGeneric { get; }

    public bool IsQuoted { get; }

    /// <summary>Whether the declared type is abstract or an interface, and so does not determine the value's type.</summary>
    public bool IsPolymorphic { get; }

    /// <summary>Whether the value's runtime type name is serialized along with it.</summary>
    public bool EncodesType { get; private init; }

    /// <summary>Returns the serialized fields of a type: its own, then those of its base classes.</summary>
    public static JsonField[] GetFields(Type type) =>
        fieldsByType.GetOrAdd(
            type,
            static t => Utility.ReflectionUtility.GetAllFieldsForType(t).Where(IsSerialized).Select(f => new JsonField(f)).ToArray()
        );

    /// <summary>Returns the metadata for the elements of the collection stored in a field.</summary>
    public static JsonField ElementOf(Type collection, JsonField field)
    {
        var type = ElementType(collection);
        return new JsonField(type) { EncodesType = field.EncodesType || type.IsAbstract || type.IsInterface };
    }

    public static JsonField ForValue(Type type) => new(type);

    public object? Get(object record) => info!.GetValue(record);

    public void Set(object record, object? value) => info!.SetValue(record, value);

    private static Type ElementType(Type collection) =>
        collection.GetElementType()
        ?? collection
            .GetInterfaces()
            .Prepend(collection)
            .FirstOrDefault(i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IEnumerable<>))
            ?.GetGenericArguments()[0]
        ?? typeof(object);

    private static bool IsSerialized(FieldInfo field)
    {
        if (typeof(Delegate).IsAssignableFrom(field.FieldType))
            return false;
        if (field.IsDefined(typeof(DontSerializeToJsonAttribute)))
            return false;
        return field.IsDefined(typeof(SerializeToJsonAttribute)) || (field.IsPublic && !field.IsDefined(typeof(NonSerializedAttribute)));
    }

    private bool Has<T>() => Annotations.OfType<T>().Any();
}
