namespace Norvella.Advertisements.AlMax;

/// <summary>Base class for providers of one mediation ad format. Nothing is loaded until the player has been asked for consent.</summary>
public abstract class AlMaxProviderBase<T> : StateEventBase, IAdUnitProvider<T>
    where T : class, IAdResult
{
    public const string MediationName = "AlMAX";

    /// <summary>The most recent non-empty placement.</summary>
    protected string? currentPlacement;

    // The mediation's ad unit ids. A media-source segment can override them.
    protected string videoId = "";
    protected string interstitialId = "";
    protected string bannerId = "";
    protected string appOpenId = "";

    private T? currentResult;
    private bool alMaxInitializationComplete;
    private bool isDeinitialized;

    public virtual T CurrentResult => currentResult ??= CreateResult(currentPlacement);

    public abstract bool IsReady { get; }

    public virtual double ExpectedRevenue { get; private protected set; }

    protected virtual string preamble => "[AlMaxProviderBase]";

    public virtual void Initialize()
    {
        var settings = AlmaxConfigNode.Current;
        videoId = settings.videoId;
        interstitialId = settings.interstitialId;
        bannerId = settings.bannerId;
        appOpenId = settings.appOpenAdId;
        if (settings.startMediationOnInitialization)
            AlmaxInitializer.EnsureInitialization(CompleteInitialization);
    }

    public virtual void Deinitialize()
    {
        isDeinitialized = true;
        UnbindEvents();
    }

    public virtual void Prepare(string? placement)
    {
        Log.InfoFormat("[{0}]: prepare starting (state {1})", GetType().Name, State);
        UpdatePlacement(placement);
        if (IsReady)
        {
            Log.InfoFormat("{0}: Prepare not starting (already in state {1})", preamble, State);
            return;
        }

        SetState(AdState.Preparing);
        Log.InfoFormat("{0}: prepare starting", preamble);
        if (alMaxInitializationComplete)
            PrepareInternal();
        else
        {
            AlmaxInitializer.EnsureInitialization(() =>
            {
                CompleteInitialization();
                PrepareInternal();
            });
        }
    }

    public virtual void Show(string? placement)
    {
        Log.InfoFormat("{0}: {1} show starting (state {2})", preamble, nameof(Show), State);
        UpdatePlacement(placement);
        // Created first, so that a failure is not reported with the previous show's result.
        currentResult = CreateResult(currentPlacement);
        if (State != AdState.Ready)
            Prepare(currentPlacement);
        SetState(AdState.WillShow);
        ShowInternal();
    }

    protected abstract T CreateResult(string? placement);

    protected abstract void PrepareInternal();

    protected abstract void ShowInternal();

    protected abstract void BindEvents();

    protected abstract void UnbindEvents();

    /// <summary>Reports an impression. Each format binds this to its own event.</summary>
    protected static void OnRevenuePaid(string unitId, AlMaxAdInfo? info)
    {
        if (info == null)
            return;
        Core.GetService<IAdvertisementsService>()
            ?.AdImpression?.Invoke(
                new AdImpressionInfo(MediationName, info.Placement, info.Revenue, info.NetworkName, info.AdFormat, info.AdUnitId)
            );
    }

    protected void LogEvent(string name, string unitId, AlMaxAdInfo? info) => LogEvent(name, unitId, info?.ToString() ?? "Null adInfo");

    protected void LogEvent(string name, string unitId, AlMaxErrorInfo? error) =>
        LogEvent(name, unitId, error?.ToString() ?? "Null error info");

    protected void LogEvent(string name, string unitId, string details) =>
        Log.InfoFormat("{0} {1} AdUnit = {2} {3}", preamble, name, unitId, details);

    private void UpdatePlacement(string? placement)
    {
        if (!string.IsNullOrEmpty(placement))
            currentPlacement = placement;
    }

    private void CompleteInitialization()
    {
        // The mediation may answer after the SDK has stopped. Bound again, this provider would report each impression a second time.
        if (alMaxInitializationComplete || isDeinitialized)
            return;
        alMaxInitializationComplete = true;
        ApplySegment(AlmaxConfigNode.Current);
        BindEvents();
    }

    private void ApplySegment(AlmaxConfigNode settings)
    {
        var source = AlmaxInitializer.mediaSource;
        if (string.IsNullOrEmpty(source) || !settings.enableSegmentationByMediaSource)
            return;
        if (settings.segments.Find(s => s.mediaSource == source) is not { } segment)
            return;
        Replace(ref bannerId, segment.bannerId);
        Replace(ref interstitialId, segment.interstitialId);
        Replace(ref videoId, segment.videoId);
        Replace(ref appOpenId, segment.appOpenAdId);

        static void Replace(ref string id, string other) => id = string.IsNullOrEmpty(other) ? id : other;
    }
}
