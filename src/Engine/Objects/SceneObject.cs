namespace Driftrow.Engine;

/// <summary>A named object in a scene, with a transform and a list of components in the order they were added.</summary>
public sealed class SceneObject : EngineObject
{
    private readonly List<Component> components = [];
    private bool activeSelf = true;
    private bool isActive;

    public SceneObject(string name, Transform? parent = null)
    {
        Name = name;
        Transform = new Transform();
        Transform.Attach(this);
        components.Add(Transform);
        var scenes = Host.Current.Scenes;
        if (parent != null)
        {
            Transform.SetParent(parent, keepWorld: false);
        }
        else
        {
            scenes.SceneForNewObjects.Adopt(this);
        }

        isActive = parent == null || parent.Object.IsActive;
        Activation.ObjectCreated(this);
    }

    public string Name { get; set; }

    public string Tag { get; set; } = "";

    public int Layer { get; set; }

    public Transform Transform { get; }

    /// <summary>The scene whose tree holds the object.</summary>
    public Scene Scene => Transform.Root.Object.SceneOfRoot!;

    /// <summary>The object's own active flag; <see cref="IsActive"/> also considers its ancestors.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>Whether the object and all its ancestors are active.</summary>
    public bool IsActive => isActive && !IsDestroyed;

    public IReadOnlyList<Component> Components => components;

    internal Scene? SceneOfRoot { get; set; }

    /// <summary>The physics component that moves this object and all colliders below it.</summary>
    internal Component? Body { get; set; }

    internal List<Component> ComponentList => components;

    /// <summary>Activates or deactivates the object. The resulting callbacks run before the call returns.</summary>
    public void SetActive(bool active)
    {
        if (activeSelf == active || IsDestroyed)
            return;
        activeSelf = active;
        // Below an inactive parent nothing else reports the change, and its layout would keep the old children.
        if (Transform.Parent is { Object.isActive: false } parent)
            parent.MarkContentChanged();
        RefreshActive();
    }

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

    public Component Add(Type type)
    {
        if (!type.IsSubclassOf(typeof(Component)))
            throw new ArgumentException($"{type} is no component.", nameof(type));
        var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
        AttachComponent(component, null);
        return component;
    }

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

    public override string ToString() => Name;

    internal void RefreshActive()
    {
        var parent = Transform.Parent;
        var effective = activeSelf && (parent == null || parent.Object.isActive);
        if (effective == isActive)
            return;
        MarkActive(effective);
        Activation.ActiveChanged(this, effective);
    }

    internal void RemoveComponent(Component component) => components.Remove(component);

    internal void Collect<T>(List<T> found, bool includeInactive)
        where T : class
    {
        if (IsDestroyed || (!includeInactive && !isActive))
            return;
        foreach (var component in components)
        {
            if (component is T match && !component.IsDestroyed)
                found.Add(match);
        }

        foreach (var child in Transform.Children)
            child.Object.Collect(found, includeInactive);
    }

    private void MarkActive(bool effective)
    {
        isActive = effective;
        foreach (var child in Transform.Children)
        {
            if (child.Object.activeSelf)
                child.Object.MarkActive(effective);
        }
    }

    private void AttachComponent(Component component, Action? setup)
    {
        component.Attach(this);
        components.Add(component);
        setup?.Invoke();
        Activation.ComponentAdded(component);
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
