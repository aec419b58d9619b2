using Driftrow.Engine.Ui;

namespace Norvella;

/// <summary>Makes sure that the interface receives the player's input.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/inputServiceType", "Norvella.Input.InputService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IInputService : ICoreService
{
    /// <summary>What this service made to hand input to the interface, or null.</summary>
    EventSystem? UIEventDispatcher { get; }
}
