namespace Norvella.Firebase;

/// <summary>For platforms without a native side.</summary>
public sealed class DummyProxy : INativeProxy<string>
{
    public void Build(IFirebaseFetchCallbacksHandler<string> handler) { }
}
