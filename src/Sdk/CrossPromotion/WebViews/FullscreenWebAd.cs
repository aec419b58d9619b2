/*
 * Holds the behaviour that fullscreen ads have in common: showing the page, counting clicks and
 * impressions, and reacting to the web view's reports. Show fills in the page's replacements and
 * starts the native view; FullscreenWebAdController then receives the events and calls Click,
 * Impress, OnAdExecuted or OnViewHidden on the ad with the matching id. Subclasses supply the
 * event dispatcher, the handling of a closed view and the logging of failed clicks. Pages with
 * several games use the overloads that take an app id and URLs.
 */
using System.Collections;
using System.Threading.Tasks;
using Driftrow.Engine.Web;
using Norvella.Serialization.Json;

namespace Norvella.CrossPromo;

/// <summary>Base class of <see cref="Interstitial"/> and <see cref="Rewarded"/>. Each instance is shown once.</summary>
public abstract class FullscreenWebAd : IAd, ISplitAd
{
    private readonly AdUnit unit;
    private readonly string identifier;
    private readonly string? localHostAssetUrl;
    private readonly string? localContentAssetUrl;
    private DisplayedAdInfo currentlyDisplayedAdInfo;
    private bool isDestroyed;
    private bool impressionTracked;

    /// <summary>
    /// The two paths are copied, so a failed show deletes the files this ad was given, whatever the
    /// game's data points to by then.
    /// </summary>
    private protected FullscreenWebAd(AdUnit unit, string id, AdData game, string? placement)
    {
        this.unit = unit;
        identifier = id;
        localHostAssetUrl = game.localHostAssetUrl;
        localContentAssetUrl = game.localContentAssetUrl;
        // The namespace prefix is needed because the property DisplayedAdInfo hides the struct of
        // the same name inside this class.
        currentlyDisplayedAdInfo = CrossPromo.DisplayedAdInfo.FromAdData(game, placement);
    }

    public event Action? Shown;

    public event Action? Hidden;

    public event Action? ShowFailed;

    public event Action? Clicked;

    public IAdInfo DisplayedAdInfo => currentlyDisplayedAdInfo;

    private protected abstract AndroidAdEventReceivedDelegate Dispatcher { get; }

    private static CrossPromoService Service => CrossPromoService.Current!;

    public void Show()
    {
        if (!AdUsage.CheckNotDestroyed(isDestroyed))
            return;
        try
        {
            var contents = Json.SerializeToString(BuildReplacements());
            Log.Info(
                $"[CP] Show {unit.ToString().ToLowerInvariant()} with id {identifier}. Host asset {localHostAssetUrl}. Contents:{contents}."
            );
            if (unit == AdUnit.Interstitial && currentlyDisplayedAdInfo.isMoreGames)
            {
                Log.Info("[CP] MORE GAMES AS INTERSTITIAL DETECTED name = " + currentlyDisplayedAdInfo.promotedAppName);
            }

            // The unit's name selects both class and method: AdUnit.Interstitial gives
            // WebViewInterstitial and ShowInterstitial. Renaming the enum member would therefore
            // break the native call.
            WebViewBridge.Call($"WebView{unit}", $"Show{unit}", identifier, localHostAssetUrl, contents);
            WebViewBridge.Listen($"WebView{unit}", Dispatcher);
        }
        catch (Exception error)
        {
            // Covers failures to start the view. Content is not rejected and no file is deleted
            // here, because that happens only when the view itself reports a failed show, in
            // OnAdExecuted.
            Log.Error($"[CP] Exception during show: {error}");
            ShowFailed?.Invoke();
        }
    }

    public void Click() => _ = ClickAsync();

    public void Click(string appId, List<string> clickEndpoints) => _ = SplitClickAsync(appId, clickEndpoints);

    /// <summary>
    /// Takes the same path as the view's "hidden" event, but without a reward. No call to the
    /// native view is made here.
    /// </summary>
    void IAd.Hide() => OnViewHidden(isRewardGranted: false);

    public void Destroy() => isDestroyed = true;

    public void Impress()
    {
        // Allows one impression per instance, however often the view reports "shown", so the queue
        // advances once.
        if (impressionTracked)
            return;
        impressionTracked = true;
        Service.ExecuteImpression(unit, currentlyDisplayedAdInfo, doAdvanceQueue: true);
    }

    /// <summary>
    /// Reports one game of a page that shows several. The URLs come from the page, so their
    /// placeholders still need filling; this overload neither checks impressionTracked nor asks for
    /// the queue to advance.
    /// </summary>
    public void Impress(string appId, List<string> impressionEndpoints) =>
        Service.ExecuteImpression(currentlyDisplayedAdInfo, impressionEndpoints, processUrls: true);

    public void AddTrackingParam(string key, string value) => currentlyDisplayedAdInfo.TrackingEvents?.AddParameter(key, value);

    /// <summary>Handles the web view's report on whether it could show the ad.</summary>
    internal void OnAdExecuted(bool success)
    {
        if (success)
        {
            Impress();
            Shown?.Invoke();
        }
        else
        {
            currentlyDisplayedAdInfo.adData?.RejectCurrentContent();
            CachedAdFiles.DeleteDamaged(localHostAssetUrl, localContentAssetUrl);
            ShowFailed?.Invoke();
        }
    }

    internal abstract void OnViewHidden(bool isRewardGranted);

    private protected static void RunNextFrame(Action action)
    {
        // Yielding null postpones the action by one frame. Without a frame host service the action
        // does not run at all.
        Core.GetService<IFrameHostService>()?.StartRoutine(Run());

        IEnumerator Run()
        {
            yield return null;
            action();
        }
    }

    /// <summary>
    /// C# lets only the declaring class raise an event, so subclasses go through this method.
    /// </summary>
    private protected void RaiseHidden() => Hidden?.Invoke();

    private protected abstract void LogClickFailure(Exception error, bool isSplitClick);

    /// <summary>Returns the texts to replace in the ad's page.</summary>
    private Dictionary<string, string> BuildReplacements()
    {
        var replacements = new Dictionary<string, string>();
        // The creative can be missing, since the controller does not require one by default; the
        // page then keeps its asset placeholder.
        if (!string.IsNullOrEmpty(localContentAssetUrl))
        {
            replacements[WebViewBridge.AssetPathKey] = WebCall.FileAddress(localContentAssetUrl);
        }

        // The video plays once the page has lost the statement that pauses it.
        replacements[CrossPromoConfigNode.VideoPauseJsCallString] = "\n";
        replacements["$platform_name$"] = "googlePlay";
        return replacements;
    }

    private async Task ClickAsync()
    {
        try
        {
            // The service is given a copy of the struct, so the outcome has to be written back. An
            // exception leaves the flag unchanged and suppresses Clicked.
            currentlyDisplayedAdInfo.AlreadyClicked = await Service.ExecuteClickAsync(unit, currentlyDisplayedAdInfo);
            Clicked?.Invoke();
        }
        catch (Exception error)
        {
            LogClickFailure(error, isSplitClick: false);
        }
    }

    private async Task SplitClickAsync(string appId, List<string> clickEndpoints)
    {
        try
        {
            currentlyDisplayedAdInfo.AlreadyClicked = await Service.ExecuteClickAsync(
                unit,
                currentlyDisplayedAdInfo,
                appId,
                clickEndpoints
            );
            // Added only after the service has finished, so during a game's first click the set
            // does not yet contain it, and a click that throws leaves it unmarked. Copies made
            // earlier see the addition too, because they share the set.
            currentlyDisplayedAdInfo.AlreadyClickedSplit?.Add(appId);
            Clicked?.Invoke();
        }
        catch (Exception error)
        {
            LogClickFailure(error, isSplitClick: true);
        }
    }
}
