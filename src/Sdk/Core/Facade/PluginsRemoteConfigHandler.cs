/*
 * Chains three events to reach the patch: the SDK's successful start, the plugins' Initialized and
 * each NewConfigDownloaded. ApplyPatch then reads the parameter named by coreDiffKey and applies
 * it permanently. An empty key turns the chain off.
 */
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
            Core.InitializationSucceeded += WaitForPlugins;
        finished?.Invoke();
    }

    public void Deinitialize(Action? finished)
    {
        // Removing a handler that was never added does nothing, so this works at whichever step
        // the chain stopped.
        Core.InitializationSucceeded -= WaitForPlugins;
        if (Core.Plugins is { } plugins)
        {
            plugins.Initialized -= SubscribeToConfig;
            plugins.Config.NewConfigDownloaded -= ApplyPatch;
        }

        finished?.Invoke();
    }

    private void WaitForPlugins()
    {
        if (Core.Plugins is not { } plugins)
            return;
        if (plugins.IsInitialized)
            SubscribeToConfig();
        else
            plugins.Initialized += SubscribeToConfig;
    }

    private void SubscribeToConfig()
    {
        var plugins = Core.Plugins!;
        // Detached so that a repeated Initialized event can't subscribe ApplyPatch twice.
        plugins.Initialized -= SubscribeToConfig;
        // Picks up a value that is already there; the subscription below covers later downloads.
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
