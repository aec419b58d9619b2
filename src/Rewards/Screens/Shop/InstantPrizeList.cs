namespace KyrraSDK.UI;

/// <summary>Fetches the shop's products whenever it is shown, and hands them to the shop list.</summary>
public sealed class InstantPrizeList : ServerDataListener<ShopDataList>
{
    public override void OnRefresh(ShopDataList data) => KyrraUIShopList.instance?.RefreshInstantPrizes(data);

    protected override void OnEnabled() => RefreshData(true);
}
