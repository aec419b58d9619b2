namespace Driftrow.Content.Tables;

/// <summary>A row of prices.csv: the base price of the tile at one position in the unlock order.</summary>
public sealed class PriceRow : TableRow
{
    public int Tile { get; set; }

    public float Price { get; set; }

    internal override object Key => Tile;
}
