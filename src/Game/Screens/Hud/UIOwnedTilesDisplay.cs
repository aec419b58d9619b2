/// <summary>How many tiles the player owns.</summary>
public sealed class UIOwnedTilesDisplay : Component
{
    public Label ownedTiles = null!;

    // TODO
}
