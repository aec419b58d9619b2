/*
 * Runs a series of creatives through one video player. Show stores the texture, host object and
 * hide callback, then PlayCreative starts the video on the main thread and, by default, reports
 * the impression. After a video ends or fails, or after a click, Next can take a fresh
 * EmbeddedSquare from the service, copy its asset path and ad info into this instance and play
 * again. Hide ends the instance for good: it sets isDestroyed, which the public actions check
 * first.
 */
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Video;
using Norvella.Assets;
using Norvella.Utility;

namespace Norvella.CrossPromo;

/// <summary>Plays promoted games' videos into a texture, by default one after the other.</summary>
public sealed class EmbeddedSquare : IAd
{
    /// <summary>Keeps a queue of unplayable videos from counting an impression every frame.</summary>
    private const float FailedVideoDelaySeconds = 5;

    private string assetUrl;
    private IAdInfo currentlyDisplayedAdInfo;
    private bool isDestroyed;
    private VideoPlayer? videoPlayer;
    private SceneObject? hostObject;
    private Texture? renderTexture;
    private Action<EmbeddedSquare>? hideElementDisplayingAd;

    /// <summary>The click in progress on the current creative.</summary>
    private Task<bool>? currentClickTask;

    internal EmbeddedSquare(string videoPath, IAdInfo info)
    {
        assetUrl = videoPath;
        currentlyDisplayedAdInfo = info;
    }

    public event Action? Shown;

    public event Action? Hidden;

    public event Action? ShowFailed;

    public event Action? Clicked;

    /// <summary>Whether impressions are reported automatically. If false, the owner must call <see cref="Impress"/>.</summary>
    public bool AutoExecuteImpression { get; set; } = true;

    /// <summary>Whether the next creative follows when a video ends.</summary>
    public bool AutoDisplayNextCreation { get; set; } = true;

    /// <summary>When <see cref="AutoDisplayNextCreation"/> is off: true to loop the video, false to hide the square at its end.</summary>
    public bool LoopCreationInManualMode { get; set; } = true;

    public IAdInfo DisplayedAdInfo => currentlyDisplayedAdInfo;

    private static CrossPromoService? Service => CrossPromoService.Current;

    void IAd.Show() =>
        Exceptions.Throw(new NotSupportedException("Use the overload of Show that takes a render texture and a host object."));

    /// <param name="targetTexture">Receives the video.</param>
    /// <param name="host">The object that the video player component is added to.</param>
    /// <param name="hideElementDisplayingAdHandler">Called when the element that displays the texture is to be hidden.</param>
    public void Show(Texture? targetTexture, SceneObject? host, Action<EmbeddedSquare>? hideElementDisplayingAdHandler)
    {
        if (!CheckShowable())
            return;
        // Names only the first missing argument, in the order callback, host, texture: if both
        // host and texture are null, the exception names host.
        var missing =
            hideElementDisplayingAdHandler == null ? nameof(hideElementDisplayingAdHandler)
            : host == null ? nameof(host)
            : targetTexture == null ? nameof(targetTexture)
            : null;
        if (missing != null)
        {
            Exceptions.Throw(new ArgumentNullException(missing));
            return;
        }

        renderTexture = targetTexture;
        hostObject = host;
        hideElementDisplayingAd = hideElementDisplayingAdHandler;
        // If Hide runs before this action does, hostObject is null by then and PlayCreative
        // returns without playing.
        ThreadUtility.ExecuteOnMainThread(PlayCreative);
    }

    /// <summary>Plays the next creative of the queue, or hides the square when there is none.</summary>
    public void Next()
    {
        Log.Info("[CP] Attempt to create the next ad in Embedded square.");
        if (!CheckShowable())
            return;
        // The returned square only carries data: its asset path and ad info are copied and it is
        // never shown itself. A missing service counts as a lack of ads and hides this square.
        if (Service?.GetAd(AdUnit.EmbeddedSquare, currentlyDisplayedAdInfo.PlacementIdentifier) is not EmbeddedSquare next)
        {
            HideForLackOfAds();
            return;
        }

        assetUrl = next.assetUrl;
        currentlyDisplayedAdInfo = next.currentlyDisplayedAdInfo;
        // Lets the new creative be clicked while the previous creative's click is still running.
        currentClickTask = null;
        PlayCreative();
    }

    public void DelayedNext(float delayInSeconds)
    {
        if (delayInSeconds < 0)
            EngineLog.Warning("[CP] Delay has been set to be less than 0!");
        // Zero or less moves on at once, within this call. Otherwise seconds become whole
        // milliseconds, so the default 0.5 waits 500.
        if (delayInSeconds <= 0)
            Next();
        else
            _ = NextAfter((int)(delayInSeconds * 1000));
    }

    public void Hide()
    {
        if (!AdUsage.CheckNotDestroyed(isDestroyed))
            return;
        // Set before the callbacks below, so that a handler that calls Hide or Destroy again is
        // stopped by the check above.
        isDestroyed = true;
        if (videoPlayer.IsAlive())
        {
            videoPlayer.Stop();
            Scenes.Destroy(videoPlayer);
        }

        // The owner's callback comes before Hidden. NativeAdVideoPlayer drops its reference to
        // this ad in it.
        hideElementDisplayingAd?.Invoke(this);
        videoPlayer = null;
        hostObject = null;
        renderTexture = null;
        Hidden?.Invoke();
        Hidden = null;
        hideElementDisplayingAd = null;
        Log.Info("[CP] Hiding embedded square.");
    }

    public void Destroy() => Hide();

    public void Impress()
    {
        // While AutoExecuteImpression is on, PlayCreative reports the impression and this call
        // does nothing. When it is off, each call reports again.
        if (AdUsage.CheckNotDestroyed(isDestroyed) && !AutoExecuteImpression)
            ExecuteImpression();
    }

    public void AddTrackingParam(string key, string value) => currentlyDisplayedAdInfo.TrackingEvents?.AddParameter(key, value);

    /// <summary>Opens the promoted game, then applies the configured click behaviour. Ignored while a click on it is in progress.</summary>
    public void Click()
    {
        try
        {
            if (!AdUsage.CheckNotDestroyed(isDestroyed) || currentClickTask != null)
                return;
            currentClickTask = Service?.ExecuteClickAsync(AdUnit.EmbeddedSquare, currentlyDisplayedAdInfo);
            // Not awaited, so the click behaviour below need not wait for the store to open. The
            // ad info is passed along because Next may replace the field before the click ends.
            _ = WaitForClick(currentClickTask, currentlyDisplayedAdInfo);
            Clicked?.Invoke();
            // A Clicked handler may have hidden the square; going on to Next without a delay would
            // then raise ShowFailed.
            if (!isDestroyed)
                ActOnClick(CrossPromoConfigNode.Current.embeddedSquareConfiguration);
        }
        catch (Exception error)
        {
            Log.Error($"[CP] Exception during click.\n{error}");
        }
    }

    private bool CheckShowable()
    {
        if (AdUsage.CheckNotDestroyed(isDestroyed))
            return true;
        ShowFailed?.Invoke();
        return false;
    }

    private void PlayCreative()
    {
        if (!hostObject.IsAlive())
            return;
        // The player is created for the first creative and reused for later ones, so Failed is
        // subscribed once.
        if (videoPlayer == null)
        {
            videoPlayer = hostObject.Add<VideoPlayer>();
            videoPlayer.Failed += OnVideoFailed;
        }

        videoPlayer.Target = renderTexture;
        // A creative replaced before its end, as after a click, still has this handler attached.
        // Removing it first keeps a single subscription, as a second one would call Next twice for
        // one video.
        videoPlayer.Ended -= OnVideoEnded;
        videoPlayer.Ended += OnVideoEnded;
        // Loops only when AutoDisplayNextCreation is off and LoopCreationInManualMode is on. In
        // the other cases OnVideoEnded decides what follows.
        videoPlayer.IsLooping = !AutoDisplayNextCreation && LoopCreationInManualMode;
        videoPlayer.Play(assetUrl);
        Shown?.Invoke();
        Log.Info($"[CP] Show embedded square with promoted app id {currentlyDisplayedAdInfo.PromotedAppId}.");
        if (AutoExecuteImpression)
            ExecuteImpression();
    }

    /// <summary>
    /// The queue moves on together with the impression; otherwise Next could be handed the same
    /// game again.
    /// </summary>
    private void ExecuteImpression() => Service?.ExecuteImpression(AdUnit.EmbeddedSquare, currentlyDisplayedAdInfo, doAdvanceQueue: true);

    private void OnVideoEnded()
    {
        videoPlayer!.Ended -= OnVideoEnded;
        if (AutoDisplayNextCreation)
            Next();
        else if (!LoopCreationInManualMode)
            HideForLackOfAds();
    }

    private void OnVideoFailed(string reason)
    {
        Log.Warning($"[CP] Could not play the embedded square's video: {reason}");
        // Must come before the next creative is chosen, while assetUrl still names the file that
        // failed.
        Cache.DeleteDamagedFile(assetUrl);
        if (AutoDisplayNextCreation)
            DelayedNext(FailedVideoDelaySeconds);
    }

    private void HideForLackOfAds()
    {
        Log.Info("[CP] No ad is available for embedded square.");
        Hide();
    }

    private async Task NextAfter(int milliseconds)
    {
        await Clock.Delay(milliseconds);
        // The square may have been hidden during the wait, and Next would then raise ShowFailed on
        // it.
        if (!isDestroyed)
            Guard.Run(NextOrReport, this);
    }

    private void NextOrReport()
    {
        // Nothing awaits the task of NextAfter, so a failure is handed to Exceptions.Throw here.
        try
        {
            Next();
        }
        catch (Exception error)
        {
            Exceptions.Throw(error);
        }
    }

    private void ActOnClick(EmbeddedSquareAdUnitConfiguration? configuration)
    {
        switch (configuration?.behaviourOnClick)
        {
            case EmbeddedSquareBehaviourOnClick.DoNothing:
                break;
            case EmbeddedSquareBehaviourOnClick.Hide:
                Hide();
                break;
            // A null configuration also lands here, with a delay of 0, so the next video plays at
            // once.
            case EmbeddedSquareBehaviourOnClick.ShowNextVideo or null:
                DelayedNext(configuration?.nextVideoDelay ?? 0);
                break;
            default:
                Exceptions.Throw(new ArgumentOutOfRangeException(nameof(configuration.behaviourOnClick)));
                break;
        }
    }

    /// <param name="click">The click in progress.</param>
    /// <param name="clicked">The info of the clicked creative; the next one may be playing when the click ends.</param>
    private async Task WaitForClick(Task<bool>? click, IAdInfo clicked)
    {
        try
        {
            // The task's result is stored as it is, so false clears the flag. If the task fails,
            // the assignment is skipped and the flag keeps its value.
            clicked.AlreadyClicked = await (click ?? throw new InvalidOperationException("There is no cross-promotion service"));
        }
        catch (Exception error)
        {
            Log.Warning($"[CP] Waiting for click task failed: {error}.");
        }

        // After Next or a newer click the field no longer holds this task, and clearing it would
        // let a second click start while the newer one is in progress.
        if (currentClickTask == click)
            currentClickTask = null;
    }
}
