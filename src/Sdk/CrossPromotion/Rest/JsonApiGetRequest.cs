using System.Threading.Tasks;
using Norvella.Serialization.Json;

namespace Norvella.CrossPromo.WaterfallSource;

/// <summary>A GET whose response is a JSON record.</summary>
public sealed class JsonApiGetRequest<T> : ApiGetRequest
{
    public JsonApiGetRequest(string url, Route route, IReadOnlyDictionary<string, string>? additionalHeaders = null)
        : base(url, route)
    {
        RequestHeaders["accept"] = "application/json";
        foreach (var (name, value) in additionalHeaders ?? new Dictionary<string, string>())
            RequestHeaders[name] = value;
    }

    public Dictionary<string, string> RequestHeaders => request.Headers;

    /// <summary>The response; the default unless the request succeeded.</summary>
    public T? Data => HasSucceeded ? Json.DeserializeFromString<T>(request.Text) : default;

    public new async Task<T?> SendAsync()
    {
        await base.SendAsync();
        return Data;
    }

    public void Send(Action<T?> callback)
    {
        if (callback == null)
            throw new ArgumentNullException(nameof(callback), $"Cannot be null:{nameof(callback)}");
        base.Send(_ => callback(Data));
    }
}
