/// <summary>An offer screen that moves the camera to a close-up.</summary>
public abstract class UICloseUpScreen : UIOfferScreen
{
    /// <summary>The camera that draws signs on top of the world; disabled during the close-up.</summary>
    public Camera? UIOverlayCamera;

    public override void Show()
    {
        Host.Current.Get<OpenScreens>().CloseMenusExcept(this);
        base.Show();
    }

    protected void LookAt(Transform target, Vector3 offset)
    {
        BorrowedCamera.Take(this, target, offset);
        ShowOverlay(false);
    }

    protected override void OnClosing()
    {
        BorrowedCamera.GiveBack(this);
        ShowOverlay(true);
        base.OnClosing();
    }

    private void ShowOverlay(bool on)
    {
        if (UIOverlayCamera.OrNull() is { } overlay)
            overlay.Enabled = on;
    }
}
