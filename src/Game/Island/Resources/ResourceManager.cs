/// <summary>Holds the data of all resources that can be harvested, carried, crafted and sold.</summary>
public sealed class ResourceManager : Component
{
    /// <summary>The base value for rewards while no tile with a producer is owned.</summary>
    private const float SmallestUnlockValue = 10;

    private static readonly PerHost<float> skinIncome = new(static () => 1);

    /// <summary>One record for each type.</summary>
    public List<Data> data = [];

    public static ResourceManager? instance => SceneSingleton<ResourceManager>.Find();

    /// <summary>Income factor of the player's active skin.</summary>
    public static float skinIncomeModifier
    {
        get => skinIncome.Value;
        set => skinIncome.Value = value;
    }

    /// <summary>The base value for most rewards: the unlock value of the most valuable resource with an owned producer.</summary>
    public static float highestResourceUnlockValue => HighestResource?.unlockValue ?? SmallestUnlockValue;

    /// <summary>The most valuable resource with an owned producer.</summary>
    internal static Data? HighestResource
    {
        get
        {
            Data? best = null;
            foreach (var producer in ProductionBuilding.objects)
            {
                if (producer.resourceType == Type.COIN || producer.segment is not { isOwned: true })
                    continue;
                if (GetData(producer.resourceType) is { } record && (best == null || record.baseValue > best.baseValue))
                    best = record;
            }

            return best;
        }
    }

    /// <summary>Name of the resource unlocked last.</summary>
    public static string resourceUnlocked
    {
        get => Preferences.GetText("lastResourceUnlocked", "NONE");
        set => Preferences.SetText("lastResourceUnlocked", value);
    }

    public static Data? GetData(Type type)
    {
        if (instance is not { } manager)
            return null;
        foreach (var record in manager.data)
        {
            if (record.type == type)
                return record;
        }

        return null;
    }

    protected override void OnCreated()
    {
        SceneSingleton<ResourceManager>.Current = this;
        foreach (var record in data)
        {
            record.Init();
            record.MakeCarriedModel(Transform);
        }

        PrestigeManager.onPrestige.Add(ResetProgress);
    }

    protected override void OnStarted()
    {
        if (IconRenderer.instance is not { } portraits)
            return;
        foreach (var record in data)
        {
            if (record.npcModelHighRes is not { } model)
                continue;
            record.npcIcon128 = portraits.QueueIcon(model, 128);
            record.npcIcon512 = portraits.QueueIcon(model, 512);
        }
    }

    protected override void OnDestroyed() => PrestigeManager.onPrestige.Remove(ResetProgress);

    private void ResetProgress() => data.ForEach(static record => record.ResetResourceProgress());

    /// <summary>The settings and upgrade state of one resource.</summary>
    public sealed class Data
    {
        /// <summary>The income boost's multiplier in a unit's value.</summary>
        internal const float IncomeBoost = 1.5f;

        /// <summary>The player harvests no faster from this level on.</summary>
        internal const int FastestHarvestLevel = 9;

        private static readonly PerHost<EventList<Type>> firstUnlocked = new(static () =>
        {
            var eventList = new EventList<Type>();
            eventList.AddPersistent(RecordUnlock);
            return eventList;
        });

        public Type type;

        /// <summary>The helper animal that harvests this resource.</summary>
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

        /// <summary>The upgrade that raises the sale price and the harvest speed.</summary>
        public Upgrade upgrade = new();

        /// <summary>Raised the first time each resource is unlocked on this installation.</summary>
        public static EventList<Type> onResourceFirstUnlocked => firstUnlocked.Value;

        /// <summary>The current value of one unit.</summary>
        public float value
        {
            get
            {
                var worth = MathF.Floor(upgrade.GetAffect() * boost * prestigeBoost * skinIncomeModifier);
                // A prestige must increase even the cheapest resource's value.
                return type == Type.WOOD && worth == 1 && PrestigeManager.prestigeAmount > 0 ? 2 : worth;
            }
        }

        /// <summary>The value that one more upgrade level adds to a unit.</summary>
        public float valuePerUpgrade => MathF.Floor(upgrade.affectMultiplier * boost * prestigeBoost);

        public float boost => TimedUpgradeManager.Get("income") is { isActive: true } ? IncomeBoost : 1;

        public float prestigeBoost => PrestigeManager.prestigeResourceValueModifier;

        public float tierDt => tier / 24;

        /// <summary>The player's harvest speed multiplier, which grows with the upgrade level up to a cap.</summary>
        public float harvestSpeed
        {
            get
            {
                upgrade.levelBoost = Math.Min(0, FastestHarvestLevel - upgrade.level);
                var percent = upgrade.GetAffect2();
                upgrade.levelBoost = 0;
                return percent / 100;
            }
        }

        /// <summary>Whether an owned tile has a producer of this resource.</summary>
        public bool resourceUnlocked =>
            ProductionBuilding.objects.Exists(producer => producer.resourceType == type && producer.segment is { isOwned: true });

        /// <summary>The mesh that is drawn for every carried unit.</summary>
        internal MeshData? CarriedMesh { get; private set; }

        internal Material[] CarriedMaterials { get; private set; } = [];

        private string UnlockKey => $"{type}.isUnlocked";

        /// <summary>Creates and loads the sale price upgrade, which also speeds up harvesting.</summary>
        public void Init()
        {
            upgrade = new Upgrade
            {
                id = $"resource-{type}",
                icon = icon,
                displayName = name + " Sale Price",
                baseCost = baseValue * 15 * tier,
                linearIncrease = baseValue * 15 * tier,
                baseExpo = 1.1f,
                baseAffect = baseValue,
                affectMultiplier = baseValue,
                affectSuffix = "",
                baseAffect2 = 100,
                affect2Multiplier = 22,
                affect2Suffix = "% Harvest Speed",
                rvMinLevel = type == Type.WOOD ? 2 : 1,
            };
            upgrade.Load();
        }

        /// <summary>Raises <see cref="onResourceFirstUnlocked"/> the first time a producer of this resource is owned.</summary>
        public void CheckForUnlock()
        {
            EngineLog.Info("checking for resource unlocked");
            if (Preferences.GetInt(UnlockKey) == 1 || !resourceUnlocked)
                return;
            EngineLog.Info("resource unlocked 2");
            Preferences.SetInt(UnlockKey, 1);
            onResourceFirstUnlocked.Invoke(type);
        }

        public void ResetResourceProgress() => upgrade.ResetUpgrade();

        internal void MakeCarriedModel(Transform parent)
        {
            var model = backpackModel?.Build(parent, static built => built.SetActive(false));
            if (model?.GetInChildren<MeshRenderer>(includeInactive: true) is { } renderer)
            {
                CarriedMesh = renderer.Mesh;
                CarriedMaterials = renderer.Materials;
            }
        }

        private static void RecordUnlock(Type type)
        {
            ResourceManager.resourceUnlocked = type.ToString();
            GameProgress.Report();
            EngineLog.Info("Resource unlocked");
        }
    }

    /// <summary>The resource types. Their names are used in storage keys, so don't rename them.</summary>
    public enum Type
    {
        WOOD = 0,
        FISH = 1,
        WATERMELON = 2,
        PLASTIC = 3,
        CARROT = 4,
        CRAB = 5,
        EGGPLANT = 6,
        TIN = 7,
        OCTOPUS = 8,
        EGG = 9,
        BIGFISH = 10,
        PINEAPPLE = 11,
        COCONUT = 12,
        SEAGULLEGG = 13,
        LOBSTER = 14,
        STRAWBERRY = 15,
        STARFISH = 16,
        BANANA = 17,
        SILVER = 18,
        MANGO = 19,
        GOLD = 20,
        EAGLEEGG = 21,
        GRAPE = 22,
        PEARL = 23,

        /// <summary>Money, for code that expects a resource type.</summary>
        COIN = 24,
    }
}
