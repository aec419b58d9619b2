using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Physics;

/// <summary>A box that turns with its object but stands upright.</summary>
public sealed class BoxCollider : Collider
{
    private Vector3 size = Vector3.One;

    public Vector3 Size
    {
        get => size;
        set => Reshape(ref size, value);
    }

    /// <summary>Takes the size and middle of a box in the object's own space, such as the bounds of its mesh.</summary>
    public void Fit(Box box)
    {
        Center = box.Center;
        Size = box.Size;
    }

    internal override CollisionShape Measure(in Matrix4x4 place) => CollisionShape.Box(place, Center, size);
}
