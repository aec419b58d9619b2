/// <summary>Methods for animation events that enable, disable or destroy an object.</summary>
public sealed class AnimCallbacks : Component
{
    public SceneObject? referenceObject;
    public Animator? anim;

    public void EnableObject() => referenceObject?.SetActive(true);

    public void DisableObject() => referenceObject?.SetActive(false);

    public void DestroyObject() => Scenes.Destroy(referenceObject);

    protected override void OnCreated()
    {
        referenceObject ??= Object;
        anim = Get<Animator>();
    }
}
