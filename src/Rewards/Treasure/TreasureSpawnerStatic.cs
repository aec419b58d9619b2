namespace KyrraSDK;

/// <summary>Spawns chests that stay where they appear.</summary>
public sealed class TreasureSpawnerStatic : BaseTreasureSpawner
{
    public override void OnSpawn(Template? template, BaseTreasureCollect collector)
    {
        base.OnSpawn(template, collector);
        if (lastSpawnedbody != null)
            lastSpawnedbody.IsKinematic = true;
    }
}
