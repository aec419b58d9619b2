namespace KyrraSDK.UI;

/// <summary>Confirms the purchase of a prize.</summary>
public sealed class InstantPrizeString(ShopProductData shopData) : MessageString
{
    protected override string Description => Purchase(shopData.id);
}
