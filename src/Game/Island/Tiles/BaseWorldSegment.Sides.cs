// Neighbours and edge walls.
public abstract partial class BaseWorldSegment
{
    /// <summary>The distance from the tile centre to the point where a neighbour is probed.</summary>
    private const float ProbeDistance = 3.5f;

    private const float ProbeHeight = 5;
    private const float ProbeLength = 10;

    private static readonly int worldMask = Layers.Mask("World");
    private static readonly TileSide[] sides = [TileSide.BOTTOM, TileSide.TOP, TileSide.RIGHT, TileSide.LEFT];

    public enum TileSide
    {
        LEFT = 0,
        RIGHT = 1,
        TOP = 2,
        BOTTOM = 3,
        CENTER = 4,
    }

    /// <summary>Whether sides are relative to the tile's axes or the world's.</summary>
    public enum Space
    {
        LOCAL = 0,
        WORLD = 1,
    }

    /// <summary>Enables the wall on each side that has no neighbouring ground.</summary>
    public void RefreshColliders() => RefreshWalls();

    /// <summary>Whether there is ground on a side; with a rule, whether there is a tile that satisfies it.</summary>
    public bool CheckForTile(TileSide side, Space space, Func<BaseWorldSegment, bool>? rule = null)
    {
        var probe = Transform.Position + (ProbeDistance * DirectionOf(side, space)) + new Vector3(0, ProbeHeight, 0);
        if (!PhysicsRay.First(Ray.Down(probe), ProbeLength, out var hit, worldMask))
            return false;
        if (rule == null)
        {
            if (Host.Current.Log.ShowsDetails)
                EngineLog.Detail($"{Object.Name} Hit: {hit.Object.Name}");
            return true;
        }

        if (hit.Object.GetInParents<BaseWorldSegment>() is { } tile)
            return rule(tile);
        EngineLog.Error($"We hit {hit.Object.Name} which did not have a BaseWorldSegment");
        return false;
    }

    public bool CheckForNeighbouringUnlockedTile() => HasNeighbour(static tile => tile.state == State.ACTIVE);

    /// <summary>Whether there is water on at least one side.</summary>
    internal bool IsAtEdge()
    {
        foreach (var side in sides)
        {
            if (!CheckForTile(side, Space.LOCAL))
                return true;
        }

        return false;
    }

    /// <summary>The world-axis directions in which there is open water.</summary>
    internal List<Vector3> DirectionsToWater() => DirectionsWhere(side => !CheckForTile(side, Space.WORLD));

    /// <summary>The world-axis directions in which the neighbouring tile satisfies the rule.</summary>
    internal List<Vector3> DirectionsTo(Func<BaseWorldSegment, bool> rule) =>
        DirectionsWhere(side => CheckForTile(side, Space.WORLD, rule));

    /// <summary>Whether there is ground on any side; with a rule, whether there is a tile that satisfies it.</summary>
    private bool HasNeighbour(Func<BaseWorldSegment, bool>? rule = null)
    {
        foreach (var side in sides)
        {
            if (CheckForTile(side, Space.LOCAL, rule))
                return true;
        }

        return false;
    }

    /// <returns>Whether there is ground beside the tile at all.</returns>
    private bool RefreshWalls()
    {
        var hasGround = false;
        foreach (var side in sides)
        {
            var isGround = CheckForTile(side, Space.LOCAL);
            colliders.Get(side)!.SetActive(!isGround);
            hasGround |= isGround;
        }

        return hasGround;
    }

    private List<Vector3> DirectionsWhere(Predicate<TileSide> condition) =>
        [.. sides.Where(side => condition(side)).Select(side => DirectionOf(side, Space.WORLD))];

    private Vector3 DirectionOf(TileSide side, Space space)
    {
        var right = space == Space.WORLD ? Vector3.UnitX : Transform.Right;
        var forward = space == Space.WORLD ? Vector3.UnitZ : Transform.Forward;
        return side switch
        {
            TileSide.LEFT => -right,
            TileSide.RIGHT => right,
            TileSide.TOP => forward,
            TileSide.BOTTOM => -forward,
            _ => Vector3.Zero,
        };
    }

    public sealed class TileSides
    {
        public SceneObject left = null!;
        public SceneObject right = null!;
        public SceneObject top = null!;
        public SceneObject bottom = null!;
        public SceneObject? center;

        public SceneObject? Get(TileSide side) =>
            side switch
            {
                TileSide.LEFT => left,
                TileSide.RIGHT => right,
                TileSide.TOP => top,
                TileSide.BOTTOM => bottom,
                TileSide.CENTER => center,
                _ => null,
            };
    }
}
