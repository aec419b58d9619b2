/*
 * Reads typed values out of the fetched remote config, which is held as text by key. The bool, int
 * and float overloads hand their parser to Read, which does the lookup, the logging and the
 * fallback to the default. The string overload needs no parser and returns the text as it is, even
 * when empty.
 */
using System.Globalization;

public static partial class SDKManager
{
    // A missing or invalid value is logged, and the caller's default is returned.
    public static partial class RemoteConfig
    {
        private delegate bool Parser<T>(string text, out T value);

        public static string GetParameter(string key, string defaultValue)
        {
            if (cachedConfigs.Value.TryGetValue(key, out var text))
                return text;
            EngineLog.Error($"Failed to get {key} from remote config");
            return defaultValue;
        }

        /// <summary>
        /// Case doesn't matter to bool.TryParse, but "1" is no bool and gives the default.
        /// </summary>
        public static bool GetParameter(string key, bool defaultValue) => Read(key, defaultValue, "bool", bool.TryParse);

        /// <summary>
        /// The invariant culture keeps parsing independent of the device's language. "1,000" is
        /// rejected, as this style allows no group separators.
        /// </summary>
        public static int GetParameter(string key, int defaultValue) =>
            Read(
                key,
                defaultValue,
                "int",
                static (string text, out int value) => int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value)
            );

        /// <summary>
        /// "0.5" is read alike on devices that write a decimal comma. "NaN" would parse, so the
        /// finite check turns it into a failure.
        /// </summary>
        public static float GetParameter(string key, float defaultValue) =>
            Read(
                key,
                defaultValue,
                "float",
                static (string text, out float value) =>
                    float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value)
            );

        /// <summary>Returns the raw value, or null if it is missing. Logs nothing.</summary>
        internal static string? Find(string key) => cachedConfigs.Value.GetValueOrDefault(key);

        private static T Read<T>(string key, T defaultValue, string kind, Parser<T> parse)
        {
            if (!cachedConfigs.Value.TryGetValue(key, out var text))
                EngineLog.Error($"Failed to get {key} from remote config");
            else if (parse(text, out var value))
                return value;
            else
                EngineLog.Error($"Failed to parse {key} as {kind}");
            return defaultValue;
        }
    }
}
