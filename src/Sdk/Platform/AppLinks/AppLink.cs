namespace Norvella.AppLinks;

public sealed class AppLink : IAppLink
{
    /// <exception cref="UriFormatException">The text is not an absolute URI.</exception>
    public AppLink(string link)
        : this(Parse(link) ?? throw new UriFormatException("The link is not an absolute address.")) { }

    public AppLink(Uri address)
    {
        // Uri changes case and escaping, so the parts are cut from the text itself.
        FullPath = address.OriginalString;
        var withoutFragment = FullPath.Split('#')[0];
        RawQuery = withoutFragment.IndexOf('?') is >= 0 and var start ? withoutFragment[start..] : "";
        Domain =
            address.Scheme is "http" or "https" || address.Host.Length == 0
                ? address.Host
                : FullPath.Split("//", 2)[^1].Split('/', '?', '#')[0];
        ParseQuery();
    }

    public string Domain { get; }

    public string FullPath { get; }

    public string RawQuery { get; }

    public PropertyTree ParsedQuery { get; } = new();

    /// <summary>The link without its fragment and the values of its parameters, for logs.</summary>
    public override string ToString() => Describe(FullPath);

    /// <returns>Null when the text is not an absolute URI.</returns>
    internal static Uri? Parse(string? link) =>
        // On Unix a bare path would parse as a file URI.
        Uri.TryCreate(link, UriKind.Absolute, out var uri)
        && link.TrimStart().StartsWith(uri.Scheme + ":", StringComparison.OrdinalIgnoreCase)
            ? uri
            : null;

    /// <summary>Returns the parts of a link that are safe to log: scheme, host, path and the query's parameter names.</summary>
    internal static string Describe(string? link) =>
        Parse(link) is { } uri
            ? $"{uri.Scheme}://{uri.Host}{(uri.Host.Length > 0 ? uri.AbsolutePath : "")}{GetParameterNames(uri.Query)}"
            : "(not an absolute address)";

    /// <summary>Returns the query's parameter names, escaped so that they can't break a log line.</summary>
    private static string GetParameterNames(string query) =>
        query.Length == 0
            ? ""
            : "?" + string.Join('&', HttpUtility.ParseQueryString(query).Select(p => p.Key).OfType<string>().Select(Uri.EscapeDataString));

    private void ParseQuery()
    {
        try
        {
            foreach (var entry in HttpUtility.ParseQueryString(RawQuery))
            {
                // Check for duplicates here, because PropertyTree's own error would log the name unescaped.
                var isRepeated = entry.Key != null && ParsedQuery.Properties.ContainsKey(entry.Key);
                if (isRepeated)
                    Exceptions.Throw(new ArgumentException($"The key '{Uri.EscapeDataString(entry.Key!)}' is repeated."));
                else
                    ParsedQuery.AddProperty(entry.Key!, entry.Value);
            }
        }
        catch (ArgumentException error)
        {
            Log.InfoFormat("{0} :: Exception {1} while Parsing Query => {2}", nameof(AppLink), error.Message, GetParameterNames(RawQuery));
        }
    }
}
