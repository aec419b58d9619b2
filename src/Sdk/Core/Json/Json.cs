namespace Norvella.Serialization.Json;

/// <summary>Converts objects and property trees to and from JSON.</summary>
public static class Json
{
    private const string ContainerMessage = "This operation is no longer supported, due to Container being removed";

    public static string SerializeToString(object? value) => JsonSerializer.Serialize(value);

    public static string SerializeToString(object? value, bool pretty) => PrettyPrintIf(SerializeToString(value), pretty);

    public static PropertyTree SerializeToPropertyTree(object value) => GetPropertyTreeFromJson(SerializeToString(value));

    /// <exception cref="InvalidJsonFormatException">The text is not valid JSON.</exception>
    public static PropertyTree GetPropertyTreeFromJson(string json) => JsonParser.ParseJsonToPropertyTree(json);

    public static string GetJsonFromPropertyTree(PropertyTree tree, bool pretty = false) =>
        PrettyPrintIf(JsonParser.GetJsonFromPropertyTree(tree), pretty);

    public static object? DeserializeFromPropertyTree(Type type, PropertyTree tree) => JsonDeserializer.Deserialize(type, tree);

    public static T? DeserializeFromPropertyTree<T>(PropertyTree tree) => (T?)DeserializeFromPropertyTree(typeof(T), tree);

    /// <exception cref="InvalidJsonFormatException">The text is not valid JSON.</exception>
    public static object? DeserializeFromString(
        string json,
        Type type,
        StringNullTreatment stringNullTreatment = StringNullTreatment.Default
    )
    {
        if (type != typeof(object))
        {
            var args = new DeserializationArgs { stringNullTreatment = stringNullTreatment };
            return JsonDeserializer.Deserialize(type, GetPropertyTreeFromJson(json), args);
        }

        Log.Error("Can't deserialize as object");
        return null;
    }

    /// <param name="json">A JSON object or array.</param>
    /// <param name="stringNullTreatment">Whether "null" is read as null or as a string.</param>
    /// <exception cref="InvalidJsonFormatException">The text is not valid JSON.</exception>
    public static T? DeserializeFromString<T>(string json, StringNullTreatment stringNullTreatment = StringNullTreatment.Default) =>
        (T?)DeserializeFromString(json, typeof(T), stringNullTreatment);

    /// <summary>Wraps a string in quotes without escaping it.</summary>
    public static string Enquote(string text) => $"\"{text}\"";

    public static string Escape(string? text) => JsonText.Escape(text);

    [Obsolete("Use SerializeToPropertyTree.")]
    public static PropertyTree SerializeToContainer(object value) => SerializeToPropertyTree(value);

    [Obsolete("Use DeserializeFromPropertyTree.")]
    public static T? DeserializeFromContainer<T>(PropertyTree tree) => DeserializeFromPropertyTree<T>(tree);

    [Obsolete("Use GetJsonFromPropertyTree.")]
    public static string GetJsonFromContainer(PropertyTree tree) => GetJsonFromPropertyTree(tree);

    [Obsolete("Use GetPropertyTreeFromJson.")]
    public static PropertyTree GetContainerFromJson(string json) => throw CreateContainerRemovedException();

    internal static NotSupportedException CreateContainerRemovedException() => new(ContainerMessage);

    private static string PrettyPrintIf(string json, bool pretty) => pretty ? JsonUtility.PrettyPrintJson(json) : json;
}
