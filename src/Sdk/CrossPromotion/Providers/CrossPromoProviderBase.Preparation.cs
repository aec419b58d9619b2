/*
 * Prepares an ad by polling the cross-promotion service and reports the outcome as provider
 * states. Prepare takes an ad at once if one is ready; otherwise StartWaitTask runs WaitForAdReady
 * and keeps it in waitTask, so that a further Prepare does not start a second poll. The polls
 * share one cancellation source, created when first needed.
 */
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.CrossPromo;

namespace Norvella.Advertisements.CrossPromoProvider;

public abstract partial class CrossPromoProviderBase<T>
{
    private const int CorePollDelay = 20;

    /// <summary>Milliseconds between two readiness polls.</summary>
    private readonly int retryDelay = 500;

    /// <summary>Whether this provider has already asked the service to prepare its queues.</summary>
    private bool downloadStarted;
    private Task? waitTask;

    /// <summary>Permanently cancels the readiness polling when the SDK stops or the app quits.</summary>
    private CancellationTokenSource? token;

    /// <summary>Gets an ad now or as soon as one is available. There is no timeout here; the controller applies its own.</summary>
    public virtual void Prepare(string? placement)
    {
        if (CrossPromoService.Current is not { } service)
        {
            Log.Error($"[{Name}:Prepare] No cross promo service sound, aborting");
            return;
        }

        if (!downloadStarted)
            service.PrepareQueues();
        downloadStarted = true;
        if (State == AdState.PreInitialization)
            SetState(AdState.Preparing);
        Log.Info($"[{Name}:Prepare] placement : {placement}");
        if (IsOtherPlacement(placement))
            Log.Info($"[{Name}:Prepare] CrossPromo Placement changed");
        // Must precede the IsReady check, which asks about currentPlacement. A poll that is
        // already running uses the new placement from its next check on.
        currentPlacement = placement;
        if (IsReady)
            SetState(GetAndSubscribeAd() != null ? AdState.Ready : AdState.PrepareFailed);
        else if (waitTask is { IsCompleted: false })
            Log.Info($"[{Name}:{Name}:Prepare] Wait for Ad task was not null (still waiting).");
        else
            _ = StartWaitTask((token ??= CreateToken()).Token);
    }

    private static CancellationTokenSource CreateToken()
    {
        var source = new CancellationTokenSource();
        Core.Deinitialized += source.Cancel;
        if (Core.GetService<IFrameHostService>() is { } frameHost)
            frameHost.ApplicationQuit += source.Cancel;
        return source;
    }

    private async Task StartWaitTask(CancellationToken cancel)
    {
        Log.Info($"[{Name}:{Name}:{nameof(StartWaitTask)}] Starting task.");
        try
        {
            // Prepare discards the task of this method, so failures have to be caught and logged
            // here or they would go unnoticed.
            await (waitTask = WaitForAdReady(cancel));
        }
        catch (OperationCanceledException)
        {
            // The SDK has stopped; the state stays as it is.
        }
        catch (Exception error)
        {
            Log.Error($"[{Name}:{nameof(StartWaitTask)}] exception: {error}");
        }

        waitTask = null;
    }

    private async Task WaitForAdReady(CancellationToken cancel)
    {
        // Prepare may be called before the SDK is initialized; the state is not touched until it
        // is.
        while (!Core.IsInitialized)
            await Clock.Delay(CorePollDelay, cancel);
        Log.Info($"[{Name}:{nameof(WaitForAdReady)}] Starting wait for ad, state is {State}, isReady={IsReady}");
        SetState(AdState.Preparing);
        // The count starts at 1 and each round waits 500 ms, so the message appears at the second
        // and fourth failed checks, after about 500 and 1500 ms, and is not repeated after that.
        for (var wait = 1; !IsReady; wait++)
        {
            if (wait is 2 or 4)
                Log.Info($"[{Name}:{nameof(WaitForAdReady)}] Waiting for ad.");
            await Clock.Delay(retryDelay, cancel);
            cancel.ThrowIfCancellationRequested();
        }

        // A Show during the wait may have taken an ad. Getting another here would unsubscribe from
        // that one and lose its events.
        if (currentAd != null)
            Log.Info($"[{Name}:{nameof(WaitForAdReady)}] Ad already set, skipping subscription refresh.");
        else if (GetAndSubscribeAd() == null)
            SetState(AdState.PrepareFailed);
        else
        {
            Log.Info($"[{Name}:{Name}] WaitForAdReady completed, ad is ready. isReady= {IsReady}");
            SetState(AdState.Ready);
        }
    }
}
