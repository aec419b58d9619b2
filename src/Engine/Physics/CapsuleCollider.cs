using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>An upright, cylindrical collider for characters, with its base at the object's position.</summary>
public class CapsuleCollider : Collider
{
    private float radius = 0.4f;
    private float height = 1.6f;

    public float Radius
    {
        get => radius;
        set => Reshape(ref radius, value);
    }

    public float Height
    {
        get => height;
        set => Reshape(ref height, value);
    }

    internal override CollisionShape ComputeShape(in Matrix4x4 localToWorld) =>
        CollisionShape.Cylinder(localToWorld, Center + new Vector3(0, height / 2, 0), radius, height);
}
