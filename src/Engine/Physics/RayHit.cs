using System.Numerics;

namespace Driftrow.Engine.Physics;

/// <summary>The intersection of a ray with a collider.</summary>
/// <param name="Normal">Points away from the surface that was hit.</param>
public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance)
{
    public SceneObject Object => Collider.Object;
}
