using System.IO;
using System.IO.Compression;
using Driftrow.Engine;
using Driftrow.Engine.Resources;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella;

/// <summary>Loads the configuration that comes with the app, and the patch that was stored for it.</summary>
public static partial class ConfigTools
{
    public const string RelativeConfigPath = "Core/config.json";
    public const string RelativeCompressedConfigPath = "Core/compressed_config.bytes";
    private const string TesterSettingsName = "Core/tester-config";
    private const string HashTypeName = "Norvella.Data.Config.ConfigHash";

    private static readonly PerHost<State> current = new(() => new State());

    /// <summary>Whether the loaded text is the one that the build was made with.</summary>
    public static bool IsConfigFileUnchanged
    {
        get => current.Value.IsConfigFileUnchanged;
        private set => current.Value.IsConfigFileUnchanged = value;
    }

    [Obsolete("Use IsConfigFileUnchanged.")]
    public static bool IsHashValid => IsConfigFileUnchanged;

    /// <summary>Returns the app's shared configuration, loading it on first use.</summary>
    public static Config LoadConfig(bool forceReload = false)
    {
        // The logger reads its settings from the configuration. Create it first, or logging during the load would start a second load.
        _ = Log.IsCreated;
        if (current.Value.LastLoadedConfig is { } cached && !forceReload)
            return cached;
        return current.Value.LastLoadedConfig = LoadConfigFromFile();
    }

    public static Config LoadConfigFromFile() => LoadConfig(LoadConfigText());

    public static void ResetConfigCache() => current.Value.LastLoadedConfig = null;

    /// <summary>
    /// Returns the shipped configuration text, merged with the tester settings in a tester build; null when the app has none.
    /// </summary>
    public static string? LoadConfigText()
    {
        var text = ResourceStore.Text("Core/config");
        if (string.IsNullOrEmpty(text))
        {
            Log.Warning("Could not load local Config");
            text = LoadCompressedText();
        }

        if (text == null)
            return null;
        var testerSettings = Application.IsTesterBuild ? ResourceStore.Text(TesterSettingsName) : null;
        // In a tester build the hash covers both files, concatenated.
        IsConfigFileUnchanged = ValidateHash(text + testerSettings);
        if (testerSettings == null)
            return text;
        var merged = Parse(text);
        merged.Update(Parse(testerSettings));
        return Json.GetJsonFromPropertyTree(merged);
    }

    /// <summary>Builds the configuration from a shipped text, and applies the patch that is stored for it.</summary>
    /// <exception cref="InvalidJsonFormatException">The shipped text is not valid JSON.</exception>
    public static Config LoadConfig(string? configText)
    {
        if (configText == null)
            return new Config();
        var config = new Config(Parse(configText)) { ShippedText = configText };
        ApplyStoredPatch(config);
        return config;
    }

    /// <summary>The hash of the configuration that the build was made with; empty when the build has none.</summary>
    public static string? GetConfigHash()
    {
        var type = ReflectionUtility.GetType(HashTypeName);
        return type == null ? "" : type.GetField("HashValue")?.GetValue(null) as string;
    }

    public static string GetChecksum(string text) => CryptographyUtility.MD5(text);

    public static bool ValidateHash(string text) => GetChecksum(text) == GetConfigHash();

    private static string? LoadCompressedText()
    {
        if (ResourceStore.Bytes("Core/compressed_config") is not { } bytes)
        {
            Log.Warning("Local config not found");
            return null;
        }

        if (bytes.Length == 0)
        {
            Log.Warning("Local config is empty");
            return null;
        }

        using var decompressed = new GZipStream(new MemoryStream(bytes), CompressionMode.Decompress);
        using var reader = new StreamReader(decompressed);
        var text = reader.ReadToEnd();
        Log.Info("Loaded local config from compressed file.");
        return text;
    }

    private static PropertyTree Parse(string configText)
    {
        try
        {
            return Json.GetPropertyTreeFromJson(configText);
        }
        catch (InvalidJsonFormatException)
        {
            Log.Error("Corrupted config file. Check config.json.");
            throw;
        }
    }

    private sealed class State
    {
        public Config? LastLoadedConfig { get; set; }

        public bool IsConfigFileUnchanged { get; set; }
    }
}
