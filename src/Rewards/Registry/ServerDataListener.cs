/// <summary>A data listener that receives every successful refresh of its record type from <see cref="UserDataManager"/>.</summary>
public abstract class ServerDataListener<T> : DataListener<T>
    where T : ServerGet
{
    /// <summary>
    /// Refreshes the record from the server if <paramref name="ifTrue"/> is true. If there is no record yet, the request is repeated until
    /// it succeeds.
    /// </summary>
    public void RefreshData(bool ifTrue)
    {
        if (ifTrue)
            UserDataManager.RefreshForPage<T>();
    }

    /// <inheritdoc cref="RefreshData(bool)"/>
    public void RefreshData<TIgnored>(bool ifTrue) => RefreshData(ifTrue);

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!UserDataManager.ListenForData<T>(Refresh))
            EngineLog.Error("Server Data does not make a request data of type " + typeof(T).FullName);
        if (UserDataManager.GetCurrentData<T>() is { } current)
            Refresh(current);
    }
}
