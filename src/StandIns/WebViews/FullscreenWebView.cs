/*
 * Runs the life of a full-screen ad page, from loading to closing, and reports it through
 * WebViewEvents. A subclass calls Show from its own entry method and supplies the countdown and
 * the JSON shapes. ShowAsync loads the page, hands it to the host's view, publishes it as the open
 * page and then connects its clicks and closing to events.
 */
using System.Text.Json;
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Native;
using Driftrow.StandIns.Ads;

namespace Driftrow.StandIns.WebViews;

/// <summary>
/// Base class of the full-screen web views. Each show sends either "shown" with false, or "shown" with true and later "hidden".
/// </summary>
internal abstract class FullscreenWebView(WebViewHost host)
{
    private readonly WebViewEvents events = new();

    public void SetAdEventListener(NativeListener listener) => events.SetListener(listener);

    protected void Show(string adId, string? pagePath, string? replacements) => _ = ShowAsync(adId, pagePath, replacements);

    protected abstract FullscreenAd? StartCountdown();

    protected virtual object DescribeClick(PageLink link) => new { links = link.ClickAddresses, platformId = link.GameId };

    protected virtual object DescribeImpressions(List<PageLink> games) =>
        new { data = games.Select(static game => new { links = game.ImpressionAddresses, platformId = game.GameId }) };

    /// <summary>
    /// Ends the countdown after the ad's full duration, even if the page has been closed in the
    /// meantime.
    /// </summary>
    private static async Task EndWhenWatched(FullscreenAd countdown)
    {
        await Clock.Delay(TimeSpan.FromSeconds(FullscreenAd.DurationSeconds));
        countdown.EndCountdown();
    }

    private async Task ShowAsync(string adId, string? pagePath, string? replacements)
    {
        var body = await PageLoader.LoadAsync(pagePath, replacements, isCreativeEscaped: true);
        var page = body == null ? null : new FullscreenPage(body, StartCountdown());
        // A page that failed to load and a view that failed to take it are reported alike, and the
        // host's open page stays as it was.
        if (page == null || !Guard.Run(() => host.FullscreenView(page), "The view of an ad page"))
        {
            events.Send(adId, "shown", false);
            return;
        }

        host.Fullscreen = page;
        events.Send(adId, "shown", true);
        if (page.Body.Games.ToList() is { Count: > 0 } games)
            events.Send(adId, "impression", JsonSerializer.Serialize(DescribeImpressions(games)));
        // Comes after "shown" is queued, so that "hidden" follows it even when the view has
        // already closed the page.
        ForwardPageEvents(adId, page);
    }

    private void ForwardPageEvents(string adId, FullscreenPage page)
    {
        page.Clicked += link => events.Send(adId, "click", link.GameId == null ? "click" : JsonSerializer.Serialize(DescribeClick(link)));
        page.Closed += SendHidden;
        // A view may close its page at once.
        if (page.IsClosed)
            SendHidden();
        else if (page.Countdown != null)
            _ = EndWhenWatched(page.Countdown);

        // Only a rewarded ad that was watched sends true; a page without a countdown sends false.
        void SendHidden() => events.Send(adId, "hidden", page.Countdown is { IsRewarded: true, IsWatched: true });
    }
}
