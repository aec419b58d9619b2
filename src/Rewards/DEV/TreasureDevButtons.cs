namespace KyrraSDK.DEV;

/// <summary>Lets developers and testers get a chest without waiting.</summary>
public class TreasureDevButtons
{
    public static void TestTreasureGet() => TreasureSettings.instance?.CheckCanGetTreasure();

    public static void TestTreasureSpawn() => TreasureSettings.instance?.TestTreasureSpawn();
}
