public sealed partial class SoundManager
{
    /// <summary>
    /// PickClip compares these values with each clip's soundEventType. The explicit numbers stay
    /// the same when members are reordered.
    /// </summary>
    public enum SoundEventType
    {
        BUILD_RAFT = 0,
        CHOP_TREE = 1,
        COIN_COUNT = 2,
        HIT_SHARK = 3,
        CLICK = 4,
        WINDOW_SHOW = 5,
        WINDOW_HIDE = 6,
        SELL = 7,
        SELL_WOOD = 8,
        SHARK_BITE = 9,
        SHARK_POOF = 10,
        TREE_FULLY_GROWN = 11,
        HARVEST = 12,
        AMBIENT = 13,
        FOOTSTEPS = 14,
    }
}
