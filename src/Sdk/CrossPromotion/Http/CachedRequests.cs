namespace Norvella.CrossPromo;

/// <summary>A small set of URLs that could not be sent and wait to be replayed.</summary>
public sealed class CachedRequests
{
    private readonly List<string> urls = [];

    /// <summary>How many URLs are held at most; further ones are dropped.</summary>
    public int Size => 15;

    public void AddRequest(string url)
    {
        if (urls.Count < Size && !urls.Contains(url))
            urls.Add(url);
    }

    public void RemoveRequest(string url) => urls.Remove(url);

    /// <returns>The oldest URL, which is removed from the set; null when the set is empty.</returns>
    public string? ConsumeRequest()
    {
        if (urls is not [var first, ..])
            return null;
        urls.RemoveAt(0);
        return first;
    }
}
