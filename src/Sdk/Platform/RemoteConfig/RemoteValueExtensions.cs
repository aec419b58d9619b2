namespace Norvella.Firebase;

/// <summary>Reads flags and lists from a dictionary of remote values, which may be null.</summary>
internal static class RemoteValueExtensions
{
    /// <summary>Whether the value is "TRUE" in any case; the fallback when the key is absent.</summary>
    public static bool GetFlag(this IReadOnlyDictionary<string, string>? values, string key, bool fallback = false) =>
        values != null && values.TryGetValue(key, out var text)
            ? string.Equals(text, "TRUE", StringComparison.OrdinalIgnoreCase)
            : fallback;

    /// <summary>Splits a comma-separated value into trimmed, non-empty parts.</summary>
    public static string[] GetList(this IReadOnlyDictionary<string, string>? values, string key) =>
        values?.GetValueOrDefault(key)?.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries) ?? [];
}
