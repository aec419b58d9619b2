namespace KyrraSDK.UI;

/// <summary>The card of one prize or raffle. It redraws when the player's balance changes.</summary>
public sealed class KyrraUIShopItem : ServerDataListener<User>
{
    private const int PurchaseRateLimit = 20;
    private const string BoughtEvent = "User_Bought_Voucher";

    public RawImage icon = null!;
    public Label productName = null!;
    public Label productNameRaffle = null!;
    public List<Label> price = [];
    public ProgressBar depositedSlider = null!;
    public Button buyButton = null!;

    /// <summary>The deposit button. It is shown and hidden through its parent object.</summary>
    public Button depositButton = null!;

    public Button buyRaffleButton = null!;
    public Label depositedText = null!;
    public SceneObject unaffordableRaffle = null!;
    public SceneObject buttonLayout = null!;
    public SceneObject raffleLayout = null!;
    public SceneObject raffleLabel = null!;
    public SceneObject outOfStockOverlay = null!;
    public SceneObject effects = null!;
    public SceneObject starburst = null!;
    public ShopProductData? currentData;
    public RewardData? currentRaffleData;

    public override void OnRefresh(User data)
    {
        if (currentData != null)
            Refresh(currentData);
        if (currentRaffleData != null)
            Refresh(currentRaffleData);
    }

    public void Refresh(ShopProductData? data)
    {
        currentData = data;
        if (data == null || Data == null || !this.IsAlive())
            return;
        _ = ImageDownloader.DownloadIconImage(data.secondaryImageUrl, image => icon.OrNull()?.Texture = image.texture);
        Setup(data.name, MathF.Floor((float)data.newPrice), data.vouchers.Count == 0, (float)data.discount / 100, isRaffle: false);
        buyButton.SetListener(buyButton.Object.ActiveSelf ? OnClickBuy : null);
        depositButton.SetListener(OnClickDeposit);
        // The balance is displayed rounded down, so there is nothing to deposit below one. A guest may press, to be asked to sign in.
        depositButton.Interactable = Data.balance >= 1 || !PlayerAPI.hasKyrraID;
    }

    public void Refresh(RewardData? data)
    {
        currentRaffleData = data;
        if (data == null || Data == null || !this.IsAlive())
            return;
        data.Assign_SecondaryImage(icon);
        Setup(data.Get_ProductName(), data.price, isUnavailable: false, deposited: 0, isRaffle: true);
        depositButton.SetListener(null);
        buyRaffleButton.SetListener(buyRaffleButton.Object.ActiveSelf ? OnClickBuy : null);
        buyRaffleButton.Interactable = !data.MaxEntriesReached;
    }

    /// <param name="deposited">The fraction of the price that is already paid, from 0 to 1.</param>
    public void Setup(string name, double cost, bool isUnavailable, float deposited, bool isRaffle)
    {
        var isAffordable = Data?.balance >= cost;
        productName.SetPlainText(isRaffle ? "" : name);
        productNameRaffle.SetPlainText(isRaffle ? name : "");
        price.ForEach(label => label.Text = $"{cost}");
        depositButton.Transform.Parent!.Object.SetActive(!isRaffle && !isAffordable);
        buyButton.Object.SetActive(!isRaffle && isAffordable);
        unaffordableRaffle.SetActive(isRaffle && !isAffordable);
        buyRaffleButton.Object.SetActive(isRaffle && isAffordable);
        depositedSlider.Object.SetActive(!isRaffle);
        depositedSlider.Value = deposited;
        // Rounded first, since 0.53f times 100 falls just short of 53.
        depositedText.Text = $"{Math.Floor(Math.Round(deposited * 100.0, 4))}% Deposited";
        buttonLayout.SetActive(!isUnavailable);
        effects.SetActive(!isUnavailable);
        starburst.SetActive(!isUnavailable);
        raffleLayout.SetActive(isRaffle && !isUnavailable);
        raffleLabel.SetActive(isRaffle);
        outOfStockOverlay.SetActive(isUnavailable);
    }

    public void OnClickBuy()
    {
        if (!KyrraUIMessage.RequireAccount())
            return;
        // Lambdas, because a refresh may destroy the card while its message is open, and a button skips methods of destroyed components.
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
