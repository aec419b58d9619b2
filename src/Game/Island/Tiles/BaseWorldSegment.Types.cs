public abstract partial class BaseWorldSegment
{
    /// <summary>
    /// A tile's state starts at 0, INACTIVE, until SetState runs. Both other values count as owned.
    /// </summary>
    public enum State
    {
        INACTIVE = 0,
        ACTIVE = 1,
        BROKEN = 2,
    }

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

    public sealed class TileSides
    {
        public SceneObject left = null!;
        public SceneObject right = null!;
        public SceneObject top = null!;
        public SceneObject bottom = null!;
        public SceneObject? center;

        /// <summary>
        /// Gives null for CENTER when no centre object is assigned, and for an undefined side.
        /// PriceSign dereferences the result for the four edges, so those must be assigned.
        /// </summary>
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

    /// <summary>The saved state of a tile.</summary>
    public sealed class SaveData
    {
        public string id = "";
        public double currentPaid;
        /// <summary>
        /// Also true for a broken tile or a pending unlock, so it means ACTIVE only when isBroken
        /// is false.
        /// </summary>
        public bool isActive;
        public bool isBroken;
    }
}
