using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Scenes;

/// <summary>The opening transition: an overlay in the launch scene's colour fades out while the camera descends to the player.</summary>
internal sealed class OpeningCameraMove : Component
{
    private const float Seconds = 0.7f;
    private const int SortOrder = 1000;

    private static readonly Vector3 startOffset = new(0, 9, -6);
    private static readonly BoxLook overlayLook = new() { Fill = Dawn.Light.Background };

    private UiElement overlay = null!;
    private float age;

    public static void Begin()
    {
        var canvas = Make<Canvas>("Arrival");
        canvas.SortOrder = SortOrder;
        var overlay = canvas.Put(Make<UiElement>("Light")).WithLook(overlayLook).Filling(-500);
        canvas.Object.Add<OpeningCameraMove>(a => a.overlay = overlay);
    }

    // The camera has reached its follow position by now. Displace it, and it glides back.
    protected override void OnStarted()
    {
        if (CameraFollow.instance is { } camera)
            camera.Transform.Position += startOffset;
    }

    protected override void OnFrame()
    {
        age += Clock.UnscaledDelta;
        overlay.Alpha = 1 - Math.Clamp(age / Seconds, 0, 1);
        if (age >= Seconds)
            Engine.Scenes.Destroy(Object);
    }
}
