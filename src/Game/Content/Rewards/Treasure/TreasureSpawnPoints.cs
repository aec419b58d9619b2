namespace Driftrow.Content.Rewards;

/// <summary>Keeps one unused chest spawn point, and moves it to the best spot on the raft when a chest spawns.</summary>
public sealed class TreasureSpawnPoints : Component
{
    protected override void OnCreated() => AddSpawnPoint();

    protected override void OnEnabled() => PrestigeManager.onPrestige.Add(RemoveChests);

    protected override void OnDisabled() => PrestigeManager.onPrestige.Remove(RemoveChests);

    private void AddSpawnPoint() =>
        new SceneObject("Treasure Place", Transform).Add<TreasureSpawnerLocation>(point =>
            point.onSpawning.AddPersistent(() => PrepareSpawn(point))
        );

    /// <summary>
    /// Positions a spawn point and creates the next one. A chest is a child of its spawn point, so each chest needs its own.
    /// </summary>
    private void PrepareSpawn(TreasureSpawnerLocation point)
    {
        point.Transform.Position = ChestSpotFinder.Find();
        point.Enabled = false;
        RemoveSpawnPoints(other => other != point.Transform && other.Children.Count == 0);
        AddSpawnPoint();
    }

    /// <summary>Removes all chests on prestige, because the new raft has a different layout.</summary>
    private void RemoveChests() => RemoveSpawnPoints(static point => point.Children.Count > 0);

    private void RemoveSpawnPoints(Func<Transform, bool> predicate)
    {
        foreach (var point in Transform.Children.ToArray().Where(predicate))
            Engine.Scenes.Destroy(point.Object);
    }
}
