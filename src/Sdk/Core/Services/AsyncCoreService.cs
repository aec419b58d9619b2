namespace Norvella;

/// <summary>A service that has started, or stopped, when it calls the callback it was given.</summary>
public abstract class AsyncCoreService : ICoreService, IAsyncCoreService
{
    public virtual event Action? WillInitialize;

    public virtual event Action? InitializationSucceeded;

    public virtual event Action? InitializationFailed;

    public virtual event Action? WillDeinitialize;

    public virtual event Action? Deinitialized;

    public virtual bool IsInitialized { get; private set; }

    void ICoreServiceBase.Initialize()
    {
        if (IsInitialized)
        {
            ServiceWarnings.AlreadyInitialized(this);
            return;
        }

        WillInitialize?.Invoke();
        Initialize(succeeded =>
        {
            IsInitialized = succeeded;
            (succeeded ? InitializationSucceeded : InitializationFailed)?.Invoke();
        });
    }

    void ICoreServiceBase.Deinitialize()
    {
        if (!IsInitialized)
        {
            // Whoever stops the services waits for the event, so it comes for a service that never started too.
            ServiceWarnings.NotInitialized(this);
            FinishStop();
            return;
        }

        WillDeinitialize?.Invoke();
        Deinitialize(FinishStop);
    }

    protected abstract void Initialize(Action<bool> finished);

    protected abstract void Deinitialize(Action finished);

    private void FinishStop()
    {
        IsInitialized = false;
        Deinitialized?.Invoke();
    }
}
