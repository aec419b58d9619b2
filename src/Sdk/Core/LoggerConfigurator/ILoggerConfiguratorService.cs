using Norvella.FilteredLogger.Config;

namespace Norvella.Logging;

[ServiceTypeKey(
    "servicesFacade/servicesConfig/loggerConfiguratorServiceType",
    "Norvella.FilteredLoggerConfigurator.LoggerConfiguratorService"
)]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface ILoggerConfiguratorService : ICoreService
{
    /// <summary>The filters in force, or null while the built-in ones are.</summary>
    ILoggerOutputConfig? LoggerOutputConfig { get; }
}
