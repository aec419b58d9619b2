using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>A convex part of the nearest <see cref="RigidBody"/> on or above its object.</summary>
public sealed class HullCollider : Component
{
    /// <summary>The points that the hull encloses, in the object's own space. They must not all lie in one plane.</summary>
    public IReadOnlyList<Vector3> Points { get; set; } = Box(Vector3.Zero, Vector3.One);

    /// <summary>The corners of a box.</summary>
    public static Vector3[] Box(Vector3 center, Vector3 size) =>
        [
            .. Enumerable
                .Range(0, 8)
                .Select(corner => center + (size * (new Vector3(corner & 1, (corner >> 1) & 1, corner >> 2) - new Vector3(0.5f)))),
        ];

    protected internal override void OnEnabled() => GetInParents<RigidBody>()?.Invalidate();

    protected internal override void OnDisabled() => GetInParents<RigidBody>()?.Invalidate();
}
