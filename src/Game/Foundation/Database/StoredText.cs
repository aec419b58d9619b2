using System.Diagnostics.CodeAnalysis;
using System.Globalization;

/// <summary>Converts values to and from stored text: JSON for nodes and records, culture-invariant text for other types.</summary>
internal static class StoredText
{
    /// <summary>The text for a value; null for NaN or infinity.</summary>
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

    /// <summary>Parses stored text; returns false if it is not a valid value of the type. Empty text gives the type's default.</summary>
    public static bool TryRead<T>(string text, [MaybeNull] out T value)
    {
        value = default;
        if (text.Length == 0)
            return true;
        try
        {
            value = (T)Read(text, typeof(T));
            // Rejects NaN and infinity, which are never stored.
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
