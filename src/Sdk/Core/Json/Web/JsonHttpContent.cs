using System.Net.Http;
using System.Net.Http.Headers;
using System.Text;

namespace Norvella.Serialization.Json;

/// <summary>An HTTP body that contains an object as pretty-printed JSON.</summary>
public sealed class JsonHttpContent : ByteArrayContent
{
    public JsonHttpContent(object value)
        : base(Encoding.UTF8.GetBytes(Json.SerializeToString(value, pretty: true))) =>
        Headers.ContentType = new MediaTypeHeaderValue("application/json");
}
