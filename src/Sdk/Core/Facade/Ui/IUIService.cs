/*
 * Gives access to the focused window and to windows by type; its configuration key ends in
 * "uiModuleType", unlike the other services' keys.
 */
namespace Norvella;

/// <summary>Manages the app's windows. This service is optional.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/uiModuleType", "Norvella.UI.UIService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IUIService : ICoreService
{
    IUIElement? GetCurrentFocusedWindow();

    void HideCurrentFocusedWindow();

    T? GetWindow<T>()
        where T : class, IUIElement;
}
