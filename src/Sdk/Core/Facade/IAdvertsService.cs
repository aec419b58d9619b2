/*
 * Identifies the adverts service, whose class the configuration can replace.
 */
namespace Norvella;

[ServiceTypeKey("servicesFacade/servicesConfig/advertsServiceType", "Norvella.Advertisements.AdvertsService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IAdvertsService : ICoreService;
