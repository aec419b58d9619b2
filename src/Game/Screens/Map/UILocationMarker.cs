/// <summary>Points to something in the world, also when it is out of sight.</summary>
public sealed class UILocationMarker : Component
{
    public Transform target = null!;
    public SceneObject baseObject = null!;
    public Label message = null!;
    public Label distance = null!;
    public Image icon = null!;
    public Image background = null!;
    public float heightOffset = 2.4f;

    public void Refresh(Transform target, string message, Sprite? icon, Color? background = null) => this.target = target; // TODO
}
