/*
 * Refreshes the logger's configuration when the service starts, and exposes the node that the
 * loader holds.
 */
using Norvella.FilteredLogger.Config;
using Norvella.Logging;

namespace Norvella.FilteredLoggerConfigurator;

/// <summary>Exposes the log filters that the logger loaded from the configuration.</summary>
[RequiredServices]
public sealed class LoggerConfiguratorService : AsyncCoreService, ILoggerConfiguratorService
{
    public ILoggerOutputConfig? LoggerOutputConfig => LoggerConfiguratorOutputLoader.LoadedNode;

    protected override void Initialize(Action<bool> finished)
    {
        // Does nothing if the loader has never been loaded; LoggerOutputConfig then stays null.
        LoggerConfiguratorOutputLoader.Reload();
        finished(true);
    }

    protected override void Deinitialize(Action finished) => finished();
}
