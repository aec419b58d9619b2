using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Physics;

/// <summary>
/// Looks along a ray for colliders. What was shown, hidden or moved earlier in the same frame counts as it is now.
/// A collider that holds the ray's origin is not hit.
/// </summary>
public static class PhysicsRay
{
    private static PhysicsWorld World => Host.Current.Get<PhysicsWorld>();

    /// <summary>The nearest hit.</summary>
    /// <param name="ray">Its direction needs no length of 1.</param>
    /// <param name="length">How far to look.</param>
    /// <param name="hit">The hit, when there is one.</param>
    /// <param name="layers">A mask from <see cref="Layers.Mask"/>.</param>
    /// <param name="triggers">Whether triggers are hit too.</param>
    public static bool First(Ray ray, float length, out RayHit hit, int layers = Layers.All, bool triggers = false) =>
        World.First(ray, length, layers, triggers, out hit);

    /// <summary>Whether anything is hit.</summary>
    public static bool Any(Ray ray, float length, int layers = Layers.All, bool triggers = false) =>
        World.First(ray, length, layers, triggers, out _);

    /// <summary>All hits, nearest first.</summary>
    public static List<RayHit> All(Ray ray, float length, int layers = Layers.All, bool triggers = false)
    {
        var hits = new List<RayHit>();
        World.All(ray, length, layers, triggers, hits);
        return hits;
    }
}
