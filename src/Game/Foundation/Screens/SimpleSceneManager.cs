/// <summary>Switches between several roots of one scene, with a glide of the camera.</summary>
public sealed class SimpleSceneManager : Component
{
    public bool useInitialScene = true;
    public bool useCameraTransitions = true;
    public string initialSceneID = "";
    public List<Scene> scenes = [];
    public Scene? lastLoadedScene;

    public EventList<string> onLoadScene { get; } = new();

    public void SetScene(string id, Action? callback = null) { } // TODO

    public void HideAllScenes() => scenes.ForEach(static item => item.scene.SetActive(false));

    public sealed class Scene
    {
        public string id = "";
        public SceneObject scene = null!;
        public UIBaseScreen? uiScreen;
    }
}
