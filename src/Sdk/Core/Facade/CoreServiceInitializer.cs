/*
 * Wraps one service so that synchronous and asynchronous ones can be awaited alike.
 * CoreInitializer calls CreateServiceInstance, then Start, later Stop and, if asked to,
 * ClearInstance. Start and Stop each set up a pending task that EndStart or EndStop completes:
 * directly for a synchronous service or a failed call, and through the service's events for an
 * asynchronous one. The constructor reads the dependency and failure attributes that ordering and
 * error handling rely on.
 */
using System.Reflection;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Diagnostics;
using Norvella.Utility;

namespace Norvella;

/// <summary>Creates, starts and stops one service.</summary>
internal abstract class CoreServiceInitializer
{
    private TaskCompletionSource<bool>? pendingStart;
    private TaskCompletionSource? pendingStop;

    protected CoreServiceInitializer(Type serviceType, Type serviceIdentifyingType)
    {
        ServiceType = serviceType;
        ServiceIdentifyingType = serviceIdentifyingType;
        (RequiredServices, InitializeAfterServices) = ServiceDeclarations.Read(serviceType);
        // The attribute on the identifying type wins over the one on the class. If the interface
        // says true and the class false, the service is critical; with neither attribute it is
        // not.
        IsCritical =
            (
                GetInitializationAttribute(serviceIdentifyingType) ?? GetInitializationAttribute(serviceType)
            )?.FailCoreInitializationOnServiceInitializationFail
            ?? false;
    }

    public Type ServiceType { get; }

    public Type ServiceIdentifyingType { get; }

    /// <summary>The services that this one requires. Null when the class has no such attribute, which differs from an empty list.</summary>
    public IReadOnlyList<Type>? RequiredServices { get; }

    public IReadOnlyList<Type>? InitializeAfterServices { get; }

    /// <summary>Whether the SDK's initialization fails if this service fails to start.</summary>
    public bool IsCritical { get; }

    public ICoreService? ServiceInstance { get; private set; }

    public bool IsServiceInitialized { get; private set; }

    /// <summary>Creates the service. If that fails, <see cref="Start"/> reports the failure later.</summary>
    public void CreateServiceInstance(FacadeSlots slots)
    {
        // An instance kept from a failed attempt is reused, which also prevents subscribing to its
        // events twice.
        if (ServiceInstance != null)
            return;
        Guard.Run(() => ServiceInstance = ReflectionUtility.CreateInstance(ServiceType) as ICoreService, ServiceType);
        if (ServiceInstance == null)
            return;
        slots.Set(ServiceIdentifyingType, ServiceInstance);
        if (ServiceInstance is not IAsyncCoreService asynchronous)
            return;
        asynchronous.InitializationSucceeded += () => EndStart(true);
        asynchronous.InitializationFailed += () => EndStart(false);
        asynchronous.Deinitialized += EndStop;
    }

    public async Task<bool> Start()
    {
        // A running service reports true without starting again; one whose instance couldn't be
        // created reports false.
        if (IsServiceInitialized || ServiceInstance is not { } service)
            return IsServiceInitialized;
        var name = ServiceIdentifyingType.Name;
        var isAsynchronous = service is IAsyncCoreService;
        Log.InfoFormat("Will initialize service {0}: {1}", isAsynchronous ? "asynchronously" : "synchronously", name);
        Performance.StartExecution("core_service_init_" + name);
        // Must exist before Initialize is called, since the service may raise its result event
        // during that call.
        pendingStart = new TaskCompletionSource<bool>();
        var hasBegun = Guard.Run(service.Initialize, ServiceType);
        // A synchronous service has its result now and must also report IsInitialized. An
        // asynchronous one is ended here only if its call failed, because then no event may
        // follow.
        if (!isAsynchronous || !hasBegun)
            EndStart(hasBegun && service.IsInitialized);
        await pendingStart.Task;
        Performance.EndExecution("core_service_init_" + name);
        return IsServiceInitialized;
    }

    public async Task Stop()
    {
        if (ServiceInstance is not { } service)
            return;
        Log.InfoFormat("Deinitialize service of type '{0}'", ServiceType);
        pendingStop = new TaskCompletionSource();
        var hasBegun = Guard.Run(service.Deinitialize, ServiceType);
        // Completes the stop here unless an asynchronous service has accepted the call and will
        // raise Deinitialized.
        if (service is not IAsyncCoreService || !hasBegun)
            EndStop();
        await pendingStop.Task;
    }

    /// <summary>
    /// Doesn't stop the service; Stop has to be awaited first.
    /// </summary>
    public void ClearInstance(FacadeSlots slots)
    {
        ServiceInstance = null;
        slots.Set(ServiceIdentifyingType, null);
    }

    public override string ToString() => $"{ServiceType} - {GetType().Name}";

    private static ServiceInitializationConfigurationAttribute? GetInitializationAttribute(Type type) =>
        type.GetCustomAttribute<ServiceInitializationConfigurationAttribute>(inherit: false);

    /// <summary>
    /// The flag follows each event, even one raised after Start has returned, but only the first
    /// completes the task.
    /// </summary>
    private void EndStart(bool succeeded)
    {
        IsServiceInitialized = succeeded;
        pendingStart?.TrySetResult(succeeded);
    }

    /// <summary>
    /// Also runs when the service raises Deinitialized by itself; the pending task may then be
    /// null.
    /// </summary>
    private void EndStop()
    {
        IsServiceInitialized = false;
        pendingStop?.TrySetResult();
    }
}
