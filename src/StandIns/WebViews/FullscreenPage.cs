using Driftrow.StandIns.Ads;

namespace Driftrow.StandIns.WebViews;

/// <summary>The view model of a full-screen ad page.</summary>
/// <param name="body">The page's element tree.</param>
/// <param name="countdown">The countdown until the ad counts as watched; null for More Games.</param>
public sealed class FullscreenPage(PageElement body, FullscreenAd? countdown)
{
    public event Action<PageLink>? Clicked;

    /// <summary>Raised once, when the page closes.</summary>
    public event Action? Closed;

    public PageElement Body { get; } = body;

    public FullscreenAd? Countdown { get; } = countdown;

    public bool IsClosed { get; private set; }

    public void Click(PageLink link)
    {
        if (!IsClosed)
            Clicked?.Invoke(link);
    }

    public void Close()
    {
        if (IsClosed)
            return;
        IsClosed = true;
        Countdown?.Close();
        Closed?.Invoke();
    }
}
