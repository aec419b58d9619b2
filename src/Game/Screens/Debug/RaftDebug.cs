/// <summary>Debug helper for a raft: counts its child tiles, finds duplicate ids, and unregisters the tiles when disabled.</summary>
public sealed class RaftDebug : Component
{
    public int tileCount;

    public void getTileCount() => tileCount = Transform.ChildCount;

    /// <summary>Logs the tiles that share an id; each pair is logged twice.</summary>
    public void GetDuplicates()
    {
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            for (var j = 0; j < Transform.ChildCount; j++)
            {
                var one = Transform.GetChild(i).Object;
                var other = Transform.GetChild(j).Object;
                if (i == j || one.Get<BaseWorldSegment>() is not { } tile || tile.id != other.Get<BaseWorldSegment>()?.id)
                    continue;
                EngineLog.Info($"{one.Name} Child: {i} has same ID as {other.Name} Child: {j}");
            }
        }
    }

    protected override void OnDisabled()
    {
        foreach (var child in Transform.Children)
        {
            if (child.Object.Get<BaseWorldSegment>() is { } tile)
                BaseWorldSegment.objects.Remove(tile);
        }
    }
}
