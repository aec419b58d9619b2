using System.Runtime.InteropServices;
using System.Text.Json;

namespace Driftrow.Backend;

/// <summary>Reads the JSON body of a request.</summary>
internal static class JsonRequest
{
    /// <returns>Null when the body is not valid JSON of this type, or contains a string that is not valid Unicode.</returns>
    public static async Task<T?> ReadJson<T>(this HttpRequest request, JsonSerializerOptions? options = null)
    {
        try
        {
            using var document = await JsonDocument.ParseAsync(request.Body, cancellationToken: request.HttpContext.RequestAborted);
            return HasValidStrings(JsonMarshal.GetRawUtf8Value(document.RootElement)) ? document.Deserialize<T>(options) : default;
        }
        catch (JsonException)
        {
            return default;
        }
    }

    /// <summary>
    /// Checks that all strings are valid Unicode. The parser accepts lone surrogates and invalid UTF-8, and throws only when such a string
    /// is read.
    /// </summary>
    private static bool HasValidStrings(ReadOnlySpan<byte> json)
    {
        var reader = new Utf8JsonReader(json);
        try
        {
            while (reader.Read())
            {
                if (reader.TokenType is JsonTokenType.String or JsonTokenType.PropertyName)
                    reader.GetString();
            }

            return true;
        }
        catch (InvalidOperationException)
        {
            return false;
        }
    }
}
