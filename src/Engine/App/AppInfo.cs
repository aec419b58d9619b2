/*
 * Forwards reads to the platform of the current host and caches nothing, so values follow
 * Host.Current. DataPath is the exception: it comes from the runtime and needs no host.
 */
namespace Driftrow.Engine;

/// <summary>Static access to the running app's <see cref="AppDetails"/> and folders.</summary>
public static class AppInfo
{
    /// <summary>
    /// Unless the platform sets it, the first three parts of the engine assembly's version, such as
    /// 1.4.0.
    /// </summary>
    public static string Version => Details.Version;

    public static string Identifier => Details.Identifier;

    public static string ProductName => Details.ProductName;

    public static string CompanyName => Details.CompanyName;

    /// <summary>
    /// Empty, not null, when no store installed the app.
    /// </summary>
    public static string Installer => Details.Installer;

    public static string DeviceModel => Details.DeviceModel;

    public static string OperatingSystem => Details.OperatingSystem;

    public static string Platform => Details.Platform;

    /// <summary>
    /// By default the parent culture's English name, so de-DE gives "German".
    /// </summary>
    public static string Language => Details.Language;

    public static string Region => Details.Region;

    public static string PersistentDataPath => Host.Current.Platform.Folders.PersistentData;

    public static string CachePath => Host.Current.Platform.Folders.Cache;

    public static string StreamingAssetsPath => Host.Current.Platform.Folders.StreamingAssets;

    /// <summary>The folder of the program itself.</summary>
    public static string DataPath => AppContext.BaseDirectory;

    private static AppDetails Details => Host.Current.Platform.App;
}
