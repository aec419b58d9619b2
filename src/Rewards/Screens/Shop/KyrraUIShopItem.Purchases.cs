namespace KyrraSDK.UI;

// The confirmation callbacks are lambdas: a refresh may destroy the card while its message is open, and a button skips listeners that are
// methods of a destroyed component.
public sealed partial class KyrraUIShopItem
{
    private const int PurchaseRateLimit = 20;
    private const string BoughtEvent = "User_Bought_Voucher";

    public void OnClickBuy()
    {
        if (!KyrraUIMessage.RequireAccount())
            return;
        if (currentData is { } product)
            KyrraUIMessage.ShowMessage(PresetMessageTypes.CONFIRM_INSTANT_PRIZE, new InstantPrizeString(product), () => OnBought(product));
        if (currentRaffleData is { } raffle)
            KyrraUIMessage.ShowMessage(PresetMessageTypes.CONFIRM_DRAW, new RaffleDrawString(raffle), () => OnEnterRaffle(raffle));
    }

    public void OnClickDeposit()
    {
        if (!KyrraUIMessage.RequireAccount() || Data?.balance < 0 || currentData is not { } product)
            return;
        KyrraUIMessage.ShowMessage(
            PresetMessageTypes.INSUFFICIENT_FUNDS_DEPOSIT,
            new InstantPrizeDeposit(product, 50),
            () => OnMadeDeposit(product)
        );
    }

    public static async void OnBought(ShopProductData product)
    {
        if (!await Send<ShopDataList>("shop/buy/" + RequestHandler.EscapeId(product.id), JsonBody.Of(("id", product.id))))
            return;
        KyrraSettings.Analytics.TrackEvent(
            BoughtEvent,
            new()
            {
                ["type"] = product.name,
                ["cost"] = $"{product.originalPrice}",
                ["deposited"] = $"{product.discount}",
            },
            false
        );
        KyrraUIMessage.ShowSuccess(new PrizeConfirmedString());
    }

    public static async void OnEnterRaffle(RewardData raffle)
    {
        if (!await Send<RewardDataList>("userRewards", JsonBody.Of(("rewardId", raffle.id), JsonBody.GameId)))
            return;
        KyrraSettings.Analytics.TrackEvent(BoughtEvent, new() { ["type"] = raffle.Get_ProductName(), ["cost"] = $"{raffle.price}" }, false);
        KyrraUIMessage.ShowSuccess(new RaffleConfirmedString());
    }

    public static async void OnMadeDeposit(ShopProductData product)
    {
        if (await Send<ShopDataList>("shop/deposit/" + RequestHandler.EscapeId(product.id), JsonBody.Of()))
            KyrraUIMessage.ShowSuccess(new DepositConfirmedString(product));
    }

    /// <summary>Sends a purchase. Unless it was rejected, the balance and the list that it changed are refreshed.</summary>
    private static async Task<bool> Send<TChanged>(string path, JsonNode body)
        where TChanged : ServerGet
    {
        KyrraUIMessage.ShowLoading();
        var result = await RequestHandler.DoPost(path, body, PurchaseRateLimit);
        if (!result.success)
            KyrraUIMessage.ShowFailure(result);
        if (result.success || result.WasUnanswered)
        {
            UserDataManager.RefreshWhenAllowed<TChanged>();
            UserDataManager.RefreshWhenAllowed<User>();
        }

        return result.success;
    }
}
