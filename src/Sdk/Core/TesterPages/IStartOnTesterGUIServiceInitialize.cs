namespace Norvella.TesterGUI;

/// <summary>A tester page that is notified when the panel's service is initialized and deinitialized.</summary>
public interface IStartOnTesterGUIServiceInitialize
{
    void OnInitialize();

    void OnDeinitialize();
}
