using System.Collections;
using Code.ZPSDKControllers;

/// <summary>Offers to sell what the warehouses hold, for twice its value, when the player comes back.</summary>
public sealed class UIOfflineEarnings : UIOfferScreen
{
    private const string Placement = "RV_Offline";
    private const float CalculationDelay = 1.5f;

    /// <summary>The time between another screen and a late offer.</summary>
    private const float QuietSeconds = 1;

    public SceneObject loadingSpinner = null!;
    public SceneObject moneyObject = null!;
    public Label moneyLabel = null!;
    public Button sellButton = null!;

    /// <summary>The icon that indicates a rewarded video.</summary>
    public SceneObject rvIcon = null!;

    public float minimumOfflineHours = 1;

    /// <summary>The value of all warehouse stock, before doubling.</summary>
    public float totalEarnings;

    private SimpleOfflineEarnings offlineEarnings = null!;
    private bool isTotalReady;

    public static UIOfflineEarnings? instance => SceneSingleton<UIOfflineEarnings>.Current;

    protected override Button AcceptButton => sellButton;

    // The offer can't be accepted until the total has been computed.
    protected override bool CanAccept => isTotalReady && (SDKManager.Ads.adsBlocked || SDKManager.Ads.IsRewardedVideoAvailable(Placement));

    public override void Show()
    {
        base.Show();
        GameClock.Stop(this);
        isTotalReady = false;
        totalEarnings = 0;
        moneyObject.SetActive(false);
        loadingSpinner.SetActive(true);
        rvIcon.SetActive(!SDKManager.Ads.adsBlocked);
        BeginOffer();
        this.After(CalculationDelay, CalculateTotal);
    }

    public void OnClickSell()
    {
        if (!TryAnswer())
            return;
        if (SDKManager.Ads.adsBlocked)
            FinishSale(watched: true);
        else
            SDKManager.Ads.ShowRewardedVideo(Placement, FinishSale);
    }

    protected override void OnClosing()
    {
        GameClock.Resume(this);
        base.OnClosing();
    }

    /// <summary>Adds what the warehouses produced while the app was in the background with the offer open.</summary>
    protected override void OnAppPause(bool paused)
    {
        if (!paused && isTotalReady && isVisible)
            this.After(0, CalculateTotal);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneSingleton<UIOfflineEarnings>.Current = this;
    }

    /// <summary>Checks the time away, which is measured from the previous launch rather than from the last exit.</summary>
    protected override void OnStarted()
    {
        offlineEarnings = new SimpleOfflineEarnings("all_offline_huts") { onOfflineEarnings = Offer };
        offlineEarnings.CheckOfflineTime();
    }

    private static IEnumerable<Inventory> WarehouseInventories() =>
        WarehouseBuilding.objects.Select(static hut => hut.inventory).OfType<Inventory>();

    private void Offer(double hours)
    {
        if (hours > minimumOfflineHours)
            StartRoutine(OfferSale());
    }

    private IEnumerator OfferSale()
    {
        // Wait a tick for the warehouses to add their offline production.
        yield return null;
        if (!SDKManager.RemoteConfig.isReady)
        {
            // The game started without the remote values. When they arrive, the player is already busy.
            yield return Wait.Until(static () => SDKManager.RemoteConfig.isReady);
            yield return OfferTiming.WaitForQuiet(QuietSeconds);
        }

        if (!RemoteParameters.allowMassSaleOfflineEarnings || !WarehouseInventories().Any(static stock => stock.totalItems > 0))
            yield break;
        // Show only one dialog at a time; the rating prompt will appear again later.
        if (UIRatingScreen.instance is { isVisible: true } rating)
            rating.HideInstant();
        Show();
    }

    private void CalculateTotal()
    {
        totalEarnings = 0;
        foreach (var item in WarehouseInventories().SelectMany(static stock => stock.contents))
        {
            if (ResourceManager.GetData(item.resource) is not { } resource)
                continue;
            EngineLog.Info($"Warehouse Contents: {resource.name} {item.amount}");
            totalEarnings += resource.value * item.amount;
        }

        isTotalReady = true;
        moneyLabel.Text = Currency.Format(totalEarnings * 2);
        moneyObject.SetActive(true);
        loadingSpinner.SetActive(false);
    }

    private void FinishSale(bool watched)
    {
        if (watched)
        {
            // The warehouses may have received goods during the video.
            CalculateTotal();
            foreach (var stock in WarehouseInventories().ToList())
                stock.Clear();
            Currencies.money.Add(totalEarnings * 2);
        }

        Hide();
    }
}
