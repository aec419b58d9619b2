/// <summary>Describes a GET request. Its public fields receive the response.</summary>
public abstract class ServerGet : ServerData
{
    /// <summary>The query that is sent when the caller gives none.</summary>
    public virtual GetQuery? GetQuery() => null;

    public virtual object[]? GetObjectArray() => null;
}
