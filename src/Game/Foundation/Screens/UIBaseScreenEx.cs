/// <summary>A screen that switches scene objects on and off with itself.</summary>
public class UIBaseScreenEx : UIBaseScreen
{
    public List<SceneObject> sceneObjects = [];
    public List<SceneObject> inverseSceneObjects = [];

    // TODO
}
