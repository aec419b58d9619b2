/// <summary>Holds the data of all resources that can be harvested, carried, crafted and sold.</summary>
public sealed partial class ResourceManager : Component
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
}
