using Driftrow.Engine;

namespace Norvella.Utility;

/// <summary>The app's directories and build flags. Any thread may read them, and tools may override the paths.</summary>
public static class Application
{
    public const bool ApplicationIsPlaying = true;

#if DEBUG || TESTER_BUILD
    public const bool IsDevelopmentBuild = true;
#else
    public const bool IsDevelopmentBuild = false;
#endif

#if TESTER_BUILD
    private const bool IsBuiltForTesters = true;
#else
    private const bool IsBuiltForTesters = false;
#endif

    private static readonly PerHost<bool> tester = new(static () => IsBuiltForTesters);

    private static readonly PerHost<Values> current = new(() => new Values());

    /// <summary>Whether the tester settings override the shipped configuration. Tests and tools set it before the SDK starts.</summary>
    public static bool IsTesterBuild
    {
        get => tester.Value;
        set => tester.Value = value;
    }

    public static string DataPath
    {
        get => current.Value.DataPath;
        set => current.Value.DataPath = value;
    }

    public static string PersistentDataPath
    {
        get => current.Value.PersistentDataPath;
        set => current.Value.PersistentDataPath = value;
    }

    public static string TemporaryCachePath
    {
        get => current.Value.TemporaryCachePath;
        set => current.Value.TemporaryCachePath = value;
    }

    public static string StreamingAssetsPath
    {
        get => current.Value.StreamingAssetsPath;
        set => current.Value.StreamingAssetsPath = value;
    }

    /// <summary>Whether the app runs headless, without a window.</summary>
    public static bool IsBatchMode
    {
        get => current.Value.IsBatchMode;
        set => current.Value.IsBatchMode = value;
    }

    /// <summary>Reloads the paths and the batch mode flag from the engine.</summary>
    public static void CacheRuntimeValues() => current.Value = new Values();

    private sealed class Values
    {
        public string DataPath { get; set; } = AppInfo.DataPath;

        public string PersistentDataPath { get; set; } = AppInfo.PersistentDataPath;

        public string TemporaryCachePath { get; set; } = AppInfo.CachePath;

        public string StreamingAssetsPath { get; set; } = AppInfo.StreamingAssetsPath;

        public bool IsBatchMode { get; set; } = Host.Current.Platform.Window is NullWindow;
    }
}
