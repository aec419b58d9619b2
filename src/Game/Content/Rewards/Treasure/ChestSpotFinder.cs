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

    // The distances that a spot keeps from zones, the player, other chests and obstacles.
    private const float ZoneDistance = 1.6f;
    private const float PlayerDistance = 2.5f;
    private const float ChestDistance = 2;
    private const float ObstacleDistance = 0.54f;

    /// <summary>The longest path from a tile to a neighbour: just above the diagonal.</summary>
    private const float LongestTilePath = 1.5f * Tiles.Pitch;

    /// <summary>Zones and pay marks up to this far apart count as joined by a straight path.</summary>
    private const float LongestZonePath = 2.5f * Tiles.Pitch;

    /// <summary>Points of a tile's mesh higher than this belong to a decoration.</summary>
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
        var tilePaths = PathsBetween(centers, LongestTilePath);
        var stops = zones.Select(static zone => zone.Transform.Position).Concat(payMarks).Select(Flatten).ToList();
        var zonePaths = PathsBetween(stops, LongestZonePath);
        return CandidateSpots()
            .OrderByDescending(spot => IsFree(spot.Position))
            .ThenBy(static spot => spot.IsTileFullyUsed)
            .ThenBy(spot => IsNearZone(spot.Position))
            .ThenBy(spot => tilePaths.Count(path => path.Touches(spot.Position)))
            .ThenBy(spot => zonePaths.Count(path => path.Touches(spot.Position)))
            .ThenBy(static spot => IsDecorated(spot.Tile, spot.Offset))
            .ThenByDescending(spot => IsInSight(spot.Position))
            .ThenBy(spot => Vector3.Distance(spot.Position, player))
            .Select(static spot => spot.Position)
            .FirstOrDefault(player);
    }

    private IEnumerable<Spot> CandidateSpots() =>
        from tile in tiles.OrderBy(static tile => tile.DistanceFromPlayer()).Take(TileCount)
        let isFullyUsed = IsFullyUsed(tile)
        from x in offsets
        from z in offsets
        select new Spot(tile, isFullyUsed, new Vector3(x, 0, z));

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

    private readonly record struct Spot(BaseWorldSegment Tile, bool IsTileFullyUsed, Vector3 Offset)
    {
        public Vector3 Position => Tile.Transform.Position + Offset;
    }

    /// <summary>A straight line on the ground that the player is likely to walk.</summary>
    private readonly record struct Path(Vector3 From, Vector3 To)
    {
        /// <summary>Whether a player walking the path would touch a chest at a spot, and so open its screen.</summary>
        public bool Touches(Vector3 spot)
        {
            var fraction = Math.Clamp(Vector3.Dot(spot - From, To - From) / Vector3.DistanceSquared(From, To), 0, 1);
            var nearest = Vector3.Lerp(From, To, fraction);
            var toChest = Flatten(spot) - nearest;
            var gap = toChest.Length() - Sailor.Radius;
            // How far the trigger, a box, reaches from the chest's centre towards the path.
            var reach = Vector3.Dot(Vector3.Abs(Vector3.Normalize(toChest)), triggerExtents);
            return gap <= 0 || gap < reach;
        }
    }
}
