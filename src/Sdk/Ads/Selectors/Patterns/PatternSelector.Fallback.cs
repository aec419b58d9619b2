/*
 * Turns the preferred provider into one that can be shown, or finds a replacement. A candidate
 * that is not ready gets one preparation of its own; after that the other providers are prepared,
 * in an order that depends on UseOpenRtbInNoFill, and the candidate is checked again between the
 * waits. An immediate selection skips all waiting and looks only at what is ready now.
 * GetFromReadyNow makes the last choice and returns cross-promotion when nothing is ready, so
 * callers still have to expect a provider that is not ready.
 */
using System.Threading.Tasks;

namespace Norvella.Advertisements.Selectors;

// Prepares the preferred provider, and picks a fallback if it does not become ready.
public sealed partial class PatternSelector<T>
{
    private async Task<IAdUnitProvider<T>> EnsureProviderReadyOrUseFallback(IAdUnitProvider<T> candidate, Selection selection)
    {
        if (candidate.IsReady)
            return candidate;
        LogSelector(
            $"Attempting to prepare selected provider as it was not ready {(selection.IsImmediate ? "(Show Mode)" : "")}",
            candidate
        );
        // An immediate selection must not wait for a load, so it goes straight to the fallback.
        if (!selection.IsImmediate)
        {
            if (await Prepare(candidate, selection))
                return candidate;
            LogSelector(
                $"Selected provider ({candidate.GetType().Name} did not became ready, will try to prepare others and take first ready",
                candidate
            );
        }

        return await GetFallbackProvider(candidate, selection);
    }

    private async Task<IAdUnitProvider<T>> GetFallbackProvider(IAdUnitProvider<T> candidate, Selection selection)
    {
        // Replaces the reason set when the candidate was picked. It also stands if the candidate
        // becomes ready further down.
        selectionReason = firstNonCpFired ? SelectionReason.NoFill : SelectionReason.PreFill;
        if (selection.IsImmediate)
            return GetFromReadyNow(candidate, selection);
        var isBiddingFirst = Parameters.UseOpenRtbInNoFill && selection.Bidding != null;
        if (isBiddingFirst && await PrepareMediationAndBidding(selection) is { } ready)
            return ready;
        // The candidate can become ready during the wait above, and it takes precedence over a
        // replacement.
        if (candidate.IsReady)
            return candidate;
        // With bidding first, mediation and bidding have just had their preparation, so only
        // cross-promotion is left to prepare.
        await WaitForFirstReady(
            isBiddingFirst ? [selection.CrossPromo] : [selection.Mediation, selection.Bidding, selection.CrossPromo],
            candidate,
            selection
        );
        if (candidate.IsReady)
            return candidate;
        LogSelector(
            $"Still failed with the selected provider, statuses are mediationProvider.IsReady={selection.Mediation.IsReady} "
                + $"biddingProvider.IsReady={selection.Bidding?.IsReady} crossPromoProvider.IsReady={selection.CrossPromo.IsReady}"
        );
        return GetFromReadyNow(candidate, selection);
    }

    /// <summary>Prepares both providers but awaits only the mediation; bidding is used only if it is ready by then.</summary>
    private async Task<IAdUnitProvider<T>?> PrepareMediationAndBidding(Selection selection)
    {
        var mediation = Prepare(selection.Mediation, selection);
        SetBidFloor(selection);
        // Bidding can stand in for a missing mediation. Both are then the same object, and sharing
        // the task avoids preparing it twice.
        var bidding = selection.Bidding == selection.Mediation ? mediation : Prepare(selection.Bidding, selection);
        if (await mediation)
            return selection.Mediation;
        // Checking completion first means that a bidding preparation still running is not waited
        // for, and one that failed does not throw here.
        return bidding.IsCompletedSuccessfully && await bidding ? selection.Bidding : null;
    }

    /// <summary>
    /// Waits for the first preparation to end. If that is cross-promotion, waits the rest of the timeout for the mediation.
    /// </summary>
    private async Task WaitForFirstReady(IAdUnitProvider<T>?[] providers, IAdUnitProvider<T> candidate, Selection selection)
    {
        var waits = providers
            .OfType<IAdUnitProvider<T>>()
            .Select(provider => (Provider: provider, Task: Prepare(provider, selection)))
            .ToList();
        // Ends with the first task to finish, even if its result is false, so the caller has to
        // check IsReady again.
        await Task.WhenAny(waits.Select(wait => wait.Task));
        if (candidate is ICrossPromoProvider || !waits.Exists(wait => wait is { Provider: ICrossPromoProvider, Task.IsCompleted: true }))
            return;
        // Measured from the start of the whole selection: with a timeout of 45000 ms and 44000 ms
        // already used, mediation gets 1000 ms more.
        var remainingMs = Parameters.TimeoutMs - timeTracker.Millis;
        // When mediation is not in the list, Find returns a default tuple whose Task is null, and
        // the method returns without a further wait.
        if (waits.Find(wait => wait.Provider == selection.Mediation).Task is not { IsCompleted: false } mediation || remainingMs <= 0)
            return;
        LogSelector($"Cross-Promotion ready first, waiting {remainingMs}ms for mediation before falling back", selection.Mediation);
        await Task.WhenAny(mediation, AdvertisementsExtensions.DelayOrCancel(remainingMs, selection.Cancellation));
    }

    /// <returns>The first ready provider in fallback order; the cross-promotion provider if none is ready.</returns>
    private IAdUnitProvider<T> GetFromReadyNow(IAdUnitProvider<T> candidate, Selection selection)
    {
        if (candidate.IsReady)
            return candidate;
        (IAdUnitProvider<T>? Provider, string Name)[] order =
        [
            (selection.Mediation, "mediation"),
            (Parameters.UseOpenRtbInNoFill ? selection.Bidding : null, "Bidding/OpenRTB"),
            (selection.CrossPromo, "Cross-Promotion"),
            (selection.Bidding, "Bidding/OpenRTB"),
        ];
        // The bidding provider is listed twice so that the setting decides its rank: before
        // cross-promotion when UseOpenRtbInNoFill is on, after it when off. Without a match, the
        // default tuple leaves ready null.
        var (ready, name) = Array.Find(order, entry => entry.Provider?.IsReady == true);
        if (ready != null)
            LogSelector($"Falling back to ready {name} provider", ready);
        return ready ?? selection.CrossPromo;
    }

    /// <summary>
    /// Each call gets the full TimeoutMs, not what is left of it, so successive rounds of
    /// preparation can add up.
    /// </summary>
    private Task<bool> Prepare(IAdUnitProvider<T>? provider, Selection selection) =>
        provider.PrepareOrTimeout(selection.Placement, Parameters.TimeoutMs, selection.Cancellation);
}
