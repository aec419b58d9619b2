namespace Norvella.Advertisements.AlMax;

/// <summary>Ads of one format from the mediation. Nothing is loaded before the player was asked for consent.</summary>
public abstract class AlMaxProviderBase<T> : StateEventBase, IAdUnitProvider<T> where T : class, IAdResult
{
    public const string MediationName = "AlMAX";

    private string? currentPlacement;
    private T? currentResult;
    private bool alMaxInitializationComplete;

    public virtual T CurrentResult => currentResult ??= CreateResult(currentPlacement);

    public abstract bool IsReady { get; }

    public virtual double ExpectedRevenue { get; private protected set; }

    protected abstract AlMaxFormat Format { get; }

    /// <summary>The mediation's identifier of the ad unit.</summary>
    protected string UnitId { get; private set; } = "";

    protected virtual string preamble => "[AlMaxProviderBase]";

    public virtual void Initialize()
    {
        var settings = AlmaxConfigNode.Current;
        UnitId = UnitIdOf(settings);
        if (settings.startMediationOnInitialization) AlmaxInitializer.EnsureInitialization(CompleteInitialization);
    }

    public virtual void Deinitialize()
    {
        Format.RevenuePaid -= OnRevenuePaid;
        UnbindEvents();
    }

    public virtual void Prepare(string? placement)
    {
        Log.InfoFormat("[{0}]: prepare starting (state {1})", GetType().Name, State);
        TakePlacement(placement);
        if (IsReady)
        {
            Log.InfoFormat("{0}: Prepare not starting (already in state {1})", preamble, State);
            return;
        }

        SetState(AdState.Preparing);
        Log.InfoFormat("{0}: prepare starting", preamble);
        if (alMaxInitializationComplete) PrepareInternal();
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
        TakePlacement(placement);
        // Before anything can fail, or a failure would be told with the result of the show before.
        currentResult = CreateResult(currentPlacement);
        if (State != AdState.Ready) Prepare(currentPlacement);
        SetState(AdState.WillShow);
        ShowInternal(currentPlacement);
    }

    protected abstract T CreateResult(string? placement);

    protected abstract string UnitIdOf(AlmaxConfigNode settings);

    protected abstract string UnitIdOf(Segment segment);

    protected abstract void PrepareInternal();

    protected abstract void ShowInternal(string? placement);

    protected abstract void BindEvents();

    protected abstract void UnbindEvents();

    protected void LogEvent(string name, string unitId, object? details) =>
        Log.InfoFormat("{0} {1} AdUnit = {2} {3}", preamble, name, unitId, details);

    private void TakePlacement(string? placement)
    {
        if (!string.IsNullOrEmpty(placement)) currentPlacement = placement;
    }

    private void CompleteInitialization()
    {
        if (alMaxInitializationComplete) return;
        alMaxInitializationComplete = true;
        ApplySegment(AlmaxConfigNode.Current);
        Format.RevenuePaid += OnRevenuePaid;
        BindEvents();
    }

    private void ApplySegment(AlmaxConfigNode settings)
    {
        var source = AlmaxInitializer.mediaSource;
        if (string.IsNullOrEmpty(source) || !settings.enableSegmentationByMediaSource) return;
        var segment = settings.segments.Find(s => s.mediaSource == source);
        if (segment != null && UnitIdOf(segment) is { Length: > 0 } id) UnitId = id;
    }

    private void OnRevenuePaid(string unitId, AlMaxAdInfo? info)
    {
        if (info == null) return;
        Core.GetService<IAdvertisementsService>()?.AdImpression?.Invoke(
            new AdImpressionInfo(MediationName, info.Placement, info.Revenue, info.NetworkName, info.AdFormat, info.AdUnitId));
    }
}
