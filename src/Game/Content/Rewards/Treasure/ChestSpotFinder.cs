using Driftrow.Content.Models.Raft;
using Driftrow.Content.World;
using KyrraSDK;

namespace Driftrow.Content.Rewards;

/// <summary>
/// Chooses where a chest spawns. Touching a chest opens a screen, so spots away from zones and from the paths between them are preferred.
/// Spots are ranked but never excluded, so a crowded raft still gets its chest.
/// </summary>
internal sealed class ChestSpotFinder
{
    /// <summary>The number of tiles nearest to the player that are searched.</summary>
    private const int TileCount = 24;

    /// <summary>The distance from a tile's centre to its outer candidate spots, along each axis.</summary>
    private const float SpotOffset = 1.3f;

    private const float ZoneDistance = 1.6f;
    private const float PlayerDistance = 2.5f;
    private const float ChestDistance = 2;
    private const float LongestPath = 2.5f * Tiles.Pitch;
    private const float ObstacleDistance = 0.54f;
    private const float DecorationHeight = 0.2f;

    /// <summary>Colliders lower than this count as floor, not as obstacles.</summary>
    private const float StepHeight = 0.4f;

    /// <summary>Half the size of the trigger that the spawner fits to the chest's model.</summary>
    private static readonly Vector3 triggerExtents = new(0.82f, 0, 0.6f);

    private static readonly float[] offsets = [-SpotOffset, 0, SpotOffset];

    private readonly Vector3 player = Flatten(Player.instance?.Transform.Position ?? default);
    private readonly List<BaseWorldSegment> tiles = [.. BaseWorldSegment.objects.Where(IsBuilt)];
    private readonly List<BaseTreasureCollect> chests = Engine.Scenes.FindAll<BaseTreasureCollect>();
    private readonly List<OcclusionFade> occluders = Engine.Scenes.FindAll<OcclusionFade>();
    private readonly List<Collider> zones = Engine.Scenes.FindAll<Collider>().FindAll(IsZone);
    private readonly List<Collider> obstacles = Engine.Scenes.FindAll<Collider>().FindAll(IsObstacle);
    private readonly List<Vector3> payMarks = [.. BaseWorldSegment.objects.SelectMany(PayMark.Of).Select(static m => m.Transform.Position)];

    public static Vector3 Find() => new ChestSpotFinder().BestSpot();

    private static bool IsBuilt(BaseWorldSegment tile) => tile.state == BaseWorldSegment.State.ACTIVE && tile.Object.IsActive;

    /// <summary>
    /// Whether a collider is a zone's trigger. Tile-edge triggers are excluded: they matter only where there is a pay mark.
    /// </summary>
    private static bool IsZone(Collider collider) =>
        collider.IsTrigger && collider.Get<WorldSegmentTrigger>() == null && collider.Get<BaseTreasureCollect>() == null;

    private static bool IsObstacle(Collider collider) => !collider.IsTrigger && collider.Bounds.Max.Y > StepHeight;

    /// <summary>Whether a mini-game, crop field or animal pen occupies the whole tile.</summary>
    private static bool IsFullyUsed(BaseWorldSegment tile) =>
        tile.GetInChildren<TriggerMinigameMenu>(includeInactive: true) != null
        || tile.GetInChildren<ProductionBuilding>() is ProductionBuildingCropField or ProductionBuildingAnimalPen;

    /// <summary>
    /// Whether a low decoration, such as a life ring, is at an offset on a tile. These have no collider, so the tile's mesh is searched.
    /// </summary>
    private static bool IsDecorated(BaseWorldSegment tile, Vector3 offset) =>
        tile.activeModel.Get<MeshRenderer>()?.Mesh is { } ground
        && ground.Positions.Any(point => point.Y > DecorationHeight && Vector3.Distance(Flatten(point), offset) < ObstacleDistance);

    private static Vector3 Flatten(Vector3 position) => position with { Y = 0 };

    private static List<Path> PathsBetween(List<Vector3> positions, float longest) =>
        [
            .. from i in Enumerable.Range(0, positions.Count)
            from other in positions.Skip(i + 1)
            where Vector3.Distance(positions[i], other) is var length && length > 0 && length <= longest
            select new Path(positions[i], other),
        ];

    private Vector3 BestSpot()
    {
        // Likely walking paths: from each tile to its eight neighbours, and straight between zones and pay marks.
        var centers = tiles.ConvertAll(static tile => Flatten(tile.Transform.Position));
        var tilePaths = PathsBetween(centers, 1.5f * Tiles.Pitch);
        var stops = zones.Select(static zone => zone.Transform.Position).Concat(payMarks).Select(Flatten).ToList();
        var zonePaths = PathsBetween(stops, LongestPath);
        var ranked =
            from tile in tiles.OrderBy(static tile => tile.DistanceFromPlayer()).Take(TileCount)
            let isFullyUsed = IsFullyUsed(tile)
            from x in offsets
            from z in offsets
            let offset = new Vector3(x, 0, z)
            let spot = tile.Transform.Position + offset
            orderby IsFree(spot) descending, isFullyUsed, IsNearZone(spot), tilePaths.Count(path => path.Touches(spot)), zonePaths.Count(
                path => path.Touches(spot)
            ), IsDecorated(tile, offset), IsInSight(spot) descending, Vector3.Distance(spot, player)
            select spot;
        return ranked.FirstOrDefault(player);
    }

    private bool IsFree(Vector3 spot) =>
        Vector3.Distance(spot, player) >= PlayerDistance
        && obstacles.TrueForAll(obstacle => obstacle.GroundDistanceTo(spot) >= ObstacleDistance)
        && chests.TrueForAll(chest => Vector3.Distance(chest.Transform.Position, spot) >= ChestDistance);

    private bool IsNearZone(Vector3 spot) =>
        zones.Exists(zone => zone.GroundDistanceTo(spot) < ZoneDistance)
        || payMarks.Exists(mark => Vector3.Distance(mark, spot) < ZoneDistance);

    private bool IsInSight(Vector3 spot) =>
        Camera.Main?.WorldToViewport(spot) is { X: > 0.12f and < 0.88f, Y: > 0.15f and < 0.8f, Z: > 0 }
        && !occluders.Exists(occluder => occluder.Hides(spot));

    private readonly record struct Path(Vector3 From, Vector3 To)
    {
        public bool Touches(Vector3 spot)
        {
            var fraction = Math.Clamp(Vector3.Dot(spot - From, To - From) / Vector3.DistanceSquared(From, To), 0, 1);
            var away = Flatten(spot) - Vector3.Lerp(From, To, fraction);
            var gap = away.Length() - Sailor.Radius;
            return gap <= 0 || gap < Vector3.Dot(Vector3.Abs(Vector3.Normalize(away)), triggerExtents);
        }
    }
}
