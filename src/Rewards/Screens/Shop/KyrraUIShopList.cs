namespace KyrraSDK.UI;

/// <summary>The shop's cards below its own object: open raffles first, then prizes. It is empty until both lists have come.</summary>
public sealed class KyrraUIShopList : Component
{
    public Template shopItemTemplate = null!;
    public readonly List<KyrraUIShopItem> items = [];
    public readonly List<KyrraUIShopItem> raffleItems = [];
    public ShopDataList? currentShopData;
    public RewardDataList? currentRewardData;

    public static KyrraUIShopList? instance => SceneSingle<KyrraUIShopList>.Current;

    /// <summary>An empty record leaves the earlier one in place.</summary>
    public void RefreshInstantPrizes(ShopDataList? data)
    {
        if (data?.products.Count > 0)
            currentShopData = data;
        RebuildList();
    }

    /// <inheritdoc cref="RefreshInstantPrizes"/>
    public void RefreshRafflePrizes(RewardDataList? data)
    {
        if (data?.list.Count > 0)
            currentRewardData = data;
        RebuildList();
    }

    public void RebuildList()
    {
        items.DestroyAll();
        if (currentShopData == null || currentRewardData == null)
            return;
        raffleItems.DestroyAll();
        raffleItems.AddCards(shopItemTemplate, Transform, currentRewardData.ActiveRewards, static (card, raffle) => card.Refresh(raffle));
        items.AddCards(shopItemTemplate, Transform, currentShopData.products, static (card, product) => card.Refresh(product));
    }

    protected override void OnCreated() => SceneSingle<KyrraUIShopList>.Current = this;
}
