/// <summary>A GET request and, in its fields, the shape of the answer.</summary>
public abstract class ServerGet : ServerData
{
    /// <summary>The query that is sent when the caller gives none.</summary>
    public virtual GetQuery? GetQuery() => null;

    public virtual object[]? GetObjectArray() => null;
}
