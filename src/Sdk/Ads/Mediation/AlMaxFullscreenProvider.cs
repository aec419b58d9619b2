namespace Norvella.Advertisements.AlMax;

/// <summary>Base class for providers of the mediation's full-screen ads.</summary>
public abstract class AlMaxFullscreenProvider<T> : AlMaxProviderBase<T>
    where T : class, IAdResult
{
    public override bool IsReady => Format.IsReady(UnitId);

    protected abstract AlMaxFormat Format { get; }

    protected abstract string UnitId { get; }

    /// <summary>The event names used in log messages.</summary>
    private protected abstract FullscreenEventNames EventNames { get; }

    protected override void PrepareInternal() => Format.Load(UnitId);

    protected override void BindEvents()
    {
        Format.RevenuePaid += OnRevenuePaid;
        Format.Loaded += OnLoaded;
        Format.LoadFailed += OnLoadFailed;
        Format.DisplayFailed += OnDisplayFailed;
        Format.Hidden += OnHidden;
        Format.Displayed += OnDisplayed;
        Format.Clicked += OnClicked;
    }

    protected override void UnbindEvents()
    {
        Format.RevenuePaid -= OnRevenuePaid;
        Format.Loaded -= OnLoaded;
        Format.LoadFailed -= OnLoadFailed;
        Format.DisplayFailed -= OnDisplayFailed;
        Format.Hidden -= OnHidden;
        Format.Displayed -= OnDisplayed;
        Format.Clicked -= OnClicked;
    }

    private void OnLoaded(string unitId, AlMaxAdInfo? info)
    {
        LogEvent(EventNames.Loaded, unitId, info);
        ExpectedRevenue = info?.Revenue ?? 0;
        SetState(AdState.Ready);
    }

    private void OnLoadFailed(string unitId, AlMaxErrorInfo? error)
    {
        LogEvent(EventNames.LoadFailed, unitId, error);
        SetState(AdState.PrepareFailed);
    }

    private void OnDisplayFailed(string unitId, AlMaxAdInfo? info)
    {
        LogEvent(EventNames.DisplayFailed, unitId, info);
        SetState(AdState.ShowFailed);
    }

    private void OnDisplayed(string unitId, AlMaxAdInfo? info)
    {
        LogEvent(EventNames.Displayed, unitId, info);
        CurrentResult.WasSuccess = true;
        SetState(AdState.Showing);
    }

    private void OnClicked(string unitId, AlMaxAdInfo? info)
    {
        LogEvent(EventNames.Clicked, unitId, info);
        CurrentResult.WasClicked = true;
        SetState(AdState.Clicked);
    }

    private void OnHidden(string unitId, AlMaxAdInfo? info)
    {
        LogEvent(EventNames.Hidden, unitId, info);
        SetState(AdState.Finished);
    }

    private protected sealed record FullscreenEventNames(
        string Loaded,
        string LoadFailed,
        string Displayed,
        string DisplayFailed,
        string Clicked,
        string Hidden
    );
}
