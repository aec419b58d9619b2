namespace KyrraSDK.UI;

/// <summary>The card of one prize or raffle. It redraws when the player's balance changes.</summary>
public sealed partial class KyrraUIShopItem : ServerDataListener<User>
{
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
}
