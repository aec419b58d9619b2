using Driftrow.Engine.Json;

namespace Norvella.Utility;

/// <summary>Converts the JSON responses of plug-ins to dictionaries, lists and plain values.</summary>
internal static class JsonNodeExtensions
{
    public static IReadOnlyDictionary<string, object?> ToPlainDictionary(this JsonNode node) =>
        node.Keys.ToDictionary(key => key, key => node[key].ToPlainValue(), StringComparer.Ordinal);

    public static object? ToPlainValue(this JsonNode? node) =>
        node?.Kind switch
        {
            null => null,
            JsonKind.Object => node.ToPlainDictionary(),
            JsonKind.Array => node.Select(ToPlainValue).ToList(),
            JsonKind.Bool => node.AsBool,
            JsonKind.Number => long.TryParse(node.AsText, out var whole) ? whole : node.AsDouble,
            _ => node.AsText,
        };

    /// <summary>Returns an array's elements as strings; an empty list when the array is null.</summary>
    public static List<string> ToStringList(this JsonNode? array) => array?.Select(item => item?.AsText ?? "").ToList() ?? [];
}
