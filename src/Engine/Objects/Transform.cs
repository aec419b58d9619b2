using System.Numerics;

namespace Driftrow.Engine;

/// <summary>
/// The position, rotation, scale and hierarchy of an object. The world is left-handed: y up, x right, z away from the camera; a positive
/// rotation about y goes from z towards x.
/// </summary>
public sealed class Transform : Component
{
    private readonly List<Transform> children = [];
    private Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 localToWorld = Matrix4x4.Identity;
    private Quaternion rotation = Quaternion.Identity;
    private bool isStale;

    /// <summary>Incremented whenever the world pose may have changed since it was last read.</summary>
    public int Version { get; private set; }

    /// <summary>Raised when <see cref="Version"/> changes. Listeners should only set a flag and read the pose later.</summary>
    internal event Action? Invalidated;

    public Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value)
                return;
            localPosition = value;
            Invalidate();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value)
                return;
            localRotation = value;
            Invalidate();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value)
                return;
            localScale = value;
            Invalidate();
        }
    }

    /// <summary>The local rotation as Euler angles in degrees, applied in the order z, x, y.</summary>
    public Vector3 LocalAngles
    {
        get => Angles.FromRotation(localRotation);
        set => LocalRotation = Angles.ToRotation(value);
    }

    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (isStale)
                UpdateWorldPose();
            return localToWorld;
        }
    }

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent == null ? value : Parent.InverseTransformPoint(value);
    }

    public Quaternion Rotation
    {
        get
        {
            if (isStale)
                UpdateWorldPose();
            return rotation;
        }
        set => LocalRotation = Parent == null ? value : Quaternion.Normalize(Quaternion.Inverse(Parent.Rotation) * value);
    }

    /// <summary>The world scale, as the lengths of the three axes.</summary>
    public Vector3 Scale
    {
        get
        {
            var m = LocalToWorld;
            return new Vector3(
                new Vector3(m.M11, m.M12, m.M13).Length(),
                new Vector3(m.M21, m.M22, m.M23).Length(),
                new Vector3(m.M31, m.M32, m.M33).Length()
            );
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Transform? Parent { get; private set; }

    public Transform Root => Parent == null ? this : Parent.Root;

    /// <summary>The children in order, without destroyed ones. They may be moved or destroyed during enumeration.</summary>
    public ChildList Children => new(children);

    /// <summary>Incremented when a descendant is added, reordered, removed, shown or hidden. Layouts use it to detect changes.</summary>
    public int ContentVersion { get; private set; }

    /// <summary>Incremented when the object is reparented with its world pose kept. Layouts preserve such a position.</summary>
    public int ReparentVersion { get; private set; }

    public int ChildCount => children.Count;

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

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    /// <summary>Converts a world point to local space. Returns zero when a scale is 0.</summary>
    public Vector3 InverseTransformPoint(Vector3 world) =>
        Matrix4x4.Invert(LocalToWorld, out var inverse) ? Vector3.Transform(world, inverse) : Vector3.Zero;

    public Vector3 TransformDirection(Vector3 local) => Vector3.Transform(local, Rotation);

    /// <summary>Points the forward axis at a world position. Does nothing if that is the object's own position.</summary>
    public void LookAt(Vector3 target)
    {
        var direction = target - Position;
        if (direction.LengthSquared() > 1e-10f)
            Rotation = Angles.LookRotation(direction, Vector3.UnitY);
    }

    public Transform GetChild(int index) => children[index];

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

    private void UpdateWorldPose()
    {
        isStale = false;
        localToWorld = Matrix4x4.CreateScale(localScale) * Matrix4x4.CreateFromQuaternion(localRotation);
        localToWorld.Translation = localPosition;
        rotation = localRotation;
        if (Parent == null)
            return;
        localToWorld *= Parent.LocalToWorld;
        rotation = Quaternion.Normalize(Parent.Rotation * localRotation);
    }

    private void Invalidate()
    {
        if (isStale)
            return;
        isStale = true;
        Version++;
        Invalidated?.Invoke();
        foreach (var child in Children)
            child.Invalidate();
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
