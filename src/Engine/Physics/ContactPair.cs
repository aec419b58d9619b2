namespace Driftrow.Engine.Physics;

/// <summary>Two colliders that touch, and the objects whose bodies they belonged to when they met.</summary>
internal record struct ContactPair(Collider One, Collider Other, SceneObject? BodyOfOne, SceneObject? BodyOfOther)
{
    /// <summary>The physics step in which they were last seen together.</summary>
    public int Step { get; set; }
}
