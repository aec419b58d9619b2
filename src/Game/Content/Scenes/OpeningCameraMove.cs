using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Scenes;

/// <summary>The opening transition: an overlay in the launch scene's colour fades out while the camera descends to the player.</summary>
internal sealed class OpeningCameraMove : Component
{
    private const float Seconds = 0.7f;
    private const int AboveAll = 1000;

    private static readonly Vector3 fromAbove = new(0, 9, -6);
    private static readonly BoxLook morning = new() { Fill = Dawn.Light.Background };

    private UiElement light = null!;
    private float age;

    public static void Begin()
    {
        var canvas = Make<Canvas>("Arrival");
        canvas.SortOrder = AboveAll;
        var light = canvas.Put(Make<UiElement>("Light")).WithLook(morning).Filling(-500);
        canvas.Object.Add<OpeningCameraMove>(a => a.light = light);
    }

    // The camera has reached its follow position by now. Displace it, and it glides back.
    protected override void OnStarted()
    {
        if (CameraFollow.instance is { } camera)
            camera.Transform.Position += fromAbove;
    }

    protected override void OnFrame()
    {
        age += Clock.UnscaledDelta;
        light.Alpha = 1 - Math.Clamp(age / Seconds, 0, 1);
        if (age >= Seconds)
            Engine.Scenes.Destroy(Object);
    }
}
