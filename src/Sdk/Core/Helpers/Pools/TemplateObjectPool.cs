using Driftrow.Engine;

namespace Norvella;

/// <summary>A pool of objects built from a template. The waiting ones are switched off.</summary>
/// <param name="template">What the objects are built from.</param>
/// <param name="parent">What they hang below; null for the top of the scene.</param>
/// <param name="applyScale">Whether they grow with the parent, instead of keeping the template's size in the world.</param>
/// <param name="objectCreated">Told of each new object.</param>
/// <param name="willDestroyObject">Told before one is given up.</param>
/// <param name="objectTaken">Told when one is handed out.</param>
/// <param name="objectReturned">Told when one has come back.</param>
public class TemplateObjectPool(
    Template template,
    Transform? parent = null,
    bool applyScale = false,
    Action<SceneObject>? objectCreated = null,
    Action<SceneObject>? willDestroyObject = null,
    Action<SceneObject>? objectTaken = null,
    Action<SceneObject>? objectReturned = null
) : BaseObjectPool<SceneObject>
{
    protected override SceneObject CreateElement()
    {
        var made = template.Build();
        var scale = made.Transform.LocalScale;
        if (parent != null)
            made.Transform.SetParent(parent);
        if (applyScale)
            made.Transform.LocalScale = scale;
        objectCreated?.Invoke(made);
        return made;
    }

    protected override void DestroyElement(SceneObject element)
    {
        willDestroyObject?.Invoke(element);
        Scenes.Destroy(element);
    }

    protected override void OnObjectTaken(SceneObject element)
    {
        element.SetActive(true);
        objectTaken?.Invoke(element);
    }

    protected override void OnObjectReturned(SceneObject element)
    {
        if (element.IsAlive())
            element.SetActive(false);
        objectReturned?.Invoke(element);
    }

    protected override bool IsUsable(SceneObject element) => element.IsAlive();
}
