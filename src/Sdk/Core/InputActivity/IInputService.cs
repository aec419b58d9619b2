using Driftrow.Engine;

namespace Norvella;

/// <summary>Makes sure that the interface receives the player's input.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/inputServiceType", "Norvella.Input.InputService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IInputService : ICoreService
{
    /// <summary>The component this service made to hand input to the interface, or null.</summary>
    Component? UIEventDispatcher { get; }
}
