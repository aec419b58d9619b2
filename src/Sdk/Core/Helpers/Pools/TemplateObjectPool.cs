using Driftrow.Engine;

namespace Norvella;

/// <summary>A pool of objects built from a template. Released objects are deactivated.</summary>
/// <param name="template">The template that builds the objects.</param>
/// <param name="parent">The objects' parent; null for the scene's root.</param>
/// <param name="applyScale">Whether the objects inherit the parent's scale instead of keeping the template's world scale.</param>
/// <param name="objectCreated">Called for each new object.</param>
/// <param name="willDestroyObject">Called before an object is destroyed.</param>
/// <param name="objectTaken">Called when an object is taken from the pool.</param>
/// <param name="objectReturned">Called when an object is returned to the pool.</param>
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
        var created = template.Build();
        var scale = created.Transform.LocalScale;
        if (parent != null)
            created.Transform.SetParent(parent);
        if (applyScale)
            created.Transform.LocalScale = scale;
        objectCreated?.Invoke(created);
        return created;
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
