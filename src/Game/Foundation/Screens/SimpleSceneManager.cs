/// <summary>Switches between several root objects of one scene, with a camera transition.</summary>
public sealed class SimpleSceneManager : Component
{
    private const float TransitionTime = 0.5f;

    public bool useInitialScene = true;
    public bool useCameraTransitions = true;
    public string initialSceneID = "";
    public List<Scene> scenes = [];
    public Scene? lastLoadedScene;

    /// <summary>
    /// Stops the running tween and puts its camera at the final pose; null once a transition has
    /// completed by itself.
    /// </summary>
    private Action? finishTransition;

    public EventList<string> onLoadScene { get; } = new();

    /// <summary>
    /// Activates the objects whose id matches and deactivates the rest. An unknown id therefore
    /// leaves all of them inactive, and the callback, the event and the screen changes are skipped.
    /// </summary>
    public void SetScene(string id, Action? callback = null)
    {
        scenes.ForEach(item => item.scene.SetActive(item.id == id));
        if (scenes.Find(item => item.id == id) is not { } next)
        {
            EngineLog.Error($"{this} has no scene \"{id}\".");
            return;
        }

        if (useCameraTransitions && lastLoadedScene != null)
            StartTransition(lastLoadedScene, next);
        // Hiding comes before showing, so that a screen used by both scenes, or a scene that is
        // set again, ends up open.
        lastLoadedScene?.uiScreen?.Hide();
        next.uiScreen?.Show();
        onLoadScene.Invoke(id);
        callback?.Invoke();
        // Assigned last, so listeners and the callback still see the previous scene here.
        lastLoadedScene = next;
    }

    public void HideAllScenes() => scenes.ForEach(static item => item.scene.SetActive(false));

    protected override void OnStarted()
    {
        if (useInitialScene)
            SetScene(initialSceneID);
    }

    /// <summary>
    /// Inactive objects are included because SetScene has already deactivated the old scene when
    /// its camera is looked up.
    /// </summary>
    private static Transform? CameraOf(Scene item) => item.scene.GetInChildren<Camera>(includeInactive: true)?.Transform;

    private void StartTransition(Scene old, Scene next)
    {
        if (CameraOf(old) is not { } from || CameraOf(next) is not { } camera)
            return;
        // Read before the running transition is finished, so that an interrupted move continues
        // from the pose the player currently sees instead of jumping to its end.
        var startPosition = from.Position;
        var startRotation = from.Rotation;
        // Finish any running transition first, so that an intermediate pose isn't mistaken for the camera's own.
        finishTransition?.Invoke();
        var position = camera.Position;
        var rotation = camera.Rotation;
        camera.Position = startPosition;
        camera.Rotation = startRotation;
        var tween = SimpleAnimation.AnimateLinear(
            TransitionTime,
            t => SetPose(camera, Vector3.Lerp(startPosition, position, t), Quaternion.Slerp(startRotation, rotation, t)),
            () => finishTransition = null
        );
        finishTransition = () =>
        {
            tween.Stop();
            SetPose(camera, position, rotation);
        };
    }

    /// <summary>
    /// The tween and finishTransition hold on to the camera, which may be destroyed before they
    /// run.
    /// </summary>
    private static void SetPose(Transform camera, Vector3 position, Quaternion rotation)
    {
        if (camera.IsAlive())
        {
            camera.Position = position;
            camera.Rotation = rotation;
        }
    }

    public sealed class Scene
    {
        public string id = "";
        public SceneObject scene = null!;
        public UIBaseScreen? uiScreen;
    }
}
