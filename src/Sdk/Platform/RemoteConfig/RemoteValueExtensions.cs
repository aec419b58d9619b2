namespace Norvella.Firebase;

/// <summary>Reads flags and lists from the table of remote values, which may be missing.</summary>
internal static class RemoteValueExtensions
{
    /// <summary>Whether the value is "TRUE" in any case; the fallback when the key is absent.</summary>
    public static bool GetFlag(this IReadOnlyDictionary<string, string>? values, string key, bool fallback = false) =>
        values != null && values.TryGetValue(key, out var text)
            ? string.Equals(text, "TRUE", StringComparison.OrdinalIgnoreCase)
            : fallback;

    /// <summary>The trimmed parts between the commas, without the empty ones.</summary>
    public static string[] GetList(this IReadOnlyDictionary<string, string>? values, string key) =>
        values?.GetValueOrDefault(key)?.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) ?? [];
}
