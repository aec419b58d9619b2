namespace Norvella;

/// <summary>Settings for the SDK's initialization.</summary>
[NeededForFetching]
public sealed class ServicesFacadeConfigNode : ConfigNode
{
    public const string ConfigKey = "servicesFacade";

    public bool initializeCoreAutomatically = true;

    [TypeSelector(BaseType = typeof(IRemoteConfigHandler))]
    public string remoteConfigHandlerTypeName = typeof(PluginsRemoteConfigHandler).FullName!;
    public bool loadRemoteConfigOnInitializationInEditor = true;

    /// <summary>Whether the services start only after the handler has fetched the remote configuration.</summary>
    public bool waitForRemoteConfig;
    public ServicesConfig servicesConfig = new();

    /// <summary>Full class names of the services whose failure to start does not fail the SDK's initialization.</summary>
    public List<string> ignoredInitializationFailureTypes = [];

    public override string Key => ConfigKey;
}
