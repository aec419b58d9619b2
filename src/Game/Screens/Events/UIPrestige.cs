/// <summary>Asks before a new start.</summary>
public sealed class UIPrestige : UIBaseScreen
{
    public Label description = null!;

    public static UIPrestige? instance => SceneSingle<UIPrestige>.Current;

    public void OnClickPrestige() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIPrestige>.Current = this;
    }
}
