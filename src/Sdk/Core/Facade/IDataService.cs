/*
 * Identifies the data service by a configuration key with a default class.
 */
namespace Norvella;

[ServiceTypeKey("servicesFacade/servicesConfig/dataServiceType", "Norvella.Data.DataService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IDataService : ICoreService;
