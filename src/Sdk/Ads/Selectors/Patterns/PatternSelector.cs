/*
 * Runs a selection from the provider list to the provider to show, and learns from the shows that
 * follow. SelectProvider sorts the providers into roles, loads the parameters, picks a candidate
 * and replaces it if it cannot become ready; OnFinished then advances the pattern and settles the
 * missed-impression report. The two are linked by fields: the reason, the last selected provider
 * and the pending report are written during selection and read afterwards. Parameters must be
 * loaded before anything is picked, and the reason must be final before it is passed on as a
 * tracking parameter.
 */
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Advertisements.Selectors;

/// <summary>
/// Distributes a unit's shows among mediation, cross-promotion and bidding: by the unit's pattern, by its payer pattern after a purchase,
/// or by expected revenue. If the chosen provider does not become ready, a ready one is used instead.
/// </summary>
public sealed class PatternSelector<T> : PatternSelectorBase, ISelector<T>
    where T : class, IAdResult
{
    /// <summary>
    /// The parameter name under which a cross-promotion provider receives the selection reason.
    /// </summary>
    public const string TrackingParam = "af_sub3";

    /// <summary>
    /// Restarted by each selection. It times the log lines and determines how long
    /// WaitForFirstReady may still wait for mediation.
    /// </summary>
    private TimeTracker timeTracker = new();
    /// <summary>
    /// Written by the picking and fallback steps as they go, so the last writer wins. The value
    /// CrossPromoNotSelected doubles as a marker that no step has set a reason.
    /// </summary>
    private SelectionReason selectionReason;

    /// <summary>A provider other than cross-promotion has had a successful show.</summary>
    private bool firstNonCpFired;

    /// <summary>Created when a fallback replaces the mediation; sent only after cross-promotion has been shown.</summary>
    private MissedImpressionReport? missedMediationReport;
    /// <summary>
    /// Kept after the selection so that a finished show can be matched with the provider that was
    /// handed out.
    /// </summary>
    private IAdUnitProvider<T>? lastSelectedProvider;

    /// <summary>
    /// Derives the ad unit and log prefix from T. EnsureConfigLoaded needs the ad unit to create
    /// the loader, so this has to happen first.
    /// </summary>
    public PatternSelector() => PrepareAdUnit<T>();

    /// <param name="parameters">Must be ready to use; it is neither loaded nor registered.</param>
    public PatternSelector(IPatternParameterProvider parameters)
        : this() => this.parameters = parameters;

    /// <summary>
    /// Usable only once EnsureConfigLoaded has begun or the parameters were injected. Code that can
    /// run earlier, such as OnFinished, reads the nullable field instead.
    /// </summary>
    private IPatternParameterProvider Parameters => parameters!;

    public async Task<IAdUnitProvider<T>?> SelectProvider(
        List<IAdUnitProvider<T>>? providers,
        string? placement,
        bool immediate,
        CancellationToken cancellationToken
    )
    {
        // Returns before any state is touched, so the reason, last provider and report of the
        // previous selection survive.
        if (providers is not { Count: > 0 })
            return null;
        // An immediate selection keeps the earlier reason, which then applies unless a step of
        // this selection sets a new one.
        if (!immediate)
            selectionReason = SelectionReason.CrossPromoNotSelected;
        var elapsed = new TimeTracker();
        var selected = lastSelectedProvider = await SelectProviderInternal(providers, placement, immediate, cancellationToken);
        Log.Info($"{logPrefix} Returning provider: {selected?.GetType().FullName} IsReady={selected?.IsReady} after {elapsed}");
        // The marker remains, for example, when expected revenue chose mediation or bidding, or
        // when there was no cross-promotion provider. There is then no reason to track or to add
        // to a report.
        if (selectionReason == SelectionReason.CrossPromoNotSelected)
            return selected;
        AddTrackingParamIfCrossPromo(selected, selectionReason.GetTrackingString());
        CheckMissedImpressionReport();
        return selected;
    }

    /// <summary>Advances the pattern after a successful show, whichever provider served it.</summary>
    public void OnFinished(T? result)
    {
        const string Tag = $"[PatternSelector:{nameof(OnFinished)}]";
        // A failed or missing result leaves the pattern where it is, so the next selection tries
        // the same step again.
        if (result is not { WasSuccess: true })
            return;
        // The parameters are null if no selection has run yet. The current player is the one
        // stored by the latest pattern pick, or the default player set after loading.
        parameters?.CurrentPlayer?.AdvanceStep();
        parameters?.OnSuccessfulImpression();
        if (result.ProviderType == null)
        {
            // Without a type it is unknown whether cross-promotion was shown, so neither the
            // report nor firstNonCpFired is touched. The pattern has already advanced.
            Log.Error($"{Tag} Result provider type was null");
            return;
        }

        Log.Info($"{Tag} Received finished with  {result.ProviderType.Name}");
        // The result carries a Type, not an instance, hence the reflection check. A show by
        // another provider makes later fallbacks count as NoFill instead of PreFill.
        if (ReflectionUtility.InheritsOrImplements(result.ProviderType, typeof(ICrossPromoProvider)))
            SendMissedImpressionReport();
        else
            firstNonCpFired = true;
    }

    private async Task<IAdUnitProvider<T>?> SelectProviderInternal(
        List<IAdUnitProvider<T>> providers,
        string? placement,
        bool immediate,
        CancellationToken cancellationToken
    )
    {
        // The first match fills each role. A provider that is both cross-promotion and bidding
        // counts as cross-promotion, and null entries are skipped.
        var mediationProvider = providers.Find(provider => provider is not (null or ICrossPromoProvider or IBiddingProvider));
        var crossPromoProvider = providers.Find(provider => provider is ICrossPromoProvider);
        var biddingProvider = providers.Find(provider => provider is IBiddingProvider and not ICrossPromoProvider);
        if (mediationProvider == null)
        {
            Log.Info(
                $"{logPrefix} Warning, substituting bidding provider for mediation since mediation is not present. "
                    + "Things might not work as intended"
            );
            // Mediation and bidding are then the same object, which PrepareMediationAndBidding
            // allows for. The value stays null if there is no bidding provider either.
            mediationProvider = biddingProvider;
        }

        // Started before the parameters load, so the loading time counts against the extra wait
        // for mediation.
        timeTracker = new TimeTracker();
        // Has to come before any use of Parameters, which would otherwise be null at the first
        // selection.
        await EnsureConfigLoaded(cancellationToken);
        if (mediationProvider == null)
            selectionReason = SelectionReason.MisconfigurationFill;
        // With only one of the two there is nothing to distribute: the provider is returned
        // without being prepared, or null if both are missing. Past this point both are known to
        // exist.
        if (mediationProvider == null || crossPromoProvider == null)
            return mediationProvider ?? crossPromoProvider;

        var selection = new Selection(mediationProvider, crossPromoProvider, biddingProvider, placement, immediate, cancellationToken);
        var candidate = await PickCandidate(selection);
        var selected = await EnsureProviderReadyOrUseFallback(candidate, selection);
        // The preferred provider was delivered, so a report left from an earlier selection no
        // longer applies.
        if (selected == candidate)
            missedMediationReport = null;
        else if (candidate is not (IBiddingProvider or ICrossPromoProvider))
        {
            // Replaces PreFill or NoFill before the report is built, so that the report and the
            // tracking parameter carry the same reason.
            if (crossPromoProvider is ICrossPromoProvider { IsOfflineFill: true })
                selectionReason = SelectionReason.OfflineFill;
            // Records which mediation provider lost its turn, when and why.
            // CheckMissedImpressionReport completes it once the selection has ended.
            missedMediationReport = new MissedImpressionReport(
                (float)Clock.Realtime,
                placement,
                candidate.GetType(),
                typeof(T).Name,
                selectionReason
            );
        }

        return selected;
    }

    /// <summary>Picks the preferred provider, by pattern or by expected revenue.</summary>
    private async Task<IAdUnitProvider<T>> PickCandidate(Selection selection)
    {
        // Tested first, so a purchase switches the user to the payer pattern even while selection
        // by expected revenue is on.
        if (Parameters.PayerPatternOn && Parameters.DidUserBuySomething)
            return GetFromPayerPattern(selection);
        if (!Parameters.EcpmOn)
            return GetFromPattern(selection);
        var candidate = await ResolveEcpm(selection);
        LogSelector("Checking candidate based ecpm", candidate);
        return candidate;
    }

    private IAdUnitProvider<T> GetFromPattern(Selection selection) =>
        GetFromPlayer(Parameters.DefaultPatternPlayer, SelectionReason.PatternFill, "standard pattern", "default pattern", selection);

    private IAdUnitProvider<T> GetFromPayerPattern(Selection selection) =>
        GetFromPlayer(Parameters.PayerPatternPlayer, SelectionReason.PayerPatternFill, "Paying user pattern", "payer pattern", selection);

    /// <summary>
    /// Translates the player's current step into a provider. A missing player, or a step whose
    /// provider is absent, ends in mediation with the reason MisconfigurationFill.
    /// </summary>
    private IAdUnitProvider<T> GetFromPlayer(
        IPatternPlayer<PatternEntry>? player,
        SelectionReason reason,
        string nameOnSuccess,
        string nameOnFailure,
        Selection selection
    )
    {
        // OnFinished advances this player, so it must be the one used for this pick; storing null
        // makes that advance a no-op.
        Parameters.CurrentPlayer = player;
        if (player == null)
        {
            Log.Warning($"[PatternSelector:{typeof(T).Name}] CurrentPlayer is null");
            return GetFallbackForMissingPatternEntry("Default", selection);
        }

        if (GetFromPatternEntry(player.CurrentStep, selection) is not { } provider)
        {
            return GetFallbackForMissingPatternEntry(
                $"Pattern entry {player.CurrentStep} has no available provider ({nameOnFailure})",
                selection
            );
        }

        LogSelector($"Candidate picked via {nameOnSuccess}", provider);
        // Set only after a provider was found, so a failed lookup keeps the misconfiguration
        // reason.
        selectionReason = reason;
        return provider;
    }

    private static IAdUnitProvider<T>? GetFromPatternEntry(PatternEntry entry, Selection selection) =>
        entry switch
        {
            PatternEntry.Mediation => selection.Mediation,
            PatternEntry.CrossPromotion => selection.CrossPromo,
            PatternEntry.Bidding => selection.Bidding,
            _ => null,
        };

    /// <summary>
    /// Mediation can be returned without a check because a Selection is created only when that
    /// provider exists.
    /// </summary>
    private IAdUnitProvider<T> GetFallbackForMissingPatternEntry(string problem, Selection selection)
    {
        selectionReason = SelectionReason.MisconfigurationFill;
        LogSelector($"{problem}, falling back to available provider", selection.Mediation);
        return selection.Mediation;
    }

    /// <summary>
    /// Prefers mediation, then bidding, if they are ready and expect enough revenue; otherwise the
    /// show goes to cross-promotion, whether or not that is ready.
    /// </summary>
    private async Task<IAdUnitProvider<T>> ResolveEcpm(Selection selection)
    {
        SetBidFloor(selection);
        if (!selection.IsImmediate)
        {
            // Waits for all preparations, not the first, so that the comparison below sees each
            // provider's outcome. An immediate selection compares only what is already loaded.
            await WaitForAllProvidersReady<T>(
                [selection.Mediation, selection.CrossPromo, selection.Bidding],
                selection.Placement,
                Parameters.TimeoutMs,
                selection.Cancellation
            );
        }

        // The threshold is per thousand impressions, the expected revenue per impression.
        var minimum = Parameters.EcpmThreshold / 1000;
        // Reaching the minimum exactly is enough. A threshold of 2.5 gives 0.0025, so a ready
        // mediation expecting 0.003 is taken and one expecting 0.002 is passed over.
        if (selection.Mediation.IsReady && selection.Mediation.ExpectedRevenue >= minimum)
            return selection.Mediation;
        if (selection.Bidding is { IsReady: true } bidding && bidding.ExpectedRevenue >= minimum)
            return bidding;
        selectionReason = SelectionReason.EcpmFill;
        return selection.CrossPromo;
    }

    /// <summary>Prepares the preferred provider, and picks another if it does not become ready.</summary>
    private async Task<IAdUnitProvider<T>> EnsureProviderReadyOrUseFallback(IAdUnitProvider<T> candidate, Selection selection)
    {
        if (candidate.IsReady)
            return candidate;
        LogSelector(
            $"Attempting to prepare selected provider as it was not ready {(selection.IsImmediate ? "(Show Mode)" : "")}",
            candidate
        );
        // An immediate selection cannot wait, so GetFallbackProvider receives the candidate
        // without an attempt to prepare it.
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
        // From here the pick counts as a fallback, and the earlier pattern or revenue reason is
        // lost. PreFill applies until a provider other than cross-promotion has had a successful
        // show.
        selectionReason = firstNonCpFired ? SelectionReason.NoFill : SelectionReason.PreFill;
        if (selection.IsImmediate)
            return GetFromReadyNow(candidate, selection);
        // When true, mediation and bidding get a round of their own before cross-promotion is
        // prepared. Otherwise all three compete in one round.
        var isBiddingFirst = Parameters.UseOpenRtbInNoFill && selection.Bidding != null;
        if (isBiddingFirst && await PrepareMediationAndBidding(selection) is { } ready)
            return ready;
        if (candidate.IsReady)
            return candidate;
        await WaitForFirstReady(
            isBiddingFirst ? [selection.CrossPromo] : [selection.Mediation, selection.Bidding, selection.CrossPromo],
            candidate,
            selection
        );
        // The wait returns no result, so readiness is read from the provider itself, with the
        // candidate still preferred.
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
        // Both tasks are started before either is awaited, so the two load side by side and
        // bidding can use the time mediation takes.
        var mediation = Prepare(selection.Mediation, selection);
        SetBidFloor(selection);
        var bidding = selection.Bidding == selection.Mediation ? mediation : Prepare(selection.Bidding, selection);
        if (await mediation)
            return selection.Mediation;
        // A bidding task still running counts as not ready, and null sends the caller on to
        // cross-promotion. Awaiting a completed task only reads its result.
        return bidding.IsCompletedSuccessfully && await bidding ? selection.Bidding : null;
    }

    /// <summary>
    /// Waits for the first preparation to end. If that is cross-promotion, waits the rest of the timeout for the mediation.
    /// </summary>
    private async Task WaitForFirstReady(IAdUnitProvider<T>?[] providers, IAdUnitProvider<T> candidate, Selection selection)
    {
        // OfType drops null entries, such as an absent bidding provider. ToList starts each
        // preparation exactly once; without it, every later pass over the query would prepare
        // again.
        var waits = providers
            .OfType<IAdUnitProvider<T>>()
            .Select(provider => (Provider: provider, Task: Prepare(provider, selection)))
            .ToList();
        await Task.WhenAny(waits.Select(wait => wait.Task));
        // The extra wait is for one case only: cross-promotion has finished but was not the
        // preferred provider.
        if (candidate is ICrossPromoProvider || !waits.Exists(wait => wait is { Provider: ICrossPromoProvider, Task.IsCompleted: true }))
            return;
        var remainingMs = Parameters.TimeoutMs - timeTracker.Millis;
        // Mediation is missing from the list after a bidding-first round, which gives a null Task.
        // In that case, or if mediation has finished or the time is used up, there is nothing to
        // wait for.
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
        // With UseOpenRtbInNoFill on, the order is mediation, bidding, cross-promotion; with it
        // off, the second entry is null and bidding comes last.
        var (ready, name) = Array.Find(order, entry => entry.Provider?.IsReady == true);
        if (ready != null)
            LogSelector($"Falling back to ready {name} provider", ready);
        return ready ?? selection.CrossPromo;
    }

    /// <summary>
    /// The timeout starts afresh with each call: at 45000 ms, a candidate that times out can be
    /// followed by another round of up to 45000 ms.
    /// </summary>
    private Task<bool> Prepare(IAdUnitProvider<T>? provider, Selection selection) =>
        provider.PrepareOrTimeout(selection.Placement, Parameters.TimeoutMs, selection.Cancellation);

    /// <summary>
    /// Does nothing without a bidding provider.
    /// </summary>
    private void SetBidFloor(Selection selection) =>
        (selection.Bidding as IBiddingProvider)?.SetBidFloor((decimal)Parameters.OpenRtbBidFloor, "USD");

    private void AddTrackingParamIfCrossPromo(IAdUnitProvider<T>? provider, string reason)
    {
        if (provider is not ICrossPromoProvider crossPromo)
            return;
        // Tracking is secondary to the show, so an exception is logged and the selected provider
        // is still returned.
        try
        {
            LogSelector($"Adding tracking parameter to Cross-Promotion {reason}", provider);
            crossPromo.AddTrackingParameter(TrackingParam, reason);
        }
        catch (Exception error)
        {
            LogSelector($"Exception occured when trying to set tracking param : {reason} {error}");
        }
    }

    /// <summary>
    /// Adds the final reason and the offline state to a pending report, provided cross-promotion
    /// took the place of mediation. The values are fixed now because the state may differ by the
    /// time the show finishes.
    /// </summary>
    private void CheckMissedImpressionReport()
    {
        if (missedMediationReport == null || lastSelectedProvider is not ICrossPromoProvider crossPromo)
            return;
        missedMediationReport.wasOfflineFillCp = crossPromo.IsOfflineFill;
        missedMediationReport.CrossPromoSelectionReason = selectionReason;
    }

    private void SendMissedImpressionReport()
    {
        // The last selection must also have been cross-promotion; otherwise the pending report
        // stays where it is.
        if (lastSelectedProvider is not ICrossPromoProvider crossPromo || missedMediationReport is not { } report)
            return;
        // Cleared before the offline check and before sending, so one report is handled at most
        // once, even if several shows finish.
        missedMediationReport = null;
        if (report.wasOfflineFillCp)
        {
            LogSelector("Not reporting missing impression as it happened in OfflineFill mode", lastSelectedProvider);
            return;
        }

        LogSelector(
            $"Reporting missed mediation CrossPromo Impression detected, was lastCrossPromo.offline={crossPromo.IsOfflineFill} "
                + $"missedMediationReport.wasOfflineFillCp={report.wasOfflineFillCp}"
        );
        Parameters.ReportSelectedProvider(report);
    }

    /// <summary>
    /// The time shown counts from the start of the selection, not from the previous message.
    /// </summary>
    private void LogSelector(string message, IAdUnitProvider<T>? provider = null) =>
        Log.Info($"{logPrefix} {message} {Describe(provider)} after {timeTracker} ");

    private static string Describe(IAdUnitProvider<T>? provider)
    {
        if (provider == null)
            return "";
        // Cross-promotion is tested first, as in the sorting into roles, so a provider of both
        // kinds is described by the role it plays.
        var kind = provider switch
        {
            ICrossPromoProvider => "Cross-Promotion, ",
            IBiddingProvider => "OpenRTB ",
            _ => "Mediation ",
        };
        return kind + (provider.IsReady ? " (IsReady=true) " : $" ({provider.State}) ");
    }

    /// <summary>The providers and arguments of one selection. Selections can overlap, each with different providers.</summary>
    private sealed record Selection(
        IAdUnitProvider<T> Mediation,
        IAdUnitProvider<T> CrossPromo,
        IAdUnitProvider<T>? Bidding,
        string? Placement,
        bool IsImmediate,
        CancellationToken Cancellation
    );
}
