namespace Driftrow.Backend;

/// <summary>A request that reached a service. Path and query are percent-encoded, the query with its "?".</summary>
public sealed record ReceivedRequest(string Method, string Path, string Query);
