namespace Norvella;

/// <summary>Applies configuration patches from the plugins service, once the SDK has started.</summary>
public sealed class PluginsRemoteConfigHandler : IRemoteConfigHandler
{
    private string coreDiffKey = "";

    public bool IsAwaitable => false;

    public void Initialize(Action? finished)
    {
        coreDiffKey = Core.Config.GetConfigNode<PluginsRemoteHandlerConfig>(PluginsRemoteHandlerConfig.ConfigKey).coreDiffKey;
        if (!string.IsNullOrEmpty(coreDiffKey))
            Core.InitializationSucceeded += FollowPlugins;
        finished?.Invoke();
    }

    public void Deinitialize(Action? finished)
    {
        Core.InitializationSucceeded -= FollowPlugins;
        if (Core.Plugins is { } plugins)
        {
            plugins.Initialized -= FollowConfig;
            plugins.Config.NewConfigDownloaded -= ApplyPatch;
        }

        finished?.Invoke();
    }

    private void FollowPlugins()
    {
        if (Core.Plugins is not { } plugins)
            return;
        if (plugins.IsInitialized)
            FollowConfig();
        else
            plugins.Initialized += FollowConfig;
    }

    private void FollowConfig()
    {
        var plugins = Core.Plugins!;
        plugins.Initialized -= FollowConfig;
        ApplyPatch();
        plugins.Config.NewConfigDownloaded += ApplyPatch;
    }

    private void ApplyPatch()
    {
        var patch = Core.Plugins!.Config.GetParameter(coreDiffKey, "");
        if (!string.IsNullOrEmpty(patch))
            ConfigTools.ApplyPatch(patch, permanent: true);
    }
}
