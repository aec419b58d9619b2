/// <summary>Wipes everything that is stored.</summary>
public sealed class UIDebugScreen : UIBaseScreen
{
    public static UIDebugScreen? instance => SceneSingle<UIDebugScreen>.Current;

    public void OnClickResetGame() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIDebugScreen>.Current = this;
    }
}
