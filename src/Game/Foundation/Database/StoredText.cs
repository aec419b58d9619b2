using System.Diagnostics.CodeAnalysis;
using System.Globalization;

/// <summary>Values as text: JSON for nodes and records, plain text for the rest, the same in every language.</summary>
internal static class StoredText
{
    /// <summary>None for what is no finite number.</summary>
    public static string? Of<T>(T value) =>
        value switch
        {
            null => "",
            JsonNode node => node.ToString(),
            double number when !double.IsFinite(number) => null,
            float number when !float.IsFinite(number) => null,
            string or ValueType => Convert.ToString(value, CultureInfo.InvariantCulture),
            _ => RecordJson.Write(value),
        };

    /// <summary>False when the text is not of this type. An empty text is the type's zero value.</summary>
    public static bool TryRead<T>(string text, [MaybeNull] out T value)
    {
        value = default;
        if (text.Length == 0)
            return true;
        try
        {
            value = (T)Read(text, typeof(T));
            return Of(value) != null;
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            EngineLog.Error($"A stored text is no {typeof(T).Name}: {error.Message}");
            return false;
        }
    }

    private static object Read(string text, Type type)
    {
        if (type == typeof(JsonNode))
            return JsonNode.Parse(text) ?? throw new FormatException("An empty document.");
        return type == typeof(string) || type.IsValueType
            ? Convert.ChangeType(text, type, CultureInfo.InvariantCulture)
            : RecordJson.Read(text, type);
    }
}
