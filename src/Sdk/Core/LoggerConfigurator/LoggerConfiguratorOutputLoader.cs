using Driftrow.Engine;
using Norvella.FilteredLogger;
using Norvella.FilteredLogger.Config;
using Norvella.FilteredLoggerConfigurator.Configuration;

namespace Norvella.FilteredLoggerConfigurator;

/// <summary>Loads the log filters from the configuration, and notifies the logger whenever a patch changes them.</summary>
public sealed class LoggerConfiguratorOutputLoader : ILoggerOutputConfigLoader
{
    private static readonly PerHost<LoggerConfiguratorConfigNode?> loadedNode = new();
    private static readonly PerHost<LoggerConfiguratorOutputLoader?> currentLoader = new();

    public event Action<ILoggerOutputConfig?, ILoggerOutputConfig?>? LoggerOutputConfigChangedFrom;

    public bool AutogenerateCategories => loadedNode.Value?.CurrentBuildFilterSettings.autogenerateCategories ?? false;

    internal static LoggerConfiguratorConfigNode? LoadedNode => loadedNode.Value;

    /// <summary>
    /// Gives the logger the settings object of the running SDK. A restart creates a new one, and patches no longer reach the old one.
    /// </summary>
    public static void Reload()
    {
        var old = loadedNode.Value;
        if (currentLoader.Value is { } loader && loader.Load() != old)
            loader.LoggerOutputConfigChangedFrom?.Invoke(loadedNode.Value, old);
    }

    public ILoggerOutputConfig Load()
    {
        currentLoader.Value = this;
        if (loadedNode.Value is { } old)
            old.UpdatedExternally -= OnNodeUpdated;
        var node = ConfigTools.LoadConfig().GetConfigNode<LoggerConfiguratorConfigNode>(LoggerConfiguratorConfigNode.ConfigKey);
        node.UpdatedExternally += OnNodeUpdated;
        loadedNode.Value = node;
        return node;
    }

    private void OnNodeUpdated() => LoggerOutputConfigChangedFrom?.Invoke(loadedNode.Value, loadedNode.Value);
}
