namespace KyrraSDK.UI;

/// <summary>Fetches the shop's products whenever it is enabled, and passes them to <see cref="KyrraUIShopList"/>.</summary>
public sealed class InstantPrizeList : ServerDataListener<ShopDataList>
{
    public override void OnRefresh(ShopDataList data) => KyrraUIShopList.instance?.RefreshInstantPrizes(data);

    protected override void OnEnabled() => RefreshData(true);
}
