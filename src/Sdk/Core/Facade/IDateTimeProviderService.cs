/*
 * Identifies the date and time service, which exists only if configured.
 */
namespace Norvella;

[ServiceTypeKey("servicesFacade/servicesConfig/dateTimeServiceType")]
public interface IDateTimeProviderService : ICoreService;
