/// <summary>Switches between several root objects of one scene, with a camera transition.</summary>
public sealed class SimpleSceneManager : Component
{
    private const float GlideTime = 0.5f;

    public bool useInitialScene = true;
    public bool useCameraTransitions = true;
    public string initialSceneID = "";
    public List<Scene> scenes = [];
    public Scene? lastLoadedScene;

    private Action? endGlide;

    public EventList<string> onLoadScene { get; } = new();

    public void SetScene(string id, Action? callback = null)
    {
        scenes.ForEach(item => item.scene.SetActive(item.id == id));
        if (scenes.Find(item => item.id == id) is not { } next)
        {
            EngineLog.Error($"{this} has no scene \"{id}\".");
            return;
        }

        if (useCameraTransitions && lastLoadedScene != null)
            GlideFrom(lastLoadedScene, next);
        lastLoadedScene?.uiScreen?.Hide();
        next.uiScreen?.Show();
        onLoadScene.Invoke(id);
        callback?.Invoke();
        lastLoadedScene = next;
    }

    public void HideAllScenes() => scenes.ForEach(static item => item.scene.SetActive(false));

    protected override void OnStarted()
    {
        if (useInitialScene)
            SetScene(initialSceneID);
    }

    private static Transform? CameraOf(Scene item) => item.scene.GetInChildren<Camera>(includeInactive: true)?.Transform;

    private void GlideFrom(Scene old, Scene next)
    {
        if (CameraOf(old) is not { } from || CameraOf(next) is not { } camera)
            return;
        var startPlace = from.Position;
        var startTurn = from.Rotation;
        // Finish any running transition first, so that an intermediate pose isn't mistaken for the camera's own.
        endGlide?.Invoke();
        var place = camera.Position;
        var turn = camera.Rotation;
        camera.Position = startPlace;
        camera.Rotation = startTurn;
        var glide = SimpleAnimation.AnimateLinear(
            GlideTime,
            t => Pose(camera, Vector3.Lerp(startPlace, place, t), Quaternion.Slerp(startTurn, turn, t)),
            () => endGlide = null
        );
        endGlide = () =>
        {
            glide.Stop();
            Pose(camera, place, turn);
        };
    }

    private static void Pose(Transform camera, Vector3 place, Quaternion turn)
    {
        if (camera.IsAlive())
        {
            camera.Position = place;
            camera.Rotation = turn;
        }
    }

    public sealed class Scene
    {
        public string id = "";
        public SceneObject scene = null!;
        public UIBaseScreen? uiScreen;
    }
}
