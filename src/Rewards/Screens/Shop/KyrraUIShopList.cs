namespace KyrraSDK.UI;

/// <summary>Lists the shop's cards as children: open raffles first, then prizes. It is empty until both lists have arrived.</summary>
public sealed class KyrraUIShopList : Component
{
    public Template shopItemTemplate = null!;
    public readonly List<KyrraUIShopItem> items = [];
    public readonly List<KyrraUIShopItem> raffleItems = [];
    public ShopDataList? currentShopData;
    public RewardDataList? currentRewardData;

    public static KyrraUIShopList? instance => SceneSingleton<KyrraUIShopList>.Current;

    /// <summary>Stores a new list and rebuilds the cards. An empty list does not replace the previous one.</summary>
    public void RefreshInstantPrizes(ShopDataList? data)
    {
        if (data?.products.Count > 0 || currentShopData == null)
            currentShopData = data;
        RebuildList();
    }

    /// <inheritdoc cref="RefreshInstantPrizes"/>
    public void RefreshRafflePrizes(RewardDataList? data)
    {
        if (data?.list.Count > 0 || currentRewardData == null)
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

    protected override void OnCreated() => SceneSingleton<KyrraUIShopList>.Current = this;
}
