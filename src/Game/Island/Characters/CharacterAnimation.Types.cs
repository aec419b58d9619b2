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

    /// <summary>How one type is shown.</summary>
    public sealed class Data
    {
        public Type type;

        /// <summary>The animator's state.</summary>
        public string sequenceName = "";

        public SceneObject? rightHandEquip;
        public SceneObject? rightHandEquipGolden;

        /// <summary>Takes the tool's place for the current action.</summary>
        public SceneObject? overrideEquip;

        /// <summary>0 or less plays at speed 1.</summary>
        public float speed = -1;
    }
}
