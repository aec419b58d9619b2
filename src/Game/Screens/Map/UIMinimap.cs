/// <summary>A live top-down view of the world.</summary>
public sealed class UIMinimap : UIBaseScreen
{
    /// <summary>The top-down camera, which replaces the main camera while the screen is open.</summary>
    public Camera? overheadCamera;

    private Camera? mainCamera;

    public static UIMinimap? instance => SceneSingleton<UIMinimap>.Current;

    public override void Show()
    {
        base.Show();
        EnableButtons();
        UIHudScreen.instance?.HideInstant();
        // Goes on only if the overhead camera exists and is off. If it is already on, a second
        // Show could otherwise store it as the main camera.
        if (overheadCamera.OrNull() is not { Enabled: false } overhead)
            return;
        // Read before the overhead camera is enabled, so that OnClosing restores the camera that
        // was in use.
        mainCamera = Camera.Main;
        overhead.Enabled = true;
        if (mainCamera != null)
            mainCamera.Enabled = false;
    }

    protected override void OnClosing()
    {
        // Skipped if no camera was stored or it has since been destroyed.
        if (mainCamera.OrNull() is { } previous)
            previous.Enabled = true;
        if (overheadCamera.OrNull() is { } overhead)
            overhead.Enabled = false;
        UIHudScreen.instance?.Show();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIMinimap>.Current = this;
    }
}
