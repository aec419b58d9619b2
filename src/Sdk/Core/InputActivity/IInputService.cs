using Driftrow.Engine.Ui;

namespace Norvella;

/// <summary>Provides the event system that delivers the player's input to the UI.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/inputServiceType", "Norvella.Input.InputService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IInputService : ICoreService
{
    /// <summary>The event system that this service created; null if the configuration disables it.</summary>
    EventSystem? UIEventDispatcher { get; }
}
