using Driftrow.Engine;

namespace Norvella.WebConfigurator;

/// <summary>Settings for requesting the configuration diff.</summary>
[NeededForFetching]
public sealed class WebConfiguratorConfigNode : ConfigNode
{
    public const string ConfigKey = "ConfigServiceConfigNode";

    public List<PlatformVersionConfig>? platformVersionConfigs;

    [DontSerializeToConfig]
    public bool useEditorPlatform;

    [DontSerializeToConfig]
    public bool downloadExperimentsInEditor;

    [DontSerializeToConfig]
    public bool uploadConfigOnBuild = true;
    public bool useCustomVersionName;
    public string? customVersionName;

    /// <summary>The app's id on the configuration service, for the request by name.</summary>
    [ImportedId("web_configurator_application_id")]
    public string panelApplicationId = "";
    public WebRequestConfiguration webRequestConfiguration = new();
    public bool waitForConsentBeforeDiffDownload = true;

    /// <summary>Whether a remote flag can disable the request.</summary>
    public bool enableFirebaseFallback;

    /// <summary>The service's platform ids by platform name.</summary>
    public static IReadOnlyDictionary<string, string> PlatformNamesMappings { get; } =
        new Dictionary<string, string>
        {
            ["iOS"] = "ios",
            ["macOS"] = "macos",
            ["tvOS"] = "tvos",
            ["Android"] = "android-gp",
            ["Amazon"] = "android-amazon",
            ["Samsung"] = "android-samsung",
            ["SamsungTV"] = "samsung-tv",
            ["Linux"] = "linux",
            ["WindowsStandalone"] = "windows-standalone",
            ["WSAPlayer"] = "wsa-player",
            ["Editor"] = "editor",
        };

    public override string Key => ConfigKey;

    public bool DownloadExperimentsInEditor => false;

    public string PlatformName => Platform.CurrentPlatformName;

    public string? ApplicationVersionName
    {
        get => useCustomVersionName ? customVersionName : AppInfo.Version;
        set
        {
            customVersionName = value;
            if (useCustomVersionName)
                return;
            Log.WarningFormat(
                "Setting version name, but the '{0}' is disabled, so this value will not be used. Enable '{0}' manually.",
                nameof(useCustomVersionName)
            );
        }
    }

    internal static WebConfiguratorConfigNode Current => Core.Config.GetConfigNode<WebConfiguratorConfigNode>(ConfigKey);

    /// <returns>Null when no configuration was uploaded for the platform in this version.</returns>
    public string? GetVersionConfigUuid(string platformName)
    {
        if (FindEntry(platformName) is not { } entry)
        {
            Log.WarningFormat("Version Config was not uploaded for platform '{0}'", platformName);
            return null;
        }

        if (entry.versionName == ApplicationVersionName)
            return entry.platformVersionConfigUuid;
        Log.WarningFormat(
            "Version Config was uploaded for version '{0}', which is different from current version '{1}'",
            entry.versionName,
            ApplicationVersionName
        );
        return null;
    }

    public void SetVersionConfigUuid(string platformName, string versionName, string uuid)
    {
        var entry = FindEntry(platformName);
        if (entry == null)
            (platformVersionConfigs ??= []).Add(entry = new PlatformVersionConfig { platformName = platformName });
        entry.versionName = versionName;
        entry.platformVersionConfigUuid = uuid;
    }

    private PlatformVersionConfig? FindEntry(string platformName) =>
        platformVersionConfigs?.Find(entry => entry?.platformName == platformName);
}
