namespace Driftrow.Content.Rewards;

/// <summary>Keeps one unused chest spawn point, and moves it to the best spot on the raft when a chest spawns.</summary>
public sealed class TreasurePlaces : Component
{
    protected override void OnCreated() => AddPlace();

    protected override void OnEnabled() => PrestigeManager.onPrestige.Add(RemoveChests);

    protected override void OnDisabled() => PrestigeManager.onPrestige.Remove(RemoveChests);

    private void AddPlace() =>
        new SceneObject("Treasure Place", Transform).Add<TreasureSpawnerLocation>(place =>
            place.onSpawning.AddPersistent(() => Use(place))
        );

    /// <summary>
    /// Positions a spawn point and creates the next one. A chest is a child of its spawn point, so each chest needs its own.
    /// </summary>
    private void Use(TreasureSpawnerLocation place)
    {
        place.Transform.Position = ChestSpotFinder.Find();
        place.Enabled = false;
        RemovePlaces(other => other != place.Transform && other.Children.Count == 0);
        AddPlace();
    }

    /// <summary>Removes all chests on prestige, because the new raft has a different layout.</summary>
    private void RemoveChests() => RemovePlaces(static place => place.Children.Count > 0);

    private void RemovePlaces(Func<Transform, bool> which)
    {
        foreach (var place in Transform.Children.ToArray().Where(which))
            Engine.Scenes.Destroy(place.Object);
    }
}
