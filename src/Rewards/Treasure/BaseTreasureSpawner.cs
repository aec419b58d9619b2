/*
 * Places a treasure chest under the first active spawn point, adds a component of the collector's
 * class and sizes the box collider from the largest renderer. TreasureSettings calls OnSpawn, and
 * the last-spawned fields let a subclass adjust the chest afterwards, as TreasureSpawnerStatic
 * does with the body.
 */
namespace KyrraSDK;

/// <summary>Spawns a chest at the first enabled spawn point and fits its collider to its model.</summary>
public class BaseTreasureSpawner
{
    /// <summary>
    /// Keeps the previous chest's body when OnSpawn returns before building a new one; null if the
    /// latest chest has none.
    /// </summary>
    public FreeBody? lastSpawnedbody;
    public BoxCollider? lastSpawnedCollider;
    public BaseTreasureCollect? lastSpawnedcollectType;

    /// <param name="collector">Only its class is used: the chest gets a component of that class.</param>
    public virtual void OnSpawn(Template? template, BaseTreasureCollect collector)
    {
        if (TreasureSpawnerLocation.spawnerLocations.Find(static candidate => candidate.IsActiveAndEnabled) is not { } location)
        {
            if (KyrraSettings._DebugMode)
                EngineLog.Error("Could not find place to spawn chest");
            return;
        }

        if (template == null)
        {
            EngineLog.Error("A treasure was spawned without an assigned template. Please check the setup.");
            return;
        }

        location.onSpawning.Invoke();
        var chest = template.Build(location.Transform);
        chest.Transform.LocalPosition = Vector3.Zero;
        lastSpawnedcollectType = (BaseTreasureCollect)chest.Add(collector.GetType());
        lastSpawnedbody = chest.Get<FreeBody>();
        var renderers = chest.GetAllInChildren<Renderer>();
        EngineLog.Info($"got renderers: {renderers.Count}");
        if (renderers.Count == 0)
            return;
        lastSpawnedCollider =
            chest.Get<BoxCollider>() ?? throw new InvalidOperationException($"The chest '{template.Name}' has no box collider.");
        (lastSpawnedCollider.Size, lastSpawnedCollider.Center) = BoundsOfLargest(renderers);
        // Must follow the fitting of the collider, because ColliderTreasureCollect multiplies the
        // collider's size here and a later fit would overwrite that.
        lastSpawnedcollectType.OnSpawned();
    }

    private static (Vector3 Size, Vector3 Center) BoundsOfLargest(List<Renderer> renderers)
    {
        var size = Vector3.Zero;
        var center = Vector3.Zero;
        foreach (var renderer in renderers)
        {
            var own = renderer.Bounds.Size;
            EngineLog.Detail($"min is: {own.Length()} current is {size.Length()}");
            // Compares diagonals, not volumes: a 3×0×0 box (length 3) beats a 1×1×1 box (about
            // 1.73). On a tie the earlier renderer stays.
            if (own.Length() > size.Length())
            {
                size = own;
                center = renderer.LocalBounds.Center;
            }
        }

        return (size, center);
    }
}
