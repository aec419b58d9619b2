namespace KyrraSDK;

/// <summary>The base of the rewards screens.</summary>
public class BaseUIScreen : Component
{
    public SceneObject panel = null!;

    public virtual void Show(bool instant) => panel.SetActive(true);

    public virtual void Hide(bool instant) => panel.SetActive(false);
}
