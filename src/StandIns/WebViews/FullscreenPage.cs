using Driftrow.StandIns.Ads;

namespace Driftrow.StandIns.WebViews;

/// <summary>A page that covers the screen, as a view shows it.</summary>
/// <param name="body">What to draw.</param>
/// <param name="countdown">Counts until an ad has been watched; null for More Games.</param>
public sealed class FullscreenPage(PageElement body, FullscreenAd? countdown)
{
    public event Action<PageLink>? Clicked;

    /// <summary>Raised once, when the page is to disappear.</summary>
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
