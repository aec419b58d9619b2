namespace Driftrow.StandIns.Ads;

/// <summary>The view model of a banner of 320 by 50 points at the bottom of the screen.</summary>
public sealed class BannerAd
{
    private bool isImpressionCounted;

    /// <summary>Raised when the banner is shown, hidden or destroyed, or gets a new ad.</summary>
    public event Action? Changed;

    public event Action? Clicked;

    public bool IsShown { get; private set; }

    /// <summary>Whether the banner has been destroyed.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>The sequence number of the current ad, starting at 1.</summary>
    public int AdNumber { get; private set; } = 1;

    /// <summary>The placement of the latest show. Refreshed ads report the same placement.</summary>
    internal string? Placement { get; set; }

    public void Click() => Clicked?.Invoke();

    internal void SetShown(bool isShown)
    {
        if (IsShown == isShown)
            return;
        IsShown = isShown;
        Changed?.Invoke();
    }

    internal void NextAd()
    {
        isImpressionCounted = false;
        AdNumber = AdNumber + 1;
        Changed?.Invoke();
    }

    internal void Destroy()
    {
        IsShown = false;
        IsDestroyed = true;
        Changed?.Invoke();
    }

    /// <summary>Returns true once per ad, on the first call while the banner is visible.</summary>
    internal bool TryCountImpression()
    {
        if (isImpressionCounted || !IsShown)
            return false;
        return isImpressionCounted = true;
    }
}
