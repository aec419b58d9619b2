namespace Norvella.Firebase;

/// <summary>Receives callbacks from the native side and forwards them to a handler.</summary>
public interface INativeProxy<TFetchData>
{
    void Build(IFirebaseFetchCallbacksHandler<TFetchData> handler);
}
