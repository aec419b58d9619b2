using Driftrow.Engine;

namespace Norvella;

/// <summary>A pool of objects built from a template. The waiting ones are switched off.</summary>
public class TemplateObjectPool(Template template, Transform? parent = null) : BaseObjectPool<SceneObject>
{
    public event Action<SceneObject>? ObjectCreated;

    public event Action<SceneObject>? WillDestroyObject;

    public event Action<SceneObject>? ObjectTaken;

    public event Action<SceneObject>? ObjectReturned;

    protected override SceneObject CreateElement()
    {
        var made = template.Build(parent);
        ObjectCreated?.Invoke(made);
        return made;
    }

    protected override void DestroyElement(SceneObject element)
    {
        WillDestroyObject?.Invoke(element);
        Scenes.Destroy(element);
    }

    protected override void OnObjectTaken(SceneObject element)
    {
        element.SetActive(true);
        ObjectTaken?.Invoke(element);
    }

    protected override void OnObjectReturned(SceneObject element)
    {
        if (element.IsAlive()) element.SetActive(false);
        ObjectReturned?.Invoke(element);
    }

    protected override bool IsUsable(SceneObject element) => element.IsAlive();
}
