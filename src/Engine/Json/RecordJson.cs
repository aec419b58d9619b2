namespace Driftrow.Engine.Json;

/// <summary>
/// Serialises plain records as JSON: public fields in declaration order, base types first. Keys are case-sensitive, unknown keys are
/// ignored, and a missing or null key leaves the field at its default. Enums are integers and vectors have x, y, z. Fields may be lists,
/// arrays or nested records.
/// </summary>
public static class RecordJson
{
    public static string Write(object record, bool indented = false) => (ToNode(record) ?? JsonNode.NewObject()).ToText(indented);

    /// <exception cref="FormatException">The text is not a JSON object.</exception>
    public static T Read<T>(string text) => (T)Read(text, typeof(T));

    /// <inheritdoc cref="Read{T}(string)"/>
    public static object Read(string text, Type type) => FromNode(Root(text), type);

    public static T FromNode<T>(JsonNode node) => (T)FromNode(node, typeof(T));

    public static object FromNode(JsonNode node, Type type) =>
        RecordSerializer.ToValue(node, type, null) ?? throw new FormatException($"The JSON is no {type.Name}.");

    public static JsonNode? ToNode(object? record) => RecordSerializer.ToNode(record, record?.GetType() ?? typeof(object));

    private static JsonNode Root(string text) =>
        JsonNode.Parse(text) is { Kind: JsonKind.Object or JsonKind.Array } root
            ? root
            : throw new FormatException("A record needs a JSON object.");
}
