/*
 * Attaches components to a scene object and finds them on it, its ancestors or its descendants.
 * Both Add overloads end in AttachComponent, which fixes the order of linking, setup and
 * activation. Lookups use a type test and skip destroyed components, which stay listed until they
 * are torn down. Searches upwards ignore the active state, while those downwards skip inactive
 * branches unless told otherwise.
 */
namespace Driftrow.Engine;

public sealed partial class SceneObject
{
    /// <summary>
    /// Adds a component and runs <paramref name="setup"/> on it. OnCreated follows within this call, unless the object is inactive or a
    /// template is being built.
    /// </summary>
    public T Add<T>(Action<T>? setup = null)
        where T : Component, new()
    {
        var component = new T();
        AttachComponent(component, () => setup?.Invoke(component));
        return component;
    }

    /// <summary>
    /// IsSubclassOf is strict, so Component itself is rejected too. The type needs a parameterless
    /// constructor, which may be non-public.
    /// </summary>
    public Component Add(Type type)
    {
        if (!type.IsSubclassOf(typeof(Component)))
            throw new ArgumentException($"{type} is no component.", nameof(type));
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        AttachComponent(component, null);
        return component;
    }

    /// <summary>
    /// The order matters: after Attach, setup can already use the component's Object and Transform,
    /// and Get finds it in the list. Activation comes last, so that OnCreated sees the values that
    /// setup assigned.
    /// </summary>
    private void AttachComponent(Component component, Action? setup)
    {
        component.Attach(this);
        components.Add(component);
        setup?.Invoke();
        Activation.ComponentAdded(component);
    }

    /// <summary>
    /// Runs after the component's teardown, so its OnDestroyed still finds it in the list.
    /// </summary>
    internal void RemoveComponent(Component component) => components.Remove(component);

    /// <summary>The first component of a type; base types and interfaces match.</summary>
    public T? Get<T>()
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T match && !component.IsDestroyed)
                return match;
        }

        return null;
    }

    public Component? Get(Type type) => components.Find(c => type.IsInstanceOfType(c) && !c.IsDestroyed);

    public List<T> GetAll<T>()
        where T : class => CollectOwn(new List<T>());

    /// <summary>The nearest component of a type on this object or its ancestors.</summary>
    public T? GetInParents<T>()
        where T : class
    {
        for (Transform? current = Transform; current != null; current = current.Parent)
        {
            if (current.Object.Get<T>() is { } match)
                return match;
        }

        return null;
    }

    /// <summary>
    /// Collects the object's own components first, then each ancestor's up to the root, so nearer
    /// matches come earlier.
    /// </summary>
    public List<T> GetAllInParents<T>()
        where T : class
    {
        var found = new List<T>();
        for (Transform? current = Transform; current != null; current = current.Parent)
            current.Object.CollectOwn(found);
        return found;
    }

    /// <summary>The first component of a type on this object or its descendants, depth first.</summary>
    public T? GetInChildren<T>(bool includeInactive = false)
        where T : class
    {
        if (!includeInactive && !IsActive)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in Transform.Children)
        {
            if (child.Object.GetInChildren<T>(includeInactive) is { } match)
                return match;
        }

        return null;
    }

    public List<T> GetAllInChildren<T>(bool includeInactive = false)
        where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    internal void Collect<T>(List<T> found, bool includeInactive)
        where T : class
    {
        // The destroyed check stands apart because the isActive field ignores destruction and
        // includeInactive must not bring destroyed objects back.
        if (IsDestroyed || (!includeInactive && !isActive))
            return;
        foreach (var component in components)
        {
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        }

        // Children follow their parent's own matches: if A holds B and D, and B holds C, the order
        // is A, B, C, D.
        foreach (var child in Transform.Children)
            child.Object.Collect(found, includeInactive);
    }

    private List<T> CollectOwn<T>(List<T> found)
        where T : class
    {
        foreach (var component in components)
        {
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        }

        return found;
    }
}
