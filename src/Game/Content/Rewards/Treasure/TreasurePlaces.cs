namespace Driftrow.Content.Rewards;

/// <summary>Keeps one spawn place for chests ready: on a free spot of an owned tile, in sight and away from the player.</summary>
public sealed class TreasurePlaces : Component
{
    private const float Interval = 1;
    private const float MinPlayerDistance = 3;
    private const float MinChestDistance = 2.2f;
    private const float Clearance = 0.6f;
    private const float WalkTolerance = 0.3f;

    /// <summary>The spots of a tile that are tried, from its middle.</summary>
    private static readonly Vector3[] spots = [new(0, 0, 0), new(-1.1f, 0, -1.1f), new(1.1f, 0, -1.1f), new(-1.1f, 0, 1.1f), new(1.1f, 0, 1.1f)];

    private static readonly Vector3[] around = [Vector3.Zero, Vector3.UnitX, -Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitZ];

    private TreasureSpawnerLocation? ready;
    private double nextCheck;

    protected override void OnEnabled() => PrestigeManager.onPrestige.Add(RemoveAll);

    protected override void OnDisabled() => PrestigeManager.onPrestige.Remove(RemoveAll);

    protected override void OnFrame()
    {
        // A chest is a child of its place, so a place that is in use must neither move nor take another.
        if (ready is { Transform.Children.Count: > 0 }) (ready.Enabled, ready, nextCheck) = (false, null, 0);
        if (Clock.Realtime < nextCheck) return;
        nextCheck = Clock.Realtime + Interval;
        foreach (var place in Transform.Children.ToArray().Where(place => place.Children.Count == 0 && place != ready?.Transform)) Engine.Scenes.Destroy(place.Object);
        // While no tile is in sight, as on the bonus island, the last spot stays.
        if (FindSpot() is not { } spot) return;
        ready ??= new SceneObject("Treasure Place", Transform).Add<TreasureSpawnerLocation>();
        ready.Transform.Position = spot;
    }

    private static bool IsInSight(Camera camera, Vector3 spot) => camera.WorldToViewport(spot) is { X: > 0.12f and < 0.88f, Y: > 0.15f and < 0.8f, Z: > 0 };

    private static bool IsWalkable(Vector3 spot) => Array.TrueForAll(around, side => WalkSurface.IsWalkable(spot + (side * Clearance), WalkTolerance));

    /// <summary>Whether a spot lies in a zone that starts work or opens a screen.</summary>
    private static bool IsInZone(Vector3 spot) =>
        PhysicsRay.All(new Ray(spot + (10 * Vector3.UnitY), -Vector3.UnitY), 10, triggers: true).Exists(static hit => hit.Object.Get<ActionTrigger>() != null);

    /// <summary>A chest there would block the game's zone, or stand in the middle of its scene.</summary>
    private static bool HasMinigame(BaseWorldSegment tile) => tile.GetInChildren<TriggerMinigameMenu>(includeInactive: true) != null;

    private Vector3? FindSpot()
    {
        if (Player.instance?.Transform.Position is not { } player || Camera.Main is not { } camera) return null;
        var candidates = BaseWorldSegment.objects
            .Where(tile => tile.state == BaseWorldSegment.State.ACTIVE && tile.Object.IsActive && IsInSight(camera, tile.Transform.Position))
            .Where(static tile => !HasMinigame(tile))
            .SelectMany(tile => spots.Select(spot => (Spot: tile.Transform.Position + spot, IsBusy: tile.hasBuilding)))
            .Where(one => Vector3.Distance(one.Spot, player) >= MinPlayerDistance && IsInSight(camera, one.Spot) && !IsTaken(one.Spot))
            .OrderBy(static one => one.IsBusy).ThenBy(one => Vector3.Distance(one.Spot, player));
        var walkable = candidates.Select(static one => one.Spot).Where(IsWalkable);
        // A small raft may have no spot outside all zones.
        return walkable.Where(static spot => !IsInZone(spot)).Concat(walkable).Cast<Vector3?>().FirstOrDefault();
    }

    private bool IsTaken(Vector3 spot) => Transform.Children.ToArray().Any(place => place.Children.Count > 0 && Vector3.Distance(place.Position, spot) < MinChestDistance);

    /// <summary>The next raft has its tiles elsewhere.</summary>
    private void RemoveAll()
    {
        foreach (var place in Transform.Children.ToArray()) Engine.Scenes.Destroy(place.Object);
        ready = null;
    }
}
