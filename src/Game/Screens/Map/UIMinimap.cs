public sealed class UIMinimap : UIBaseScreen
{
    public static UIMinimap? instance => SceneSingle<UIMinimap>.Current;

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIMinimap>.Current = this;
    }
}
