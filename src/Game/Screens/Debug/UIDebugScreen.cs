/// <summary>Wipes everything that is stored. Only the tester panel opens it.</summary>
public sealed class UIDebugScreen : UIBaseScreen
{
    public static UIDebugScreen? instance => SceneSingle<UIDebugScreen>.Current;

    public void OnClickResetGame()
    {
        // What is still written on the way out is forgotten as well.
        Preferences.DeleteAll();
        Host.Current.AskToQuit();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIDebugScreen>.Current = this;
    }
}
