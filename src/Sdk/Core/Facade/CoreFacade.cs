/*
 * Runs the life cycle of one SDK host: it loads the configuration, starts the services through
 * CoreInitializer and stops them again. EnsurePrepared does the loading once and, unless the
 * configuration says otherwise, starts the services too. Deinitialize first lets the state service
 * shut down and destroys the scene's root objects, while ShutDown goes straight to the services.
 * Both begin with BeginStop and finish in EndStop. Slots is shared with the initializer, which
 * fills and empties it.
 */
using Driftrow.Engine;
using Norvella.Diagnostics;

namespace Norvella;

/// <summary>The per-host state and implementation of <see cref="Core"/>.</summary>
internal sealed class CoreFacade
{
    private const string InitTimerName = "core_init";

    private Scene? scene;
    private bool isPrepared;

    public CoreFacade() => Initializer = new CoreInitializer(Slots);

    public event Action? WillInitialize;

    public event Action? InitializationSucceeded;

    public event Action? InitializationFailed;

    public event Action? WillDeinitialize;

    public event Action? Deinitialized;

    public FacadeSlots Slots { get; } = new();

    public CoreInitializer Initializer { get; }

    public Config Config { get; private set; } = new();

    public bool IsDeinitializing { get; private set; }

    public bool IsShuttingDown { get; private set; }

    /// <summary>
    /// Created on first use, and created again if the previous scene is no longer loaded.
    /// </summary>
    public Scene Scene => scene is { IsLoaded: true } ? scene : scene = Scenes.Create("Core");

    public CoreFacade EnsurePrepared()
    {
        if (isPrepared)
            return this;
        // Set before the work below, so that a nested call made while loading or initializing
        // returns at once instead of recursing.
        isPrepared = true;
        try
        {
            Performance.StartExecution(InitTimerName);
            Config = ConfigTools.LoadConfig();
        }
        catch
        {
            // Retry on the next access, so that it fails too instead of getting an SDK without a configuration.
            isPrepared = false;
            throw;
        }

        var automatic = Config
            .PropertyTrees.GetValueOrDefault(ServicesFacadeConfigNode.ConfigKey)
            ?.Properties.GetValueOrDefault(nameof(ServicesFacadeConfigNode.initializeCoreAutomatically))
            ?.Value;
        // A missing node, property or value counts as yes: null and "TRUE" start the services,
        // "false" or "1" leaves that to a later Initialize call.
        if (automatic == null || string.Equals(automatic, "true", StringComparison.OrdinalIgnoreCase))
            Initialize(null);
        return this;
    }

    public void Initialize(Action<bool>? callback)
    {
        if (Initializer.IsInitialized || Initializer.IsInitializing)
            return;
        Guard.Raise(WillInitialize);
        Config = ConfigTools.LoadConfig();
        Initializer.Initialize(
            Config,
            succeeded =>
            {
                Performance.EndExecution(InitTimerName);
                // The state machine starts before InitializationSucceeded is raised, and not at
                // all after a failure.
                if (succeeded)
                    Guard.Run(() => Slots.Get<IStateService>()?.StartUp());
                Guard.Raise(succeeded ? InitializationSucceeded : InitializationFailed);
                Guard.Raise(callback, succeeded);
            }
        );
    }

    public void Deinitialize(Action? callback)
    {
        BeginStop();
        if (Slots.Get<IStateService>() is { } states)
            states.ShutDown(StopServices);
        else
            StopServices();

        void StopServices()
        {
            // Iterates over a copy, because destroying an object can change the scene's roots.
            foreach (var root in Scene.Roots.ToArray())
                Scenes.Destroy(root.Object);
            Initializer.Deinitialize(clear: true, () => EndStop(callback));
        }
    }

    public void ShutDown(bool clear, Action? callback)
    {
        IsShuttingDown = true;
        BeginStop();
        Initializer.Deinitialize(clear, () => EndStop(callback));
    }

    private void BeginStop()
    {
        Guard.Raise(WillDeinitialize);
        IsDeinitializing = true;
    }

    private void EndStop(Action? callback)
    {
        // The flags are reset before the event, so its handlers already see a stopped SDK.
        IsDeinitializing = false;
        IsShuttingDown = false;
        Guard.Raise(Deinitialized);
        Guard.Raise(callback);
    }
}
