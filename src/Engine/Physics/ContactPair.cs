namespace Driftrow.Engine.Physics;

/// <summary>Two touching colliders, and their body objects at the time the contact began.</summary>
internal record struct ContactPair(Collider One, Collider Other, SceneObject? BodyOfOne, SceneObject? BodyOfOther)
{
    /// <summary>The last physics step in which the colliders touched.</summary>
    public int Step { get; set; }
}
