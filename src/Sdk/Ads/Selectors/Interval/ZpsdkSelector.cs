/*
 * Picks the provider for the next ad from two candidates, using counts of finished impressions.
 * SelectProvider guards the work of Select, which finds the candidates, has Choose rank them as
 * selected and fallback, waits for remote settings and then lets RunCycles try them in turn; the
 * modes -1 and 1 can leave this path early. Attempts in the loops go through PrepareOrTimeout,
 * which reports only whether the provider is ready. OnFinished alone changes the counters, so the
 * caller must report finished ads there, or the interval and the cap never advance.
 */
using System.Globalization;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Advertisements.Selectors;

/// <summary>
/// The interval selector: every Nth show goes to cross-promotion, up to a cap, and the others to the mediation unless its expected revenue
/// is too low. Each is the other's fallback. The counters are not saved between runs.
/// </summary>
public sealed class ZpsdkSelector<T> : ISelector<T>
    where T : class, IAdResult
{
    private const string TrackingParam = PatternSelector<T>.TrackingParam;
    /// <summary>
    /// Values of cpAdInterval with a meaning of their own; from 2 up, the value is a real interval.
    /// </summary>
    private const int CrossPromoOff = -1;
    private const int CrossPromoOnNoFill = 0;
    private const int CrossPromoOnly = 1;

    private readonly string logPreamble;
    private readonly ZpsdkSelectorAdUnitConfig adUnitConfig;
    private readonly ZpsdkSelectorConfigNode configNode = Core.Config.GetConfigNode<ZpsdkSelectorConfigNode>(
        ZpsdkSelectorConfigNode.ConfigKey
    );
    private readonly ZpsdkFirebaseConfigurationImporter<T> importer = new();

    /// <summary>Successful impressions of other providers since the last cross-promotion impression.</summary>
    private int nonCrossPromoAdCounter;
    /// <summary>
    /// Successful cross-promotion impressions since this selector was created; compared with
    /// crossPromoMaxNumber and never reset.
    /// </summary>
    private int crossPromoAdCounter;
    /// <summary>
    /// Set by the first successful impression of another provider and never cleared; TagProviders
    /// uses it to choose the tag.
    /// </summary>
    private bool firstNonCpFired;

    public ZpsdkSelector()
    {
        // The import is started before the unit's settings are read; WaitForImport later gives it
        // time to finish.
        if (configNode.importFirebaseConfig)
            importer.ImportConfig(configNode);
        var (name, config) = configNode.UnitOf<T>();
        logPreamble = name == null ? "[ZpsdkSelector]" : $"[ZpsdkSelector:{name}]";
        if (config == null)
            Log.Info($"[ZpsdkSelector] No configuration found for {typeof(T).Name}, creating default");
        // Keeps the node's own object, not a copy, and reads its fields at each use, so values
        // that change on it later reach selections already running. A default created here is not
        // stored in the node.
        adUnitConfig = config ?? new ZpsdkSelectorAdUnitConfig();
    }

    private static string TimeSinceStartup => string.Create(CultureInfo.InvariantCulture, $"Time since startup {Clock.Realtime:F3}s");

    /// <summary>
    /// An empty list, a cancellation or an exception during the selection all give null, so callers
    /// must handle null.
    /// </summary>
    public async Task<IAdUnitProvider<T>?> SelectProvider(
        List<IAdUnitProvider<T>> providers,
        string? placement,
        bool immediate,
        CancellationToken cancellationToken
    )
    {
        if (providers.Count == 0)
        {
            Log.Info($"{logPreamble} No providers found, returning null.");
            return null;
        }

        Log.Info($"{logPreamble} Selecting from {providers.Count} providers, {TimeSinceStartup}");
        try
        {
            // The await matters: returning the task itself would let its exceptions bypass the
            // catch blocks below.
            return await Select(providers, new Request(placement, immediate, cancellationToken));
        }
        catch (OperationCanceledException)
        {
            return null;
        }
        catch (Exception error)
        {
            Log.Info($"{logPreamble} Threw an exception after {TimeSinceStartup} {error}");
            return null;
        }
    }

    public void OnFinished(T result)
    {
        Log.Info($"{logPreamble} Selector got Finished signal, result was success: {result.WasSuccess}, {TimeSinceStartup}");
        // Failed shows change no counter, so a failed cross-promotion show keeps its turn.
        if (!result.WasSuccess)
            return;
        // The result carries a Type and not an instance, so a plain type test as in Select is not
        // possible here.
        if (ReflectionUtility.InheritsOrImplements(result.ProviderType, typeof(ICrossPromoProvider)))
        {
            crossPromoAdCounter = crossPromoAdCounter + 1;
            // Restarts the interval. With an interval of 3, two successful shows of other
            // providers bring this counter to 2, and the third show is cross-promotion's turn
            // again.
            nonCrossPromoAdCounter = 0;
            Log.Info($"{logPreamble}  Selector discovered successful Cross-Promo impression (total of {crossPromoAdCounter})");
            return;
        }

        nonCrossPromoAdCounter++;
        if (!firstNonCpFired)
            Log.Info($"{logPreamble} Selector discovered first successful non-Cross-Promo impression (nr {nonCrossPromoAdCounter})");
        firstNonCpFired = true;
    }

    private async Task<IAdUnitProvider<T>?> Select(List<IAdUnitProvider<T>> providers, Request request)
    {
        // The first match in list order wins, so the order of the list matters. Bidding providers
        // cannot become the mediation.
        var mediation = providers.Find(provider => provider is not (ICrossPromoProvider or IBiddingProvider));
        var crossPromo = providers.Find(provider => provider is ICrossPromoProvider);
        if (mediation == null)
            Log.Warning($"{logPreamble} No mediation provider found for result {typeof(T).Name}");
        if (crossPromo == null)
            Log.Warning($"{logPreamble} No cross promo provider found for result {typeof(T).Name}");
        // With one candidate there is nothing to rank: the result of its own PrepareAsync is
        // returned, without this class's timeout or retries.
        if (mediation == null || crossPromo == null)
            return await (mediation ?? crossPromo).PrepareAsync(request.Placement, request.Cancellation);
        // In mode -1 the mediation gets up to retryCount attempts before the import is awaited. If
        // they all fail, the code goes on, because imported settings may still change the mode; if
        // they do not, RunMediationOnlyCycles makes a second round.
        if (adUnitConfig.cpAdInterval == CrossPromoOff && await TryMediationRepeatedly(mediation, request))
            return mediation;
        // Returns whatever cross-promotion's own preparation yields; the mediation is not tried as
        // a fallback in this mode.
        if (adUnitConfig.cpAdInterval == CrossPromoOnly)
            return await crossPromo.PrepareAsync(request.Placement, request.Cancellation);

        var choice = Choose(mediation, crossPromo);
        // Asked to prepare before the wait for the import, so that loading and waiting can
        // overlap.
        choice.Selected.Prepare(request.Placement);
        await WaitForImport(request.Cancellation);
        // The import may have switched cross-promotion off after it was chosen.
        if (adUnitConfig.cpAdInterval == CrossPromoOff)
            return await RunMediationOnlyCycles(mediation, request);
        // What the mediation's ad will earn is known only once it has loaded.
        if (adUnitConfig.revenueThreshold > 0 && choice.Selected == mediation && !request.IsImmediate)
            await PrepareOrTimeout(mediation, request);
        // A provider below the threshold gives way only if the fallback becomes ready; otherwise
        // the steps below still try the selected one. For an immediate request the revenue is read
        // without waiting for a load.
        if (IsBelowRevenueThreshold(choice.Selected) && await PrepareOrTimeout(choice.Fallback, request))
        {
            Tag(choice.Fallback, "ecpm-fill");
            return choice.Fallback;
        }

        // The tag is set before the outcome is known, since either provider may still serve.
        TagProviders(choice);
        // An immediate request takes a provider that is ready now. If neither is, it runs the same
        // cycles as other requests and so may wait.
        return (request.IsImmediate ? GetReadyNow(choice) : null) ?? await RunCycles(choice, request);
    }

    private async Task<bool> TryMediationRepeatedly(IAdUnitProvider<T> mediation, Request request)
    {
        // Attempts follow each other without a pause. After a cancellation each remaining one
        // returns false at once, so the loop ends quickly.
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

    private Choice Choose(IAdUnitProvider<T> mediation, IAdUnitProvider<T> crossPromo)
    {
        var interval = adUnitConfig.cpAdInterval;
        var cap = adUnitConfig.crossPromoMaxNumber;
        // With a cap of 5, the fifth impression is still allowed (4 < 5) and the sixth is not.
        var isBelowCap = cap < 1 || crossPromoAdCounter < cap;
        // The + 1 counts the show being selected: with an interval of 3, the turn comes when the
        // counter is 2. The test is >= because the counter keeps growing if the mediation serves
        // in cross-promotion's turn, and the turn must then stay open.
        var isCrossPromoTurn = interval is not (CrossPromoOff or CrossPromoOnNoFill) && nonCrossPromoAdCounter + 1 >= interval;
        // If the turn has come but the cap is reached, the mediation is selected and
        // cross-promotion becomes the fallback, which TryFallback then refuses.
        var (selected, fallback) = isCrossPromoTurn && isBelowCap ? (crossPromo, mediation) : (mediation, crossPromo);
        return new Choice(selected, fallback, isBelowCap, IsNoFillOnly: interval == CrossPromoOnNoFill);
    }

    private async Task WaitForImport(CancellationToken cancellationToken)
    {
        // The setting is in milliseconds and the clock in seconds: 10000 puts the deadline 10
        // seconds ahead. Zero or less means no wait.
        var deadline = Clock.Realtime + (configNode.firebaseConfigWaitTimeoutMs / 1000.0);
        while (importer.isWaitingForFirebaseConfig && !cancellationToken.IsCancellationRequested && Clock.Realtime < deadline)
        {
            // The delay gets no token, so a cancellation ends the loop through its condition and
            // not through an exception. The later steps check the token themselves.
            await Clock.Delay(1, CancellationToken.None);
        }
    }

    /// <returns>The mediation provider, even if it is not ready; null if the selection was cancelled.</returns>
    private async Task<IAdUnitProvider<T>?> RunMediationOnlyCycles(IAdUnitProvider<T> mediation, Request request)
    {
        Log.Info($"{logPreamble} CrossPromo is disabled {TimeSinceStartup}");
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

    private bool IsBelowRevenueThreshold(IAdUnitProvider<T> selected)
    {
        // Expected revenue is per impression and the threshold per thousand: 0.002 becomes 2,
        // which is below a threshold of 5.
        var ecpm = selected.ExpectedRevenue * 1000;
        var threshold = adUnitConfig.revenueThreshold;
        if (threshold > 0)
            Log.Info($"{logPreamble} Ad expected revenue (cpm) is {ecpm}, compared to set revenue threshold {threshold}.");
        // Cross-promotion is exempt from the threshold. With the default threshold of 0, only a
        // negative revenue would count as below.
        var isBelow = selected is not ICrossPromoProvider && ecpm < threshold;
        if (isBelow)
        {
            Log.Info(
                $"{logPreamble} Ad expected revenue (cpm) is below revenue threshold for {selected.GetType().Name}, "
                    + "it will now fallback to another provider."
            );
        }

        return isBelow;
    }

    /// <summary>
    /// Marks the cross-promotion provider with the reason it would serve: "pre-fill" if it is
    /// selected before any other provider's impression, "no-fill" if it is the fallback in mode 0
    /// after such an impression, and "internal-fill" otherwise. In mode 0 before that impression
    /// the tag is therefore "internal-fill".
    /// </summary>
    private void TagProviders(Choice choice)
    {
        if (adUnitConfig.CrossPromoPossibleFirst && !firstNonCpFired && choice.Selected is ICrossPromoProvider)
            Tag(choice.Selected, "pre-fill");
        else if (firstNonCpFired && choice.IsNoFillOnly && choice.Fallback is ICrossPromoProvider)
            Tag(choice.Fallback, "no-fill");
        else
            Tag(choice.Selected is ICrossPromoProvider ? choice.Selected : choice.Fallback, "internal-fill");
    }

    /// <summary>
    /// Does nothing for a provider that is not cross-promotion, so callers need not check the kind
    /// first.
    /// </summary>
    private static void Tag(IAdUnitProvider<T> provider, string reason) =>
        (provider as ICrossPromoProvider)?.AddTrackingParameter(TrackingParam, reason);

    /// <summary>
    /// Only reads IsReady and starts no preparation, so it returns without waiting.
    /// </summary>
    private IAdUnitProvider<T>? GetReadyNow(Choice choice)
    {
        if (choice.Selected.IsReady)
            return choice.Selected;
        var isReady = choice.Fallback.IsReady;
        Log.Info(
            isReady
                ? $"{logPreamble} Immediate call is true, and fallback provider is ready, returning fallback provider: {TimeSinceStartup}"
                : $"{logPreamble} Immediate call is true, but fallback provider is not ready, "
                    + $"proceeding with normal procedure: {TimeSinceStartup}"
        );
        return isReady ? choice.Fallback : null;
    }

    /// <summary>Tries the selected provider and its fallback in turn, until one is ready or the retries are used up.</summary>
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
            // A negative setting counts as no pause.
            await Clock.Delay(Math.Max(0, configNode.waitBeforeRetry), request.Cancellation);
        }

        Log.Info($"{logPreamble} Selector failed to find a provider after {adUnitConfig.retryCount} retries, {TimeSinceStartup}");
        return null;
    }

    private async Task<IAdUnitProvider<T>> AvoidPlacementCap(Choice choice, Request request)
    {
        // Only providers that implement IPlacementCap can be capped; a null placement is looked up
        // as an empty name.
        var isCapped = choice.Selected is IPlacementCap cap && cap.IsCapped(request.Placement ?? "");
        if (!isCapped)
            return choice.Selected;
        Log.Info($"{logPreamble} Mediation cap reached for {choice.Selected.GetType().Name}, trying callback");
        // If the fallback does not become ready, the capped provider is returned after all, so
        // this step never turns a found provider into null.
        return await PrepareOrTimeout(choice.Fallback, request) ? choice.Fallback : choice.Selected;
    }

    private async Task<bool> TryFallback(Choice choice, Request request)
    {
        var isMediation = choice.Fallback is not ICrossPromoProvider;
        // CrossPromoPossibleFirst is a constant true in the settings class, so the cap alone
        // decides here as long as that stays so.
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

    /// <summary>Makes one attempt to prepare a provider, limited by the unit's timeout or the ad service's, whichever is shorter.</summary>
    private async Task<bool> PrepareOrTimeout(IAdUnitProvider<T> provider, Request request)
    {
        // Needed besides the check in BeginCycle, because Select and TryMediationRepeatedly call
        // this method outside the cycles, and a cancellation can also come between two attempts of
        // one cycle.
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
            // WhenAny does not throw when a task fails, so the outcome is read from the
            // preparation task afterwards. A preparation that loses to the timeout is not stopped
            // here and may still be running when the next attempt calls PrepareAsync again.
            await Task.WhenAny(preparation, timeout);
            // Completion is not enough: a provider can finish its preparation without having an
            // ad, so its own readiness is the answer.
            if (preparation.IsCompletedSuccessfully)
                return provider.IsReady;
            // GetBaseException unwraps the task's AggregateException. Without a fault the timeout
            // text is logged, also for a cancelled preparation; the task status in the message
            // tells them apart.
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
            // Reached when a call throws directly and not through its task. It counts as a failed
            // attempt, so the caller can go on to the fallback.
            Log.Error($"{logPreamble} Exception in PrepareOrTimeout: {error.Message}. {TimeSinceStartup}, StackTrace: {error.StackTrace}");
        }

        return false;
    }

    private sealed record Request(string? Placement, bool IsImmediate, CancellationToken Cancellation);

    /// <summary>
    /// The ranking and both flags are fixed when Choose runs. Settings imported afterwards do not
    /// change them, which is why Select checks the interval for -1 again after the wait.
    /// </summary>
    private sealed record Choice(IAdUnitProvider<T> Selected, IAdUnitProvider<T> Fallback, bool IsBelowCap, bool IsNoFillOnly);
}
