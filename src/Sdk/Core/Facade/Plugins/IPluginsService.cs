/*
 * Groups the plugins' configuration, tracking and system parts; PluginsRemoteConfigHandler waits
 * for Initialized before it reads Config.
 */
namespace Norvella;

[ServiceTypeKey("servicesFacade/servicesConfig/pluginsServiceType", "Norvella.TestPlugins.TestPluginsService")]
public interface IPluginsService : ICoreService
{
    event Action? Initialized;

    IPluginsConfig Config { get; }

    IPluginsTracking Tracking { get; }

    IPluginsSystem System { get; }
}
