/// <summary>A screen that switches scene objects on and off with itself.</summary>
public class UIBaseScreenEx : UIBaseScreen
{
    /// <summary>Shown together with the screen.</summary>
    public List<SceneObject> sceneObjects = [];

    /// <summary>Shown while the screen is not.</summary>
    public List<SceneObject> inverseSceneObjects = [];

    public override void Show()
    {
        Switch(isOpen: true);
        base.Show();
    }

    public override void OnHideAnimationFinished()
    {
        Switch(isOpen: false);
        base.OnHideAnimationFinished();
    }

    protected override void OnCreated()
    {
        sceneObjects.ForEach(item => item.SetActive(!startHidden));
        base.OnCreated();
    }

    private void Switch(bool isOpen)
    {
        sceneObjects.ForEach(item => item.SetActive(isOpen));
        inverseSceneObjects.ForEach(item => item.SetActive(!isOpen));
    }
}
