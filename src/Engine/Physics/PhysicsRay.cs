using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Physics;

/// <summary>
/// Ray casts against colliders. They reflect changes made earlier in the same frame. A collider that contains the ray's origin is not hit.
/// </summary>
public static class PhysicsRay
{
    private static PhysicsWorld World => Host.Current.Get<PhysicsWorld>();

    /// <summary>Finds the nearest hit.</summary>
    /// <param name="ray">The ray; its direction need not be normalised.</param>
    /// <param name="length">The maximum distance.</param>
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
