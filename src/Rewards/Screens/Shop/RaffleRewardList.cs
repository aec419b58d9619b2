namespace KyrraSDK.UI;

/// <summary>Fetches the raffles whenever it is shown, and hands them to the shop list.</summary>
public sealed class RaffleRewardList : ServerDataListener<RewardDataList>
{
    public override void OnRefresh(RewardDataList data) => KyrraUIShopList.instance?.RefreshRafflePrizes(data);

    protected override void OnEnabled() => RefreshData(true);
}
