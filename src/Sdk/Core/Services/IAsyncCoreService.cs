namespace Norvella;

/// <summary>A service whose start or stop goes on after the call has returned.</summary>
public interface IAsyncCoreService
{
    event Action? WillInitialize;

    event Action? InitializationSucceeded;

    event Action? InitializationFailed;

    event Action? WillDeinitialize;

    event Action? Deinitialized;
}
