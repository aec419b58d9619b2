public sealed partial class CharacterAnimation
{
    public enum Type
    {
        IDLE = 0,
        MOVING = 1,
        HARVEST_TREE = 2,
        HARVEST_NET = 3,
        ATTACK_ENEMY = 4,
        REPAIR = 5,
        HARVEST_CROP = 6,
        DEPOSIT_RESOURCE = 7,
        COLLECT_RESOURCE = 8,
        TREE_SHAKE = 9,
        BOUNCE = 10,
        FISHING = 11,
        DIVING = 12,
        NET_THROW = 13,
    }

    /// <summary>The animator state, tools and speed for one animation type.</summary>
    public sealed class Data
    {
        public Type type;

        /// <summary>Name of the animator state to play.</summary>
        public string sequenceName = "";

        public SceneObject? rightHandEquip;
        public SceneObject? rightHandEquipGolden;

        /// <summary>Replaces the tool for the current action.</summary>
        public SceneObject? overrideEquip;

        /// <summary>Playback speed; 0 or less means 1.</summary>
        public float speed = -1;
    }
}
