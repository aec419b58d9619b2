namespace KyrraSDK;

/// <summary>The settings of the treasure chests.</summary>
public sealed class TreasureSettings
{
    private static readonly PerHost<float> pendingTime = new(static () => 900);
    private static readonly PerHost<float> rollTime = new(static () => 300);

    /// <summary>Seconds for which a chest stays.</summary>
    public static float treasurePendingTime { get => pendingTime.Value; set => pendingTime.Value = value; }

    /// <summary>Seconds between two checks for a chest.</summary>
    public static float treasreRollTime { get => rollTime.Value; set => rollTime.Value = value; }
}
