namespace Driftrow.Content.Rewards;

/// <summary>Sizes the pig's image to the window, and keeps the pig's 3D objects active only while the image is visible.</summary>
public sealed class PigView : Component
{
    public SceneObject Stage = null!;

    protected override void OnEnabled() => Stage.SetActive(true);

    protected override void OnDisabled() => Stage.OrNull()?.SetActive(false);

    // The canvas is inset by the safe area, but the camera's texture has the shape of the whole window.
    protected override void OnFrame()
    {
        var view = Get<RawImage>()!;
        var size = Host.Current.Platform.Window.Size / view.Canvas!.PixelsPerUnit;
        view.SetSize(size.X, size.Y);
    }
}
