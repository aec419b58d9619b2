namespace Norvella;

/// <summary>The app's windows, where the configuration names a service for them.</summary>
[ServiceTypeKey("servicesFacade/servicesConfig/uiModuleType", "Norvella.UI.UIService")]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IUIService : ICoreService
{
    IUIElement? GetCurrentFocusedWindow();

    void HideCurrentFocusedWindow();

    T? GetWindow<T>()
        where T : class, IUIElement;
}
