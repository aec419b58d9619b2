namespace Norvella;

/// <summary>Covers the app with the activity state and window until every Enter has been matched by an Exit.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/activityModuleType", "Norvella.ActivityService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IActivityService : ICoreService
{
    bool IsEntered { get; }

    /// <param name="withTransition">Whether the window is shown with its transition.</param>
    /// <param name="callback">Receives true once the activity is shown, false when the entry was cancelled.</param>
    void Enter(bool withTransition = true, Action<bool>? callback = null);

    void Enter(Action<bool>? callback);

    /// <param name="withTransition">Whether the window is hidden with its transition.</param>
    /// <param name="callback">Receives true once the activity is hidden, false when the exit was cancelled or refused.</param>
    void Exit(bool withTransition = true, Action<bool>? callback = null);

    void Exit(Action<bool>? callback);
}
