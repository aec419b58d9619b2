/// <summary>Shows a rail wherever a wall keeps the player on the tile.</summary>
public sealed class TileRails : Component
{
    public BaseWorldSegment.TileSides rails = new();

    private BaseWorldSegment segment = null!;

    protected override void OnCreated()
    {
        segment = GetInParents<BaseWorldSegment>()!;
        // Called after the tile itself, which was there first and has moved its walls by then.
        BaseWorldSegment.onWorldChanged.Add(Refresh);
        Refresh();
    }

    protected override void OnDestroyed() => BaseWorldSegment.onWorldChanged.Remove(Refresh);

    private void Refresh()
    {
        var walls = segment.colliders;
        rails.left.SetActive(walls.left.ActiveSelf);
        rails.right.SetActive(walls.right.ActiveSelf);
        rails.top.SetActive(walls.top.ActiveSelf);
        rails.bottom.SetActive(walls.bottom.ActiveSelf);
    }
}
