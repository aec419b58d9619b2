namespace Norvella;

/// <summary>How the SDK starts.</summary>
[NeededForFetching]
public sealed class ServicesFacadeConfigNode : ConfigNode
{
    public const string ConfigKey = "servicesFacade";

    public bool initializeCoreAutomatically = true;

    [TypeSelector(BaseType = typeof(IRemoteConfigHandler))]
    public string remoteConfigHandlerTypeName = typeof(PluginsRemoteConfigHandler).FullName!;
    public bool loadRemoteConfigOnInitializationInEditor = true;

    /// <summary>Whether the services wait until the handler has brought the remote configuration.</summary>
    public bool waitForRemoteConfig;
    public ServicesConfig servicesConfig = new();

    /// <summary>Full names of the classes whose failed start never stops the others.</summary>
    public List<string> ignoredInitializationFailureTypes = [];

    public override string Key => ConfigKey;
}
