namespace KyrraSDK;

/// <summary>The products of the shop.</summary>
public class ShopDataList : ServerGet
{
    public List<ShopProductData> products = [];

    public override string GetRequestURL() => "shop";

    public override int GetRateLimit() => 2;
}
