/*
 * Serializes the object once, on creation, and keeps the JSON text together with its bytes, so the
 * two forms of the body can't differ.
 */
using System.Text;
using Norvella.Web;

namespace Norvella.Serialization.Json;

/// <summary>A web request body that contains an object as JSON.</summary>
public sealed class JsonPayload : IWebRequestPayload
{
    private JsonPayload(string json)
    {
        Payload = json;
        // Encoding.UTF8.GetBytes adds no byte order mark.
        BinaryData = Encoding.UTF8.GetBytes(json);
    }

    public string Payload { get; }

    public string ContentType => "application/json";

    public string DefaultMethod => "POST";

    public bool AttachToUri => false;

    public byte[] BinaryData { get; }

    public static JsonPayload CreatePostFromObject(object value) => new(Json.SerializeToString(value));
}
