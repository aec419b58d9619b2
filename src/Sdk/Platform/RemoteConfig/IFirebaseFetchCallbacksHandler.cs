namespace Norvella.Firebase;

/// <summary>Handles the native remote config callbacks, always on the main thread.</summary>
public interface IFirebaseFetchCallbacksHandler<TFetchData>
{
    void OnInitializeSucceeded();

    void OnFetchSucceeded(TFetchData result);

    void OnFetchFailed(string? error);

    void OnValuesUpdated(TFetchData result);
}
