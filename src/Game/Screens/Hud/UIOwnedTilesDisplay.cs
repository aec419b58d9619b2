/// <summary>Shows how many tiles the player owns.</summary>
public sealed class UIOwnedTilesDisplay : Component
{
    public Label ownedTiles = null!;

    protected override void OnStarted()
    {
        // The event is static and can outlive this component, so OnDestroyed has to remove the
        // handler.
        BaseWorldSegment.onWorldChanged.Add(Refresh);
        // Shows the count before any change happens.
        Refresh();
    }

    protected override void OnDestroyed() => BaseWorldSegment.onWorldChanged.Remove(Refresh);

    private void Refresh() => ownedTiles.Text = $"{BaseWorldSegment.numOwnedTiles}";
}
