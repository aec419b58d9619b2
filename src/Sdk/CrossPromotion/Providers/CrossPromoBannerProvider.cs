using Norvella.CrossPromo;

namespace Norvella.Advertisements.CrossPromoProvider;

public sealed class CrossPromoBannerProvider : CrossPromoProviderBase<IBannerAdResult>, IHideableAdProvider, IDestroyableAdProvider
{
    private bool hideRequested;

    public override AdUnit AdUnit => AdUnit.Banner;

    /// <summary>Reports the banner as shown before it has appeared, because the controller reads the result immediately.</summary>
    public override void Show(string? placement)
    {
        hideRequested = false;
        base.Show(placement);
        if (State == AdState.ShowFailed)
            return;
        CurrentResult.WasSuccess = true;
        SetState(AdState.Showing);
    }

    public void Hide()
    {
        Log.Info($"[{Name}] Hiding banner (current ad exists? {currentAd != null})");
        currentAd?.Hide();
        hideRequested = true;
    }

    public void Destroy()
    {
        Log.Info($"[{Name}] Destroying banner (current ad exists? {currentAd != null})");
        currentAd?.Destroy();
        // The controller ignores a show while a provider reports that it is showing.
        SetState(AdState.Hidden);
    }

    protected override IBannerAdResult CreateResult(string? placement) => new BannerAdResult(placement);

    protected override void OnAdShownHandler()
    {
        base.OnAdShownHandler();
        if (hideRequested)
            Hide();
    }
}
