namespace Driftrow.Content.Rewards;

/// <summary>
/// The mascot's model and the camera that renders it to a texture, placed far above the world. The camera runs only while the mascot is not
/// idle or a <see cref="MascotView"/> is visible; otherwise the texture keeps the last frame.
/// </summary>
public sealed class MascotStage : Component
{
    private const int Resolution = 384;

    /// <summary>How long rendering continues after an animation, to cover the blend back to the idle pose.</summary>
    private const float LingerSeconds = 0.4f;

    private static readonly Vector3 position = new(0, 800, 0);

    private Camera camera = null!;
    private double renderUntil;

    public RenderTarget RenderTexture { get; } = new(Resolution, Resolution);

    public Animator Animator { get; private set; } = null!;

    public SceneObject CameraObject => camera.Object;

    /// <summary>Returns the scene's instance, building it on first use.</summary>
    public static MascotStage Get() => SceneSingleton<MascotStage>.Current ??= Build();

    public void KeepRendering() => renderUntil = Clock.Realtime + LingerSeconds;

    protected override void OnFrame()
    {
        if (Animator.StateOf() != MascotStates.Idle)
            KeepRendering();
        var isLive = Clock.Realtime < renderUntil;
        // Render the final still explicitly, since no frame may have been drawn while the camera was live.
        if (camera.RendersEveryFrame && !isLive)
            camera.Render();
        camera.RendersEveryFrame = isLive;
    }

    private static MascotStage Build()
    {
        var stage = new SceneObject("Mascot Stage") { Transform = { LocalPosition = position } }.Add<MascotStage>();
        var model = MascotModel.Build(stage.Transform);
        model.Transform.LocalRotation = Angles.Yaw(188);
        stage.Animator = model.Get<Animator>()!;
        var cameraObject = new SceneObject("Camera", stage.Transform)
        {
            Transform = { LocalPosition = new Vector3(0, 1.7f, -8), LocalAngles = new Vector3(5, 0, 0) },
        };
        stage.camera = cameraObject.Add<Camera>(camera =>
        {
            camera.Target = stage.RenderTexture;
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
