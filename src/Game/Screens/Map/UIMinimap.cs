/// <summary>A live top-down view of the world.</summary>
public sealed class UIMinimap : UIBaseScreen
{
    /// <summary>The top-down camera, which replaces the main camera while the screen is open.</summary>
    public Camera? eye;

    private Camera? usual;

    public static UIMinimap? instance => SceneSingleton<UIMinimap>.Current;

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
        SceneSingleton<UIMinimap>.Current = this;
    }
}
