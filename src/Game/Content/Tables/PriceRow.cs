namespace Driftrow.Content.Tables;

/// <summary>The price of the ground of a tile, by its place in the order of unlocking.</summary>
public sealed class PriceRow : TableRow
{
    public int Tile { get; set; }

    public double Price { get; set; }

    internal override object Key => Tile;
}
