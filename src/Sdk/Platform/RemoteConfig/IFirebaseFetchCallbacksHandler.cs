namespace Norvella.Firebase;

/// <summary>What the native side tells, always on the main thread.</summary>
public interface IFirebaseFetchCallbacksHandler<TFetchData>
{
    void OnInitializeSucceeded();

    void OnFetchSucceeded(TFetchData result);

    void OnFetchFailed(string? error);

    void OnValuesUpdated(TFetchData result);
}
