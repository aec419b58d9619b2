public sealed partial class ResourceManager
{
    /// <summary>One resource.</summary>
    public sealed class Data
    {
        private static readonly PerHost<EventList<Type>> firstUnlocked = new(static () => new EventList<Type>()); // TODO

        public Type type;

        /// <summary>The animal that helps with it.</summary>
        public CharacterManager.Characters ID;

        public string name = "";
        public float tier;
        public float baseValue;
        public float unlockValue;
        public float idleProductionTime = 60;
        public Template worldModel = null!;
        public Template backpackModel = null!;
        public Template cookingModel = null!;
        public Vector3 backpackModelRotation;
        public float backpackModelScale = 1;
        public Sprite icon = null!;
        public Texture mapBGTexture = null!;
        public Sprite? npcIcon128;
        public Sprite? npcIcon512;
        public string npcName = "";
        public Template npcModel = null!;
        public Template npcModelHighRes = null!;

        /// <summary>The sale price, and with it the speed of harvesting.</summary>
        public Upgrade upgrade = new();

        /// <summary>Raised once for each resource and installation.</summary>
        public static EventList<Type> onResourceFirstUnlocked => firstUnlocked.Value;

        /// <summary>What one unit is worth now.</summary>
        public float value => baseValue; // TODO

        /// <summary>What one more level adds to it.</summary>
        public float valuePerUpgrade => 0; // TODO

        public float boost => TimedUpgradeManager.Get("income") is { isActive: true } ? 1.5f : 1;

        public float prestigeBoost => PrestigeManager.prestigeResourceValueModifier;

        public float tierDt => tier / 24;

        /// <summary>Whether a producer of it stands on an owned tile.</summary>
        public bool resourceUnlocked => false; // TODO

        public void Init() { } // TODO

        public void CheckForUnlock() { } // TODO

        public void ResetResourceProgress() => upgrade.ResetUpgrade();
    }
}
