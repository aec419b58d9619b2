/// <summary>A component that keeps the last record of a type and redraws itself for every new one.</summary>
public abstract class DataListener<T> : Component
    where T : ServerDataBaseClass
{
    /// <summary>Whether to redraw from the last record whenever the component is enabled.</summary>
    public bool RefreshOnEnable = true;

    public T? Data;

    /// <summary>Raised after every redraw.</summary>
    public readonly EventList<T> OnRefreshedEvent = new();

    private bool first_refresh;

    /// <summary>Redraws from a new record, or from the last one when <paramref name="data"/> is null.</summary>
    public void Refresh(T? data)
    {
        if (!this.IsAlive())
            return;
        Data = data ?? Data;
        if (Data == null)
            return;
        if (!first_refresh)
        {
            first_refresh = true;
            OnFirstLoad(Data);
        }

        OnRefresh(Data);
        OnRefreshedEvent.Invoke(Data);
    }

    public void HandleLink(T data) => UrlHandler.HandleUrl(data.GetLink());

    public void HandleLink()
    {
        if (Data != null)
            HandleLink(Data);
    }

    /// <summary>Runs once, before the first redraw.</summary>
    public virtual void OnFirstLoad(T data) { }

    public abstract void OnRefresh(T data);

    public virtual void OnClock() { }

    protected override void OnCreated() => UserDataManager.ListenForClock(OnClock);

    protected override void OnEnabled()
    {
        if (Data != null && RefreshOnEnable)
            Refresh(Data);
    }
}
