namespace Driftrow.Content.Tables;

/// <summary>A market or a warehouse.</summary>
public sealed class HutRow : TableRow
{
    public enum HutKind
    {
        Market,
        Warehouse,
    }

    public string Hut { get; set; } = "";

    public HutKind Kind { get; set; }

    public SaleBuilding.ShopColors Color { get; set; }

    /// <summary>What is sold there, or whose helpers live there.</summary>
    public ResourceManager.Type[] Goods { get; set; } = [];

    internal override object Key => Hut;
}
