/// <summary>The screen that deletes all saved data. Only the tester panel opens it.</summary>
public sealed class UIDebugScreen : UIBaseScreen
{
    public static UIDebugScreen? instance => SceneSingleton<UIDebugScreen>.Current;

    public void OnClickResetGame()
    {
        // Values written during shutdown are discarded as well.
        Preferences.DeleteAll();
        Host.Current.RequestQuit();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIDebugScreen>.Current = this;
    }
}
