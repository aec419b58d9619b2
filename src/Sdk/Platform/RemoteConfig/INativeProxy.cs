namespace Norvella.Firebase;

/// <summary>Stands on the native side and hands its answers over.</summary>
public interface INativeProxy<TFetchData>
{
    void Build(IFirebaseFetchCallbacksHandler<TFetchData> handler);
}
