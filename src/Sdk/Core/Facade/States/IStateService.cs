namespace Norvella;

/// <summary>The app's state machine. This service is optional.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/stateServiceType", "Norvella.States.StateService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IStateService : ICoreService
{
    event Action? StartSucceeded;

    /// <summary>Raised with the previous and the new state.</summary>
    event Action<IState?, IState?>? ActiveStateChanged;

    bool IsStarted { get; }

    bool IsShuttingDown { get; }

    bool IsSwitchingState { get; }

    /// <summary>Called once all services have started.</summary>
    void StartUp();

    void ShutDown(Action finished);

    void EnterState(string key);

    void ExitState(IState state);

    void ProcessBackRequest();
}
