/*
 * Drives the start and stop sequences of the services and holds the flags that guard them.
 * Initialize stores the configuration and runs Start, which brings up the optional remote config
 * handler, then lets StartServices discover, create and start the services in dependency order.
 * Deinitialize runs Stop, which ends the services, then the handler. Both report through a
 * callback, possibly before the call returns if nothing has to wait. After a failed start the
 * service list is kept for the next attempt, whereas Stop empties it.
 */
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella;

/// <summary>
/// Starts the services one by one and stops them in reverse order. When a service finishes on another thread, the sequence resumes on the
/// main thread; when it finishes synchronously, the sequence continues at once.
/// </summary>
internal sealed class CoreInitializer(FacadeSlots slots)
{
    private List<CoreServiceInitializer> services = [];
    private ServicesFacadeConfigNode settings = new();
    private Config config = new();

    public bool IsInitialized { get; private set; }

    public bool IsInitializing { get; private set; }

    public bool IsDeinitializing { get; private set; }

    /// <summary>
    /// Searches in start order and returns the first instance of the type; null if none matches or
    /// its creation failed.
    /// </summary>
    public T? GetService<T>()
        where T : class
    {
        foreach (var service in services)
        {
            if (service.ServiceInstance is T found)
                return found;
        }

        return null;
    }

    public void Initialize(Config newConfig, Action<bool>? callback)
    {
        if (IsInitialized)
        {
            Log.Warning("Core is already initialized. Cannot initialize it again until it's deinitialized.");
            return;
        }

        if (IsInitializing)
        {
            Log.Warning(
                "Core is in process of initialization. "
                    + "Cannot Initialize it again until current initialization process fails or until it's deinitialized."
            );
            return;
        }

        IsInitializing = true;
        // Detaches from the old configuration first, so that passing the same object again doesn't
        // subscribe twice. Before the first start this removes nothing.
        config.ObjectChanged -= WatchDiagnostics;
        config = newConfig;
        config.ObjectChanged += WatchDiagnostics;
        settings = config.GetConfigNode<ServicesFacadeConfigNode>(ServicesFacadeConfigNode.ConfigKey);
        _ = Start(callback);
    }

    public void Deinitialize(bool clear, Action? callback)
    {
        if (!IsInitialized || IsDeinitializing)
        {
            Log.Warning(
                IsInitialized
                    ? "Core is being deinitialized. Cannot start another deinitialization process until current one is finished."
                    : "Cannot start deinitialization process until Core is initialized."
            );
            // The callback runs even when there is nothing to stop, so callers such as CoreFacade
            // can complete their own shutdown.
            Guard.Raise(callback);
            return;
        }

        IsDeinitializing = true;
        Log.InfoFormat("Deinitializing Core class of type '{0}'", typeof(Core));
        _ = Stop(clear, callback);
    }

    private async Task Start(Action<bool>? callback)
    {
        // Runs before the services, because a handler that is waited for may still change which
        // classes and settings they get.
        var waited = await StartRemoteConfigHandler();
        var outcome = false;
        try
        {
            outcome = await StartServices();
        }
        catch (Exception error)
        {
            Log.ErrorFormat("Exception while initializing services:\n{0}", error);
        }

        Log.InfoFormat("'{0}' initialization finished with {1}.", typeof(Core), outcome ? "success" : "failure");
        // Both flags are final before the callback runs. After a failure both are false, so
        // Initialize may be called again.
        IsInitializing = false;
        IsInitialized = outcome;
        Guard.Raise(callback, outcome);
        // The event is logged only if the services did not wait for the handler and the config
        // file is not reported as unchanged.
        if (waited || ConfigTools.IsConfigFileUnchanged)
            return;
        Guard.Run(() => slots.Get<IPluginsService>()?.Tracking.LogEvent("core_config_hash_mismatch"));
    }

    /// <returns>Whether the services had to wait for the handler.</returns>
    private async Task<bool> StartRemoteConfigHandler()
    {
        var type = ReflectionUtility.FindImplementation(settings.remoteConfigHandlerTypeName, typeof(IRemoteConfigHandler));
        if (type == null)
            return false;
        IRemoteConfigHandler? handler = null;
        Guard.Run(() => handler = ReflectionUtility.CreateInstance(type) as IRemoteConfigHandler, type);
        if (handler == null)
            return false;
        // Stop finds the handler through this slot, so it is set even when nobody waits for the
        // handler.
        slots.Set(typeof(IRemoteConfigHandler), handler);
        if (!handler.IsAwaitable || !settings.waitForRemoteConfig)
        {
            Guard.Run(() => handler.Initialize(null), handler);
            return false;
        }

        var finished = new TaskCompletionSource();
        // Waits only if the call went through; after a failed one the callback might never come.
        // TrySetResult tolerates a handler that calls back twice, or before the await.
        if (Guard.Run(() => handler.Initialize(() => finished.TrySetResult()), handler))
            await finished.Task;
        return true;
    }

    private async Task<bool> StartServices()
    {
        // Applies the current diagnostics settings now; the ObjectChanged subscription covers
        // later changes.
        WatchDiagnostics();
        if (ServiceDiscovery.FindInStartOrder(config) is not { } found)
            return false;
        // Reuse the service instances left over from a failed initialization.
        services = found.ConvertAll(service => services.Find(existing => existing.ServiceType == service.ServiceType) ?? service);
        // Every instance is created and put in its slot before the first one starts, so a starting
        // service can already look up the others.
        foreach (var service in services)
            service.CreateServiceInstance(slots);
        foreach (var service in services)
        {
            var hasStarted = await service.Start();
            Log.InfoFormat("Initialize service of type '{0}'", service.ServiceType);
            // With services A, B and C, a failing B that isn't fatal is skipped and C still
            // starts. If B is fatal, C isn't started and A stays running; on the next attempt A's
            // Start returns true at once.
            if (hasStarted || !IsFatal(service))
                continue;
            Log.ErrorFormat("Core initialization failed. Service that failed to initialize is '{0}'", service.ServiceType.FullName);
            return false;
        }

        return true;
    }

    /// <summary>Runs after every patch too, because one can remove or restore the whole subtree.</summary>
    private void WatchDiagnostics() => Exceptions.Initialize(config.GetPropertyTree(DiagnosticsConfig.ConfigKey));

    /// <summary>
    /// The configuration can exempt a critical service by listing the full name of its class.
    /// </summary>
    private bool IsFatal(CoreServiceInitializer service) =>
        service.IsCritical && !settings.ignoredInitializationFailureTypes.Contains(service.ServiceType.FullName!);

    private async Task Stop(bool clear, Action? callback)
    {
        // Services start after their dependencies, so the reverse order stops each one while what
        // it depends on is still running.
        foreach (var service in Enumerable.Reverse(services))
            await service.Stop();
        if (slots.Get<IRemoteConfigHandler>() is { } handler)
        {
            var finished = new TaskCompletionSource();
            if (Guard.Run(() => handler.Deinitialize(() => finished.TrySetResult()), handler))
                await finished.Task;
            slots.Set(typeof(IRemoteConfigHandler), null);
        }

        // Without clear, the instances stay reachable through the slots after the stop.
        if (clear)
            services.ForEach(service => service.ClearInstance(slots));
        config.ClearWeakReferences();
        // With the list empty, the next start finds nothing to reuse and creates new instances.
        services = [];
        // Reset before the callback, so that it can start the SDK again.
        IsInitialized = false;
        IsDeinitializing = false;
        Guard.Raise(callback);
    }
}
