/*
 * Carries request parameters as a query string, which WebRequest appends to its URL because
 * AttachToUri is true.
 */
namespace Norvella.Web;

/// <summary>A payload that is sent as the URL's query string.</summary>
public sealed class UrlEncodedPayload(string payload) : IWebRequestPayload
{
    public string Payload { get; } = payload;

    public string ContentType => "application/x-www-form-urlencoded";

    public string DefaultMethod => "GET";

    public bool AttachToUri => true;

    public byte[]? BinaryData => null;

    public static UrlEncodedPayload CreateFromDictionary(IReadOnlyDictionary<string, string>? parameters)
    {
        // Null counts as no parameters. A key q with the value "a b" gives ?q=a%20b, and without
        // pairs no question mark is added.
        var pairs = (parameters ?? new Dictionary<string, string>()).Select(p => $"{p.Key}={Uri.EscapeDataString(p.Value)}");
        var text = string.Join('&', pairs);
        return new UrlEncodedPayload(text.Length == 0 ? "" : "?" + text);
    }
}
