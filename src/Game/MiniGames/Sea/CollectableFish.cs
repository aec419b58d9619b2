/// <summary>One kind of fish in the diving and fishing games.</summary>
public sealed class CollectableFish
{
    public Template fishTemplate = null!;

    /// <summary>Special fish are never spawned to be caught.</summary>
    public bool isSpecialCollectable;

    /// <summary>The fish can be caught once this resource is unlocked.</summary>
    public ResourceManager.Type resourceType;

    /// <summary>The fish spawns only below this depth.</summary>
    public float minimumSpawnDepth;

    public bool IsUnlocked => ResourceManager.GetData(resourceType) is { resourceUnlocked: true };
}
