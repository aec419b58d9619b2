namespace KyrraSDK;

/// <summary>Spawns chests that fall and tumble.</summary>
public sealed class TreasureSpawnerPhysics : BaseTreasureSpawner;
