/// <summary>An offer for which the camera goes near to something.</summary>
public abstract class UICloseUpScreen : UIOfferScreen
{
    /// <summary>Draws things before the world, which are in the way then.</summary>
    public Camera? UIOverlayCamera;

    protected void LookAt(Transform target, Vector3 offset)
    {
        BorrowedCamera.Take(this, target, offset);
        ShowOverlay(false);
    }

    protected override void OnLeaving()
    {
        BorrowedCamera.GiveBack(this);
        ShowOverlay(true);
        base.OnLeaving();
    }

    private void ShowOverlay(bool on)
    {
        if (UIOverlayCamera.OrNull() is { } overlay)
            overlay.Enabled = on;
    }
}
