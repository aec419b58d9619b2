/// <summary>A screen that activates and deactivates scene objects as it opens and closes.</summary>
public class UIBaseScreenEx : UIBaseScreen
{
    /// <summary>Objects that are active while the screen is open.</summary>
    public List<SceneObject> sceneObjects = [];

    /// <summary>Objects that are active while the screen is closed.</summary>
    public List<SceneObject> inverseSceneObjects = [];

    public override void Show()
    {
        ToggleSceneObjects(isOpen: true);
        base.Show();
    }

    public override void OnHideAnimationFinished()
    {
        ToggleSceneObjects(isOpen: false);
        base.OnHideAnimationFinished();
    }

    protected override void OnCreated()
    {
        sceneObjects.ForEach(item => item.SetActive(!startHidden));
        base.OnCreated();
    }

    private void ToggleSceneObjects(bool isOpen)
    {
        sceneObjects.ForEach(item => item.SetActive(isOpen));
        inverseSceneObjects.ForEach(item => item.SetActive(!isOpen));
    }
}
