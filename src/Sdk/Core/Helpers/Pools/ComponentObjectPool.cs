/*
 * Builds each element from the template and hands out its component T, while activation and
 * destruction act on the whole object that owns it. The base pool calls these overrides from Get
 * and Release.
 */
using Driftrow.Engine;

namespace Norvella;

/// <summary>A pool of objects built from a template, accessed through one of their components.</summary>
public sealed class ComponentObjectPool<T>(Template template, Transform? parent = null) : BaseObjectPool<T>
    where T : Component
{
    protected override T CreateElement() =>
        template.Build(parent).Get<T>() ?? throw new InvalidOperationException($"The template has no {typeof(T).Name}.");

    protected override void DestroyElement(T element) => Scenes.Destroy(element.Object);

    protected override void OnObjectTaken(T element) => element.Object.SetActive(true);

    protected override void OnObjectReturned(T element)
    {
        // Release also passes on elements that were destroyed elsewhere, which have no object left
        // to deactivate.
        if (element.IsAlive())
            element.Object.SetActive(false);
    }

    protected override bool IsUsable(T element) => element.IsAlive();
}
