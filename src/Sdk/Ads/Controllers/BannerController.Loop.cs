/*
 * Shows the banner and replaces it at each refresh. ShowInternal starts SwapTimer, whose passes
 * call ShowBannerAsync to select, prepare and present a provider, then HandleFinish to report the
 * result, and then wait for refreshTime. The loop shares cts with the code that stops it:
 * cancelling the token ends the loop at its next check, and a non-null cts keeps Retry from
 * starting a preparation of its own.
 */
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.Advertisements.Banners;

public partial class BannerController
{
    protected override void ShowInternal(string? placement)
    {
        wasBannerShown = true;
        isCurrentlyShowing = true;
        isShowPending = false;
        // The flags above are already set, so the handler of FullscreenAdHiddenEvent finds
        // wasBannerShown true and calls this method again.
        if (isFullscreenAdShown)
        {
            Log.Info("[Advertisements:BannerController:ShowInternal] Not showing banner because isFullscreenAdShown is true");
            return;
        }

        // The old token is cancelled before it is replaced, so an earlier loop stops at its next
        // check and two loops do not keep swapping banners.
        cts?.Cancel();
        cts = new CancellationTokenSource();
        _ = SwapTimer(placement, cts.Token);
    }

    /// <summary>Ends one banner refresh cycle, which counts as one show.</summary>
    protected override void HandleFinish(IBannerAdResult? result)
    {
        result ??= GetDefaultResult();
        if (CurrentProvider is { } provider)
        {
            result.ProviderType = provider.GetType();
            UnsubscribeFrom(provider);
        }

        currentSelector?.OnFinished(result);
        InvokeFinished(result);
        SendResultCallback(result);
        Guard.Raise(StateChanged, AdState.Finished);
    }

    private async Task SwapTimer(string? placement, CancellationToken token)
    {
        while (!token.IsCancellationRequested)
        {
            Log.InfoFormat("{0} {1} Calling {2}", Tag, nameof(SwapTimer), nameof(ShowBannerAsync));
            try
            {
                await ShowBannerAsync(placement, token);
                // Whoever stopped the loop has answered the callbacks; those that wait now belong to a later show.
                if (token.IsCancellationRequested)
                    break;
                HandleFinish(CurrentProvider?.CurrentResult);
                // HandleFinish has raised this state too. Subscribers receive it twice per cycle, and may rely on that.
                Guard.Raise(StateChanged, AdState.Finished);
                // Prepare starts nothing while the loop runs, so its callback is answered here. A
                // provider that is already showing counts as success even if IsReady is false.
                if (prepareResultCallback != null)
                    SendPrepareCallback(CurrentProvider is { State: AdState.Showing } or { IsReady: true });
            }
            catch (Exception error)
            {
                Log.ErrorFormat(
                    "{0} Exception while performing {1} in {2}: {3}",
                    Tag,
                    nameof(ShowInternal),
                    nameof(SwapTimer),
                    error.Message
                );
            }

            // The wait also follows a pass that threw, so a failing provider is not tried again at
            // once. A configured time below 1, such as 0, has become 25000 ms.
            Log.InfoFormat("{0} {1} Starting delay of {2} ms", Tag, nameof(SwapTimer), refreshTime);
            // Not cancelled, because nothing waits for this loop: a new show starts its own, and this one then only logs its end.
            await Clock.Delay(refreshTime);
        }

        Log.InfoFormat("{0} {1} Swap timer cancelled", Tag, nameof(SwapTimer));
    }

    private async Task ShowBannerAsync(string? placement, CancellationToken token)
    {
        if (currentSelector == null)
        {
            Log.InfoFormat("[{0}:{1}] Current selector is nul ", Advertisements, nameof(ShowBannerAsync));
            return;
        }

        var selector = currentSelector.GetType().Name;
        var provider = await currentSelector.SelectProvider(Providers.ToList(), placement, immediate: false, token);
        if (provider == null)
        {
            Log.InfoFormat(
                "[{0}:{1}] Current provider is null (returned from selector {2}), cannot show.",
                Advertisements,
                nameof(ShowBannerAsync),
                selector
            );
            return;
        }

        var isReady = await EnsureProviderReady(provider, placement, token);
        // The banner may have been hidden during the awaits. Without this check it would appear
        // after Hide had already run.
        var wasHiddenMeanwhile = token.IsCancellationRequested;
        if (!isReady || wasHiddenMeanwhile)
            return;
        Log.InfoFormat(
            "[{0}:{1}] Selector {2} returned {3}, isReady = {4}",
            Advertisements,
            nameof(ShowBannerAsync),
            selector,
            provider.GetType().Name,
            provider.IsReady
        );
        CurrentProvider = provider;
        // Removing first keeps a single subscription when the same provider is chosen again;
        // removing an absent handler does nothing.
        provider.StateChanged -= ForwardState;
        provider.StateChanged += ForwardState;
        Present(provider, placement);
    }

    private void Present(IAdUnitProvider<IBannerAdResult> provider, string? placement)
    {
        Log.InfoFormat("[{0}:{1}] Calling Show() using provider '{2}'.", Advertisements, nameof(ShowBannerAsync), provider.GetType().Name);
        try
        {
            // The others are hidden only after Show returns, so if it throws, a banner already on
            // the screen stays. The exception ends here, and SwapTimer still finishes the cycle.
            provider.Show(placement);
            ForEachProvider<IHideableAdProvider>(provider, "hiding", other => other.Hide());
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[{0}:{1}:{2}] Exception while showing {3}.", Advertisements, Name, nameof(ShowInternal), error.Message);
        }
    }

    private void ForwardState(AdState state)
    {
        // Finished is left out because HandleFinish raises it for the cycle. States such as
        // Preparing, Ready or Hidden are not passed on either.
        if (state is AdState.WillShow or AdState.Showing or AdState.ShowFailed or AdState.Clicked)
            StateChangedHandler(state);
    }
}
