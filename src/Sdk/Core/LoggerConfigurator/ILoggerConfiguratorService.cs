using Norvella.FilteredLogger.Config;

namespace Norvella.Logging;

[ServiceTypeKey(
    "servicesFacade/servicesConfig/loggerConfiguratorServiceType",
    "Norvella.FilteredLoggerConfigurator.LoggerConfiguratorService"
)]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface ILoggerConfiguratorService : ICoreService
{
    /// <summary>The active log filters, or null while the built-in configuration is in use.</summary>
    ILoggerOutputConfig? LoggerOutputConfig { get; }
}
