namespace Driftrow.Content.Kits.Merge;

/// <summary>A spawner that never runs out: mostly kind "1", sometimes kind "2".</summary>
internal sealed class MergeChest : BaseSpawnerItem
{
    private const float ChanceOfSecondKind = 0.3f;

    public override int ItemCount() => int.MaxValue;

    public override BaseItem? SpawnItem()
    {
        SoundManager.PlayClip("catch-1");
        return ItemDatabase.SpawnItem(Chance.Value < ChanceOfSecondKind ? "2" : "1");
    }
}
