namespace Driftrow.StandIns.Ads;

/// <summary>A strip of 320 by 50 points at the lower edge of the screen, as a view shows it.</summary>
public sealed class BannerAd
{
    private bool isPaid;

    /// <summary>Raised when it appears, disappears, or has a new ad.</summary>
    public event Action? Changed;

    public event Action? Clicked;

    public bool IsShown { get; private set; }

    /// <summary>Whether it is gone for good.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Counts the ads it has had, from 1.</summary>
    public int Number { get; private set; } = 1;

    /// <summary>The placement of its last show, which the ads that refresh it report too.</summary>
    internal string? Placement { get; set; }

    public void Click() => Clicked?.Invoke();

    internal void Set(bool isShown)
    {
        if (IsShown == isShown)
            return;
        IsShown = isShown;
        Changed?.Invoke();
    }

    internal void Renew()
    {
        isPaid = false;
        Number = Number + 1;
        Changed?.Invoke();
    }

    internal void End()
    {
        IsShown = false;
        IsOver = true;
        Changed?.Invoke();
    }

    /// <summary>Each ad is paid for once, when it is first seen.</summary>
    internal bool TakeRevenue()
    {
        if (isPaid || !IsShown)
            return false;
        return isPaid = true;
    }
}
