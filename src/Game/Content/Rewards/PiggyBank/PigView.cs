namespace Driftrow.Content.Rewards;

/// <summary>Keeps the picture of the pig as large as the window, and its stage switched on only while it is shown.</summary>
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
