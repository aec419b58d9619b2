namespace Driftrow.Engine;

/// <summary>A named object in a scene, with a transform and a list of components in the order they were added.</summary>
public sealed partial class SceneObject : EngineObject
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

    internal Scene? SceneOfRoot { get; set; }

    /// <summary>The physics component that moves this object and all colliders below it.</summary>
    internal Component? Body { get; set; }

    /// <summary>The object's own active flag; <see cref="IsActive"/> also considers its ancestors.</summary>
    public bool ActiveSelf => activeSelf;

    /// <summary>Whether the object and all its ancestors are active.</summary>
    public bool IsActive => isActive && !IsDestroyed;

    public IReadOnlyList<Component> Components => components;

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

    private void MarkActive(bool effective)
    {
        isActive = effective;
        foreach (var child in Transform.Children)
        {
            if (child.Object.activeSelf)
                child.Object.MarkActive(effective);
        }
    }
}
