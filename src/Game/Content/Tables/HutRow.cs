namespace Driftrow.Content.Tables;

/// <summary>A row of huts.csv: a market or a warehouse.</summary>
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

    /// <summary>The resources that the market buys or the warehouse stores.</summary>
    public ResourceManager.Type[] Goods { get; set; } = [];

    /// <summary>A market's sign has room for three icons, and a warehouse for four baskets.</summary>
    internal int MaxGoods => Kind == HutKind.Market ? 3 : 4;

    internal override object Key => Hut;
}
