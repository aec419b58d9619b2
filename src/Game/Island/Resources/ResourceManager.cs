/// <summary>What can be harvested, carried, crafted and sold, and what it is worth.</summary>
public sealed partial class ResourceManager : Component
{
    private static readonly PerHost<float> skinIncome = new(static () => 1);

    /// <summary>One record for each type.</summary>
    public List<Data> data = [];

    public static ResourceManager? instance => SceneSingle<ResourceManager>.Find();

    /// <summary>Income factor of the player's active skin.</summary>
    public static float skinIncomeModifier
    {
        get => skinIncome.Value;
        set => skinIncome.Value = value;
    }

    /// <summary>The scale of most rewards: the unlock value of the best resource with an owned producer.</summary>
    public static float highestResourceUnlockValue => 0; // TODO

    /// <summary>Name of the resource unlocked last.</summary>
    public static string resourceUnlocked
    {
        get => Preferences.GetText("lastResourceUnlocked", "NONE");
        set => Preferences.SetText("lastResourceUnlocked", value);
    }

    public static Data? GetData(Type type) => instance?.data.Find(record => record.type == type);

    protected override void OnCreated() => SceneSingle<ResourceManager>.Current = this; // TODO
}
