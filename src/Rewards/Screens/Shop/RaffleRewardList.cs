namespace KyrraSDK.UI;

/// <summary>Fetches the raffles whenever it is enabled, and passes them to <see cref="KyrraUIShopList"/>.</summary>
public sealed class RaffleRewardList : ServerDataListener<RewardDataList>
{
    public override void OnRefresh(RewardDataList data) => KyrraUIShopList.instance?.RefreshRafflePrizes(data);

    protected override void OnEnabled() => RefreshData(true);
}
