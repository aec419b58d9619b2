using System.Numerics;

namespace Driftrow.Engine;

public sealed partial class Transform
{
    private readonly List<Transform> children = [];

    public Transform? Parent { get; private set; }

    public Transform Root => Parent == null ? this : Parent.Root;

    /// <summary>The children in order, without destroyed ones. They may be moved or destroyed during enumeration.</summary>
    public ChildList Children => new(children);

    /// <summary>Incremented when a descendant is added, reordered, removed, shown or hidden. Layouts use it to detect changes.</summary>
    public int ContentVersion { get; private set; }

    /// <summary>Incremented when the object is reparented with its world pose kept. Layouts preserve such a position.</summary>
    public int ReparentVersion { get; private set; }

    public int ChildCount => children.Count;

    public Transform GetChild(int index) => children[index];

    /// <summary>The zero-based index among the siblings.</summary>
    public int SiblingIndex
    {
        get => Siblings.IndexOf(this);
        set
        {
            var siblings = Siblings;
            if (!siblings.Remove(this))
                return;
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Parent?.MarkContentChanged();
        }
    }

    private List<Transform> Siblings => Parent == null ? Object.Scene.RootList : Parent.children;

    /// <summary>Moves the object under another parent, or to the root of its scene.</summary>
    /// <param name="newParent">The new parent, or null for the scene's root.</param>
    /// <param name="keepWorld">Whether to keep the world position, rotation and scale instead of the local ones.</param>
    public void SetParent(Transform? newParent, bool keepWorld = true)
    {
        if (newParent == Parent && (Parent != null || Object.SceneOfRoot != null))
            return;
        if (newParent != null && newParent.IsBelow(this))
            throw new InvalidOperationException($"{Object.Name} can't move below itself.");
        var (position, worldRotation, worldScale) = keepWorld ? (Position, Rotation, Scale) : default;
        var scene = Parent != null || Object.SceneOfRoot != null ? Object.Scene : null;
        Detach();
        Parent = newParent;
        if (newParent != null)
            newParent.children.Add(this);
        else
            (scene ?? Host.Current.Scenes.SceneForNewObjects).Adopt(Object);
        Invalidate();
        if (keepWorld)
        {
            SetWorld(position, worldRotation, worldScale);
            ReparentVersion++;
        }

        Object.RefreshActive();
        newParent?.MarkContentChanged();
    }

    /// <summary>Finds a descendant by its path of names, such as "Panel/Row/Icon".</summary>
    public Transform? Find(string path)
    {
        var current = this;
        foreach (var name in path.Split('/'))
        {
            current = current.FirstNamed(name);
            if (current == null)
                return null;
        }

        return current;
    }

    public bool IsBelow(Transform ancestor)
    {
        for (var current = this; current != null; current = current.Parent)
        {
            if (current == ancestor)
                return true;
        }

        return false;
    }

    /// <summary>Removes the object from its parent's children or its scene's roots. <see cref="Parent"/> is not changed.</summary>
    internal void Detach()
    {
        if (Parent != null)
        {
            Parent.children.Remove(this);
            Parent.MarkContentChanged();
        }
        else
            Object.SceneOfRoot?.RootList.Remove(this);
        if (!Object.IsDestroyed)
            Object.SceneOfRoot = null;
    }

    internal void MarkContentChanged()
    {
        for (var current = this; current != null; current = current.Parent)
            current.ContentVersion++;
    }

    private Transform? FirstNamed(string name)
    {
        foreach (var child in Children)
        {
            if (child.Object.Name == name)
                return child;
        }

        return null;
    }

    private void SetWorld(Vector3 position, Quaternion worldRotation, Vector3 worldScale)
    {
        Position = position;
        Rotation = worldRotation;
        var parentScale = Parent?.Scale ?? Vector3.One;
        LocalScale = new Vector3(
            Divide(worldScale.X, parentScale.X),
            Divide(worldScale.Y, parentScale.Y),
            Divide(worldScale.Z, parentScale.Z)
        );

        static float Divide(float value, float by) => by == 0 ? value : value / by;
    }
}
