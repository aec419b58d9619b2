/// <summary>Offers a wave that fills every producer.</summary>
public sealed class UITidalWave : UIBaseScreen
{
    public SceneObject? rvIcon;

    public static UITidalWave? instance => SceneSingle<UITidalWave>.Current;

    public void OnClickDoIt() { } // TODO

    public void OnClickClose() { } // TODO

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UITidalWave>.Current = this;
    }
}
