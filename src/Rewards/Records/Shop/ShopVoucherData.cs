namespace KyrraSDK;

/// <summary>One unit of a shop product in stock.</summary>
public class ShopVoucherData
{
    public string id = "";
}
