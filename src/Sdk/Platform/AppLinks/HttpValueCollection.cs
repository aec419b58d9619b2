/*
 * Parses a query into key and value entries and writes them back as text. Lookups go through
 * Matching, which scans the entries in order; a null key finds the entries without a key.
 */
using System.Collections;
using System.Collections.ObjectModel;
using System.Text;

namespace Norvella.AppLinks;

/// <summary>The parameters of a query, in order. Keys may repeat, and lookups ignore their case.</summary>
internal sealed class HttpValueCollection : Collection<HttpValue>
{
    public HttpValueCollection(string? query, bool urlencoded)
    {
        if (string.IsNullOrEmpty(query))
            return;
        // A trailing separator becomes a last entry with a null key and an empty value, so that
        // ToString writes it back: "a=1&b=x=y&" gives a="1", b="x=y" and the empty entry, and
        // comes out as "a=1&b=x%3Dy&".
        var endsWithSeparator = query.EndsWith('&');
        foreach (var segment in (endsWithSeparator ? query[..^1] : query).Split('&'))
        {
            // Splits at the first '=' only. A segment without one is kept, under a null key, only
            // if urlencoded is false.
            if (segment.Split('=', 2) is [var key, var value])
                Add(Decode(key), Decode(value));
            else if (!urlencoded)
                Add(null, segment);
        }

        if (endsWithSeparator)
            Add(null, "");

        string Decode(string text) => urlencoded ? Uri.UnescapeDataString(text) : text;
    }

    /// <summary>The value of the first entry with the key, which must be present.</summary>
    public string this[string? key]
    {
        get => Matching(key).First().Value;
        set => Matching(key).First().Value = value;
    }

    public void Add(string? key, string value) => Add(new HttpValue(key, value));

    public bool ContainsKey(string? key) => Matching(key).Any();

    public string[] GetValues(string? key) => [.. Matching(key).Select(entry => entry.Value)];

    /// <summary>
    /// ToList takes a snapshot, because removing entries while enumerating the collection would
    /// throw.
    /// </summary>
    public void Remove(string? key) => Matching(key).ToList().ForEach(entry => Remove(entry));

    public override string ToString() => ToString(urlencoded: true, excludeKeys: null);

    public string ToString(bool urlencoded, IDictionary? excludeKeys)
    {
        var text = new StringBuilder();
        // Entries without a key can't be excluded; whether case matters is up to the dictionary
        // passed in.
        foreach (var entry in this.Where(entry => entry.Key == null || excludeKeys?.Contains(entry.Key) != true))
        {
            if (text.Length > 0)
                text.Append('&');
            if (entry.Key != null)
                text.Append(Encode(entry.Key)).Append('=');
            text.Append(Encode(entry.Value));
        }

        return text.ToString();

        string Encode(string part) => urlencoded ? Uri.EscapeDataString(part) : part;
    }

    private IEnumerable<HttpValue> Matching(string? key) =>
        this.Where(entry => string.Equals(entry.Key, key, StringComparison.OrdinalIgnoreCase));
}
