/*
 * Identifies the localization service, which uses the default class when none is configured.
 */
namespace Norvella;

[ServiceTypeKey("servicesFacade/servicesConfig/localizationServiceType", "Norvella.Localization.LocalizationService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface ILocalizationService : ICoreService;
