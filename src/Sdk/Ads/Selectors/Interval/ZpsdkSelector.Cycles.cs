/*
 * Runs the attempts to prepare a provider, up to the unit's retryCount. RunCycles alternates
 * between the selected provider and its fallback, while the two mediation loops try a single
 * provider. They all go through PrepareOrTimeout, which turns a timeout, a fault or a cancellation
 * into false, so a failing provider does not break a loop. Whether cross-promotion may step in
 * depends on firstNonCpFired, which is shared with the rest of the class.
 */
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;

namespace Norvella.Advertisements.Selectors;

// The retry cycles that prepare the selected provider or its fallback.
public sealed partial class ZpsdkSelector<T>
{
    /// <summary>
    /// Attempts follow each other without a pause. With retryCount 3 there are at most three; with
    /// 0 the result is false at once.
    /// </summary>
    private async Task<bool> TryMediationRepeatedly(IAdUnitProvider<T> mediation, Request request)
    {
        for (var attempt = 0; attempt < adUnitConfig.retryCount; attempt++)
        {
            if (await PrepareOrTimeout(mediation, request))
                return true;
        }

        Log.Info(
            $"{logPreamble} Cross-Promo interval is set to -1, "
                + $"but we failed to prepare non-crosspromo after {adUnitConfig.retryCount} retries. "
        );
        return false;
    }

    /// <returns>The mediation provider, even if it is not ready; null if the selection was cancelled.</returns>
    private async Task<IAdUnitProvider<T>?> RunMediationOnlyCycles(IAdUnitProvider<T> mediation, Request request)
    {
        Log.Info($"{logPreamble} CrossPromo is disabled {TimeSinceStartup}");
        // With retryCount 0 the loop is skipped and mediation is returned unprepared.
        for (var cycle = 1; cycle <= adUnitConfig.retryCount; cycle++)
        {
            if (!BeginCycle(cycle, mediation, request, " (CrossPromo is disabled) "))
                return null;
            if (await PrepareOrTimeout(mediation, request))
                return mediation;
        }

        Log.Info(
            $"{logPreamble} (CrossPromo is disabled) Prepare has failed, but we still return mediation, "
                + $"as Cross-Promo is disbled {TimeSinceStartup}"
        );
        return mediation;
    }

    /// <summary>
    /// With retryCount 2 and nothing ready, the order is selected, fallback, selected, fallback,
    /// and then null. A cancellation seen at the start of a cycle also gives null.
    /// </summary>
    private async Task<IAdUnitProvider<T>?> RunCycles(Choice choice, Request request)
    {
        for (var cycle = 1; cycle <= adUnitConfig.retryCount; cycle++)
        {
            if (!BeginCycle(cycle, choice.Selected, request))
                return null;
            if (await PrepareOrTimeout(choice.Selected, request))
                return await AvoidPlacementCap(choice, request);
            Log.Info($"{logPreamble} Selected provider was not ready, {TimeSinceStartup}, trying fallback provider");
            if (await TryFallback(choice, request))
                return choice.Fallback;
            // A negative setting is raised to 0, so -5 means no wait.
            await Clock.Delay(Math.Max(0, configNode.waitBeforeRetry), request.Cancellation);
        }

        Log.Info($"{logPreamble} Selector failed to find a provider after {adUnitConfig.retryCount} retries, {TimeSinceStartup}");
        return null;
    }

    /// <returns>False when the selection has been cancelled.</returns>
    private bool BeginCycle(int cycle, IAdUnitProvider<T> preferred, Request request, string note = "")
    {
        if (request.Cancellation.IsCancellationRequested)
        {
            Log.Info($"{logPreamble} Cancellation requested, returning null {TimeSinceStartup}");
            return false;
        }

        Log.Info(
            $"{logPreamble}{note} starting cycle {cycle} of {adUnitConfig.retryCount} preferred provider is {preferred.GetType().Name} "
                + $"{TimeSinceStartup} immediate={request.IsImmediate}"
        );
        return true;
    }

    /// <summary>
    /// Called when the selected provider is ready. If it is capped for this placement, the fallback
    /// replaces it only when that becomes ready; otherwise the capped provider is still returned,
    /// so the result is not null.
    /// </summary>
    private async Task<IAdUnitProvider<T>> AvoidPlacementCap(Choice choice, Request request)
    {
        // A provider that does not implement IPlacementCap counts as uncapped, and a null
        // placement is checked as an empty one.
        var isCapped = choice.Selected is IPlacementCap cap && cap.IsCapped(request.Placement ?? "");
        if (!isCapped)
            return choice.Selected;
        Log.Info($"{logPreamble} Mediation cap reached for {choice.Selected.GetType().Name}, trying callback");
        return await PrepareOrTimeout(choice.Fallback, request) ? choice.Fallback : choice.Selected;
    }

    /// <summary>
    /// A mediation fallback is allowed regardless of the cap. Cross-promotion must be below its cap
    /// and also either be permitted first or come after firstNonCpFired is set: below the cap with
    /// both of those false, the result is false and nothing is prepared.
    /// </summary>
    private async Task<bool> TryFallback(Choice choice, Request request)
    {
        var isMediation = choice.Fallback is not ICrossPromoProvider;
        var isCrossPromoAllowed = choice.IsBelowCap && (adUnitConfig.CrossPromoPossibleFirst || firstNonCpFired);
        var isAllowed = isMediation || isCrossPromoAllowed;
        if (!isAllowed)
            return false;
        Log.Info(
            $"{logPreamble} conditions crossPromoMaxImpressionsNotReached={choice.IsBelowCap} "
                + $"crossPromoPossibleFirst={adUnitConfig.CrossPromoPossibleFirst} "
                + $"firstNonCpFired={firstNonCpFired} fallbackProvider == nonCrossPromo {isMediation}"
        );
        if (!await PrepareOrTimeout(choice.Fallback, request))
            return false;
        Log.Info(
            $"{logPreamble} Selector returns fallback provider {TimeSinceStartup}, fallback provider ready: {choice.Fallback.IsReady}."
        );
        return true;
    }

    /// <summary>Makes one attempt to prepare a provider, limited by the unit's timeout or the ad service's, whichever is shorter.</summary>
    private async Task<bool> PrepareOrTimeout(IAdUnitProvider<T> provider, Request request)
    {
        // Checked first, so that no preparation starts after a cancellation.
        if (request.Cancellation.IsCancellationRequested)
        {
            Log.Info($"{logPreamble} Cancellation requested");
            return false;
        }

        try
        {
            var timeoutMs = adUnitConfig.mediationTimeout;
            var timeout = AdvertisementsExtensions.DelayOrCancel(timeoutMs, request.Cancellation);
            var preparation = provider.PrepareAsync(request.Placement, request.Cancellation);
            // WhenAny neither throws for a faulted task nor stops the slower one. A preparation
            // that runs past the timeout goes on, and its provider may be ready in a later cycle.
            await Task.WhenAny(preparation, timeout);
            // Completing is not enough: a preparation that ends without a ready ad also counts as
            // a failed attempt.
            if (preparation.IsCompletedSuccessfully)
                return provider.IsReady;
            // Exception is null for a task that is still running or was cancelled, so both give
            // the timeout message; the logged task status tells them apart.
            Log.Info(
                preparation.Exception?.GetBaseException() is { } fault
                    ? $"{logPreamble} Provider prepare task faulted: {fault.Message} stack: {fault.StackTrace}"
                    : $"{logPreamble} PrepareOrTimeout: Timeout occured after {timeoutMs} ms for {provider.GetType().Name} "
                        + $"isReady={provider.IsReady}, "
                        + $"provider task {preparation.Status} "
            );
        }
        catch (Exception error)
        {
            // Reached when a call throws directly instead of returning a faulted task. It is
            // logged and counts as a failed attempt, so the caller can go on to its next step.
            Log.Error($"{logPreamble} Exception in PrepareOrTimeout: {error.Message}. {TimeSinceStartup}, StackTrace: {error.StackTrace}");
        }

        return false;
    }
}
