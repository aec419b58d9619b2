namespace Norvella;

/// <summary>Covers the app with the activity state and window for as long as anyone holds the activity.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/activityModuleType", "Norvella.ActivityService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IActivityService : ICoreService
{
    bool IsEntered { get; }

    /// <param name="withTransition">Whether the window may take its time to appear.</param>
    /// <param name="callback">Receives true once the activity is shown, false when the entry was cancelled.</param>
    void Enter(bool withTransition = true, Action<bool>? callback = null);

    void Enter(Action<bool>? callback);

    /// <param name="withTransition">Whether the window may take its time to go.</param>
    /// <param name="callback">Receives true once the activity is hidden, false when the exit was cancelled or refused.</param>
    void Exit(bool withTransition = true, Action<bool>? callback = null);

    void Exit(Action<bool>? callback);
}
