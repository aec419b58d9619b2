namespace Driftrow.Content.Rewards;

/// <summary>Sizes the pig's image to the window, and keeps the pig's 3D objects active only while the image is visible.</summary>
public sealed class PigView : Component
{
    public SceneObject Stage = null!;

    protected override void OnEnabled() => Stage.SetActive(true);

    protected override void OnDisabled() => Stage.OrNull()?.SetActive(false);

    // The image covers the whole window, but the rest of the screen is centred in the safe area.
    protected override void OnFrame()
    {
        var view = Get<RawImage>()!;
        var canvas = view.Canvas!;
        var size = Host.Current.Platform.Window.Size / canvas.PixelsPerUnit;
        var offset = (canvas.Padding.Top - canvas.Padding.Bottom) / 2;
        view.SetSize(size.X, size.Y);
        view.Position = new Vector2(0, offset);
        PigStage.FitCamera(Stage, size.Y, offset);
    }
}
