namespace Norvella.AppLinks;

internal static class HttpUtility
{
    /// <param name="query">The query string, with or without its leading "?".</param>
    public static HttpValueCollection ParseQueryString(string query)
    {
        ArgumentNullException.ThrowIfNull(query);
        return new HttpValueCollection(query.StartsWith('?') ? query[1..] : query, urlencoded: true);
    }
}
