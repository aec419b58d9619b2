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
    public int CarryVersion { get; private set; }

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
            Parent?.NoteContentChange();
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
        var (position, turn, size) = keepWorld ? (Position, Rotation, Scale) : default;
        var scene = Parent != null || Object.SceneOfRoot != null ? Object.Scene : null;
        Detach();
        Parent = newParent;
        if (newParent != null)
            newParent.children.Add(this);
        else
            (scene ?? Host.Current.Scenes.SceneForNewObjects).Adopt(Object);
        Touch();
        if (keepWorld)
        {
            SetWorld(position, turn, size);
            CarryVersion++;
        }

        Object.RefreshActive();
        newParent?.NoteContentChange();
    }

    /// <summary>Finds a descendant by its path of names, such as "Panel/Row/Icon".</summary>
    public Transform? Find(string path)
    {
        var step = this;
        foreach (var name in path.Split('/'))
        {
            step = step.FirstNamed(name);
            if (step == null)
                return null;
        }

        return step;
    }

    public bool IsBelow(Transform ancestor)
    {
        for (var step = this; step != null; step = step.Parent)
        {
            if (step == ancestor)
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
            Parent.NoteContentChange();
        }
        else
            Object.SceneOfRoot?.RootList.Remove(this);
        if (!Object.IsDestroyed)
            Object.SceneOfRoot = null;
    }

    internal void NoteContentChange()
    {
        for (var step = this; step != null; step = step.Parent)
            step.ContentVersion++;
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

    private void SetWorld(Vector3 position, Quaternion turn, Vector3 size)
    {
        Position = position;
        Rotation = turn;
        var around = Parent?.Scale ?? Vector3.One;
        LocalScale = new Vector3(Divide(size.X, around.X), Divide(size.Y, around.Y), Divide(size.Z, around.Z));

        static float Divide(float value, float by) => by == 0 ? value : value / by;
    }
}
