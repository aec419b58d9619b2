namespace Driftrow.Content.Rewards;

/// <summary>
/// The mascot and the camera that films it, high above the world. The camera draws only while there is movement worth
/// seeing; otherwise the last picture stays.
/// </summary>
public sealed class MascotStage : Component
{
    private const int Resolution = 384;

    /// <summary>Covers the fade back to the idle pose.</summary>
    private const float LingerSeconds = 0.4f;

    private static readonly Vector3 place = new(0, 800, 0);

    private Camera camera = null!;
    private double liveUntil;

    public RenderTarget Picture { get; } = new(Resolution, Resolution);

    public Animator Animator { get; private set; } = null!;

    public SceneObject CameraObject => camera.Object;

    /// <summary>The scene's stage, built when it is first asked for.</summary>
    public static MascotStage Get() => SceneSingle<MascotStage>.Current ??= Build();

    public void KeepDrawing() => liveUntil = Clock.Realtime + LingerSeconds;

    protected override void OnFrame()
    {
        if (Animator.StateOf() != MascotStates.Idle)
            KeepDrawing();
        var isLive = Clock.Realtime < liveUntil;
        // The picture that stays is taken here, since no frame may have been drawn meanwhile.
        if (camera.IsLive && !isLive)
            camera.Render();
        camera.IsLive = isLive;
    }

    private static MascotStage Build()
    {
        var stage = new SceneObject("Mascot Stage") { Transform = { LocalPosition = place } }.Add<MascotStage>();
        var model = MascotModel.Build(stage.Transform);
        model.Transform.LocalRotation = Angles.Yaw(188);
        stage.Animator = model.Get<Animator>()!;
        var eye = new SceneObject("Camera", stage.Transform)
        {
            Transform = { LocalPosition = new Vector3(0, 1.7f, -8), LocalAngles = new Vector3(5, 0, 0) },
        };
        stage.camera = eye.Add<Camera>(camera =>
        {
            camera.Target = stage.Picture;
            camera.Background = Color.White.WithAlpha(0);
            camera.Daylight = new Daylight();
            camera.FieldOfView = 16.5f;
            camera.Near = 0.5f;
            camera.Far = 20;
            camera.UsesShadowMaps = false;
        });
        return stage;
    }
}
