using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>An upright cylinder centred on its object. It approximates a sphere, or a disc when a height is set.</summary>
public sealed class CircleCollider : Collider
{
    private float radius = 0.5f;
    private float? height;

    public float Radius
    {
        get => radius;
        set => Reshape(ref radius, value);
    }

    /// <summary>The height; defaults to the diameter.</summary>
    public float Height
    {
        get => height ?? (2 * radius);
        set => Reshape(ref height, value);
    }

    internal override CollisionShape ComputeShape(in Matrix4x4 localToWorld) =>
        CollisionShape.Cylinder(localToWorld, Center, radius, Height);
}
