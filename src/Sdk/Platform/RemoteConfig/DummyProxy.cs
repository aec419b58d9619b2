namespace Norvella.Firebase;

/// <summary>A proxy that does nothing, for platforms without a native side.</summary>
public sealed class DummyProxy : INativeProxy<string>
{
    public void Build(IFirebaseFetchCallbacksHandler<string> handler) { }
}
