/*
 * Picks a provider for the next ad and gets it ready, trying one candidate at a time.
 * PrepareInternal cancels the run before it, lets SelectProviderWithReadiness work through the
 * candidates and stores the choice in CurrentProvider. Both check the token after waiting, since a
 * newer run or Deinitialize may have taken over the shared state by then; a cancelled run reports
 * no outcome. With immediate set, success goes unreported, but finding no provider is still sent
 * as PrepareFailed.
 */
using System.Runtime.CompilerServices;
using System.Threading;
using System.Threading.Tasks;
using Norvella.Utility;

namespace Norvella.Advertisements;

public abstract partial class AdUnitControllerBase<T>
{
    /// <summary>Selects a provider and prepares it.</summary>
    /// <param name="placement">The placement of the ad.</param>
    /// <param name="immediate">True when called from a show, which then reports the outcome itself.</param>
    protected async Task PrepareInternal(string? placement, bool immediate)
    {
        // The test of isShowPending applies to background preparations only. A show's own
        // preparation runs with that flag set and must get through.
        if (isCurrentlyShowing || State is AdState.WillShow or AdState.Showing || (!immediate && isShowPending))
        {
            LogStep(
                "PrepareInternal called while ad is showing or pending, "
                    + $"skipping provider switch (provider={CurrentProvider?.GetType().Name ?? "null"})."
            );
            return;
        }

        if (Providers.Count == 0)
        {
            LogStep("No providers were found.");
            StateChangedHandler(AdState.PrepareFailed);
            return;
        }

        var elapsed = new TimeTracker();
        currentPlacement = placement;
        // The older run holds its own token, now cancelled, and gives up when it resumes without
        // touching the new source.
        cancelTokenSource?.Cancel();
        cancelTokenSource = new CancellationTokenSource();
        var token = cancelTokenSource.Token;
        if (CurrentProvider is { } previous)
        {
            LogStep($"Detaching StateChanged from provider {Describe(previous)}");
            UnsubscribeFrom(previous);
        }

        // With no provider State is Default, so the first background preparation raises Preparing.
        if (!immediate && State is AdState.PreInitialization or AdState.Finished or AdState.Default)
            StateChangedHandler(AdState.Preparing);
        var chosen = await SelectProviderWithReadiness(placement, immediate, token);
        // A newer preparation replaced this one and will report the outcome.
        if (token.IsCancellationRequested)
            return;
        // Only a run that was not cancelled gets here, so it cannot clear the source of its
        // successor.
        cancelTokenSource = null;
        CurrentProvider = chosen;
        if (chosen == null)
        {
            LogStep($"Selector {currentSelector?.GetType().Name} returned null after {elapsed}.");
            StateChangedHandler(AdState.PrepareFailed);
        }
        else if (!immediate)
            ReportOutcome(chosen, elapsed);
    }

    /// <returns>Whether the provider was ready or became ready before the timeout.</returns>
    protected static Task<bool> EnsureProviderReady(IAdUnitProvider<T>? provider, string? placement, CancellationToken token) =>
        provider.PrepareOrTimeout(placement, token);

    /// <summary>Runs the first preparation, deferred until initialisation has returned and the selector is set.</summary>
    private async Task DelayedPrepare(string placement)
    {
        await Task.Yield();
        // A show or a preparation held in prepareTask may have begun during the yield, and
        // PrepareInternal would cancel its loading.
        if (IsBusy || prepareTask is { IsCompleted: false })
            return;
        try
        {
            await PrepareInternal(placement, immediate: false);
        }
        catch (Exception error)
        {
            Log.ErrorFormat("[{0}:DelayedPrepare] Exception {1}).", Advertisements, error);
        }
    }

    private void ReportOutcome(IAdUnitProvider<T> chosen, TimeTracker elapsed)
    {
        if (chosen.IsReady)
        {
            StateChangedHandler(AdState.Ready);
            return;
        }

        LogStep($"Provider {chosen.GetType().Name} failed to get ready after {elapsed}.");
        // A provider in PrepareFailed has already reported the failure.
        if (chosen.State != AdState.PrepareFailed)
            StateChangedHandler(AdState.PrepareFailed);
    }

    /// <summary>
    /// Repeats the selection until the selected provider becomes ready. Providers that fail are removed from the candidates.
    /// </summary>
    private async Task<IAdUnitProvider<T>?> SelectProviderWithReadiness(string? placement, bool immediate, CancellationToken token)
    {
        // A copy, so that removing a failed provider leaves Providers intact. If the selector
        // picks the first of two providers and it times out, the second pass offers only the
        // other.
        var candidates = Providers.ToList();
        while (candidates.Count > 0)
        {
            var selected = await Select(candidates, placement, immediate, token);
            if (selected == null || token.IsCancellationRequested)
                return null;
            // Set and subscribed before loading, so that State follows this candidate and its
            // state changes reach the handler meanwhile.
            CurrentProvider = selected;
            SubscribeTo(selected);
            LogStep($"Attached StateChanged to provider {Describe(selected)}");
            if (await EnsureProviderReady(selected, placement, token))
                return selected;
            // CurrentProvider and the subscription stay as they are: the newer run may have chosen
            // the same provider, and detaching it here would cut that run off.
            if (token.IsCancellationRequested)
                return null;
            UnsubscribeFrom(selected);
            CurrentProvider = null;
            candidates.Remove(selected);
        }

        return null;
    }

    private async Task<IAdUnitProvider<T>?> Select(
        List<IAdUnitProvider<T>> candidates,
        string? placement,
        bool immediate,
        CancellationToken token
    )
    {
        // A missing selector counts as no choice, as does one that throws. The search then ends
        // even if candidates remain, and PrepareInternal reports PrepareFailed.
        if (currentSelector == null)
            return null;
        try
        {
            return await currentSelector.SelectProvider(candidates, placement, immediate, token);
        }
        catch (Exception error)
        {
            Log.ErrorFormat(
                "[{0}:{1}] SelectProvider on {2} threw an exception {3}",
                Advertisements,
                Name,
                currentSelector.GetType().Name,
                error
            );
            return null;
        }
    }

    private static string Describe(IAdUnitProvider<T> provider) =>
        $"{provider.GetType().Name} hash={provider.GetHashCode()} subscribers={provider.StateChanged.CountSubscribers()}";

    /// <summary>
    /// CallerMemberName supplies the calling method's name, so a call from PrepareInternal is
    /// logged under that step without passing it.
    /// </summary>
    private void LogStep(string message, [CallerMemberName] string step = "") => Log.Info($"[{Advertisements}:{Name}:{step}] {message}");
}
