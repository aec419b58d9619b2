/// <summary>Shows a rail wherever a wall keeps the player on the tile.</summary>
public sealed class TileRails : Component
{
    public BaseWorldSegment.TileSides rails = new();

    /// <summary>The corner pieces between rails, clockwise from the far right; empty for a raft.</summary>
    public List<SceneObject> corners = [];

    private BaseWorldSegment segment = null!;

    protected override void OnCreated()
    {
        segment = GetInParents<BaseWorldSegment>()!;
        // The tile subscribed first, so its walls are up to date when this handler runs.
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
        if (corners.Count == 0)
            return;
        corners[0].SetActive(rails.top.ActiveSelf && rails.right.ActiveSelf);
        corners[1].SetActive(rails.right.ActiveSelf && rails.bottom.ActiveSelf);
        corners[2].SetActive(rails.bottom.ActiveSelf && rails.left.ActiveSelf);
        corners[3].SetActive(rails.left.ActiveSelf && rails.top.ActiveSelf);
    }
}
