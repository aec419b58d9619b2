using Driftrow.Engine;

namespace Norvella;

/// <summary>Base class of services that start and stop asynchronously, and report completion through a callback.</summary>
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

        Guard.Raise(WillInitialize);
        Initialize(succeeded =>
        {
            IsInitialized = succeeded;
            Guard.Raise(succeeded ? InitializationSucceeded : InitializationFailed);
        });
    }

    void ICoreServiceBase.Deinitialize()
    {
        if (!IsInitialized)
        {
            // The core initializer waits for Deinitialized, so raise it even for a service that never started.
            ServiceWarnings.NotInitialized(this);
            FinishStop();
            return;
        }

        Guard.Raise(WillDeinitialize);
        Deinitialize(FinishStop);
    }

    protected abstract void Initialize(Action<bool> finished);

    protected abstract void Deinitialize(Action finished);

    private void FinishStop()
    {
        IsInitialized = false;
        Guard.Raise(Deinitialized);
    }
}
