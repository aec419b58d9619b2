namespace Norvella.TesterGUI;

/// <summary>A page that wants to know when the panel starts and ends.</summary>
public interface IStartOnTesterGUIServiceInitialize
{
    void OnInitialize();

    void OnDeinitialize();
}
