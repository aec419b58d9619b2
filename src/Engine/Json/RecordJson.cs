namespace Driftrow.Engine.Json;

/// <summary>
/// Plain records as JSON: public fields in the order they are declared, those of base types first. Keys match exactly,
/// keys without a field are ignored, and a missing or null key leaves the field at its default. Enumerations are whole
/// numbers, vectors have x, y, z. Lists, arrays and nested records of the same kind may be fields.
/// </summary>
public static class RecordJson
{
    public static string Write(object record, bool indented = false) => (ToNode(record) ?? JsonNode.NewObject()).ToText(indented);

    /// <exception cref="FormatException">The text is no JSON object.</exception>
    public static T Read<T>(string text) => (T)Read(text, typeof(T));

    /// <inheritdoc cref="Read{T}(string)"/>
    public static object Read(string text, Type type) => FromNode(Root(text), type);

    public static T FromNode<T>(JsonNode node) => (T)FromNode(node, typeof(T));

    public static object FromNode(JsonNode node, Type type) =>
        RecordShape.ToValue(node, type, null) ?? throw new FormatException($"The JSON is no {type.Name}.");

    public static JsonNode? ToNode(object? record) => RecordShape.ToNode(record, record?.GetType() ?? typeof(object));

    /// <summary>Overwrites the fields that the text names.</summary>
    public static void Fill(string text, object record) => RecordShape.Of(record.GetType()).Fill(Root(text), record);

    private static JsonNode Root(string text) =>
        JsonNode.Parse(text) is { Kind: JsonKind.Object or JsonKind.Array } root
            ? root
            : throw new FormatException("A record needs a JSON object.");
}
