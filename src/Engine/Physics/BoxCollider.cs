using System.Numerics;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Physics;

/// <summary>A box collider that follows its object's yaw but always stays upright.</summary>
public sealed class BoxCollider : Collider
{
    private Vector3 size = Vector3.One;

    public Vector3 Size
    {
        get => size;
        set => Reshape(ref size, value);
    }

    /// <summary>Sets size and centre from a box in local space, such as the bounds of a mesh.</summary>
    public void Fit(Box box)
    {
        Center = box.Center;
        Size = box.Size;
    }

    internal override CollisionShape ComputeShape(in Matrix4x4 localToWorld) => CollisionShape.Box(localToWorld, Center, size);
}
