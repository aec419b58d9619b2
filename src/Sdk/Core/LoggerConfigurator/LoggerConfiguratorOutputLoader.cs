using Driftrow.Engine;
using Norvella.FilteredLogger;
using Norvella.FilteredLogger.Config;
using Norvella.FilteredLoggerConfigurator.Configuration;

namespace Norvella.FilteredLoggerConfigurator;

/// <summary>Loads the log filters from the configuration, and notifies the logger whenever a patch changes them.</summary>
public sealed class LoggerConfiguratorOutputLoader : ILoggerOutputConfigLoader
{
    private static readonly PerHost<LoggerConfiguratorConfigNode?> Node = new();
    private static readonly PerHost<LoggerConfiguratorOutputLoader?> Loader = new();

    public event Action<ILoggerOutputConfig?, ILoggerOutputConfig?>? LoggerOutputConfigChangedFrom;

    public bool AutogenerateCategories => Node.Value?.CurrentBuildFilterSettings.autogenerateCategories ?? false;

    internal static LoggerConfiguratorConfigNode? LoadedNode => Node.Value;

    /// <summary>
    /// Gives the logger the settings object of the running SDK. A restart creates a new one, and patches no longer reach the old one.
    /// </summary>
    public static void Reload()
    {
        var old = Node.Value;
        if (Loader.Value is { } loader && loader.Load() != old)
            loader.LoggerOutputConfigChangedFrom?.Invoke(Node.Value, old);
    }

    public ILoggerOutputConfig Load()
    {
        Loader.Value = this;
        if (Node.Value is { } old)
            old.UpdatedExternally -= OnNodeUpdated;
        var node = ConfigTools.LoadConfig().GetConfigNode<LoggerConfiguratorConfigNode>(LoggerConfiguratorConfigNode.ConfigKey);
        node.UpdatedExternally += OnNodeUpdated;
        Node.Value = node;
        return node;
    }

    private void OnNodeUpdated() => LoggerOutputConfigChangedFrom?.Invoke(Node.Value, Node.Value);
}
