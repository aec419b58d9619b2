namespace Driftrow.Content.Rewards;

/// <summary>Keeps one spawn place for chests ready, and moves it to the best spot of the raft when a chest comes.</summary>
public sealed class TreasurePlaces : Component
{
    protected override void OnCreated() => AddPlace();

    protected override void OnEnabled() => PrestigeManager.onPrestige.Add(RemoveChests);

    protected override void OnDisabled() => PrestigeManager.onPrestige.Remove(RemoveChests);

    private void AddPlace() =>
        new SceneObject("Treasure Place", Transform).Add<TreasureSpawnerLocation>(place =>
            place.onSpawning.AddPersistent(() => Use(place))
        );

    /// <summary>A chest is a child of its place, so each takes a place of its own.</summary>
    private void Use(TreasureSpawnerLocation place)
    {
        place.Transform.Position = ChestSpotFinder.Find();
        place.Enabled = false;
        RemovePlaces(other => other != place.Transform && other.Children.Count == 0);
        AddPlace();
    }

    /// <summary>The next raft has its tiles elsewhere.</summary>
    private void RemoveChests() => RemovePlaces(static place => place.Children.Count > 0);

    private void RemovePlaces(Func<Transform, bool> which)
    {
        foreach (var place in Transform.Children.ToArray().Where(which))
            Engine.Scenes.Destroy(place.Object);
    }
}
