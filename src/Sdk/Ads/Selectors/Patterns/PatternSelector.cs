using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Advertisements.Selectors;

/// <summary>
/// Distributes a unit's shows among mediation, cross-promotion and bidding: by the unit's pattern, by its payer pattern after a purchase,
/// or by expected revenue. If the chosen provider does not become ready, a ready one is used instead.
/// </summary>
public sealed partial class PatternSelector<T> : PatternSelectorBase, ISelector<T>
    where T : class, IAdResult
{
    public const string TrackingParam = "af_sub3";

    private TimeTracker timeTracker = new();
    private SelectionReason selectionReason;

    /// <summary>A provider other than cross-promotion has had a successful show.</summary>
    private bool firstNonCpFired;

    /// <summary>Created when a fallback replaces the mediation; sent only after cross-promotion has been shown.</summary>
    private MissedImpressionReport? missedMediationReport;
    private IAdUnitProvider<T>? lastSelectedProvider;

    public PatternSelector() => PrepareAdUnit<T>();

    /// <param name="parameters">Must be ready to use; it is neither loaded nor registered.</param>
    public PatternSelector(IPatternParameterProvider parameters)
        : this() => this.parameters = parameters;

    private IPatternParameterProvider Parameters => parameters!;

    public async Task<IAdUnitProvider<T>?> SelectProvider(
        List<IAdUnitProvider<T>>? providers,
        string? placement,
        bool immediate,
        CancellationToken cancellationToken
    )
    {
        if (providers is not { Count: > 0 })
            return null;
        if (!immediate)
            selectionReason = SelectionReason.CrossPromoNotSelected;
        var elapsed = new TimeTracker();
        var selected = lastSelectedProvider = await SelectProviderInternal(providers, placement, immediate, cancellationToken);
        Log.Info($"{logPrefix} Returning provider: {selected?.GetType().FullName} IsReady={selected?.IsReady} after {elapsed}");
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
        if (result is not { WasSuccess: true })
            return;
        parameters?.CurrentPlayer?.AdvanceStep();
        parameters?.OnSuccessfulImpression();
        if (result.ProviderType == null)
        {
            Log.Error($"{Tag} Result provider type was null");
            return;
        }

        Log.Info($"{Tag} Received finished with  {result.ProviderType.Name}");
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
        var mediationProvider = providers.Find(provider => provider is not (null or ICrossPromoProvider or IBiddingProvider));
        var crossPromoProvider = providers.Find(provider => provider is ICrossPromoProvider);
        var biddingProvider = providers.Find(provider => provider is IBiddingProvider and not ICrossPromoProvider);
        if (mediationProvider == null)
        {
            Log.Info(
                $"{logPrefix} Warning, substituting bidding provider for mediation since mediation is not present. "
                    + "Things might not work as intended"
            );
            mediationProvider = biddingProvider;
        }

        timeTracker = new TimeTracker();
        await EnsureConfigLoaded(cancellationToken);
        if (mediationProvider == null)
            selectionReason = SelectionReason.MisconfigurationFill;
        if (mediationProvider == null || crossPromoProvider == null)
            return mediationProvider ?? crossPromoProvider;

        var selection = new Selection(mediationProvider, crossPromoProvider, biddingProvider, placement, immediate, cancellationToken);
        var candidate = await PickCandidate(selection);
        var selected = await EnsureProviderReadyOrUseFallback(candidate, selection);
        if (selected == candidate)
            missedMediationReport = null;
        else if (candidate is not (IBiddingProvider or ICrossPromoProvider))
        {
            if (crossPromoProvider is ICrossPromoProvider { IsOfflineFill: true })
                selectionReason = SelectionReason.OfflineFill;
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

    private void AddTrackingParamIfCrossPromo(IAdUnitProvider<T>? provider, string reason)
    {
        if (provider is not ICrossPromoProvider crossPromo)
            return;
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

    private void CheckMissedImpressionReport()
    {
        if (missedMediationReport == null || lastSelectedProvider is not ICrossPromoProvider crossPromo)
            return;
        missedMediationReport.wasOfflineFillCp = crossPromo.IsOfflineFill;
        missedMediationReport.CrossPromoSelectionReason = selectionReason;
    }

    private void SendMissedImpressionReport()
    {
        if (lastSelectedProvider is not ICrossPromoProvider crossPromo || missedMediationReport is not { } report)
            return;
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

    private void LogSelector(string message, IAdUnitProvider<T>? provider = null) =>
        Log.Info($"{logPrefix} {message} {Describe(provider)} after {timeTracker} ");

    private static string Describe(IAdUnitProvider<T>? provider)
    {
        if (provider == null)
            return "";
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
