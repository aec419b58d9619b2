/*
 * Identifies the store service, which is critical but has no default class.
 */
namespace Norvella;

[ServiceTypeKey("servicesFacade/servicesConfig/storeServiceType")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IStoreService : ICoreService;
