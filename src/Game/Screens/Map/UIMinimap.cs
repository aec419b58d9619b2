/// <summary>A look at the living world from high above.</summary>
public sealed class UIMinimap : UIBaseScreen
{
    /// <summary>Looks down; it takes the place of the usual camera while the screen is open.</summary>
    public Camera? eye;

    private Camera? usual;

    public static UIMinimap? instance => SceneSingle<UIMinimap>.Current;

    public override void Show()
    {
        base.Show();
        EnableButtons();
        UIHudScreen.instance?.HideInstant();
        if (eye.OrNull() is not { Enabled: false } high)
            return;
        usual = Camera.Main;
        high.Enabled = true;
        if (usual != null)
            usual.Enabled = false;
    }

    protected override void OnLeaving()
    {
        if (usual.OrNull() is { } back)
            back.Enabled = true;
        if (eye.OrNull() is { } high)
            high.Enabled = false;
        UIHudScreen.instance?.Show();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingle<UIMinimap>.Current = this;
    }
}
