/*
 * Converts between JSON text and JsonNode trees. Parse leaves the syntax to System.Text.Json, and
 * From copies the parsed elements into nodes, which outlive the document. In the other direction,
 * ToText lets Write walk the tree recursively into a byte buffer kept per thread, then decodes
 * those bytes into a string.
 */
using System.Buffers;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Driftrow.Engine.Json;

public sealed partial class JsonNode
{
    /// <summary>
    /// Text nested deeper than this makes Parse throw a FormatException.
    /// </summary>
    private const int MaxNestingDepth = 256;

    private static readonly JavaScriptEncoder Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping;

    /// <summary>Reused, since a writer allocates 4 KB at once and records are serialised many times a second.</summary>
    [ThreadStatic]
    private static ArrayBufferWriter<byte>? scratch;

    /// <summary>Parses JSON. Blank input gives an empty string value.</summary>
    /// <exception cref="FormatException">The text is not valid JSON.</exception>
    public static JsonNode? Parse(string text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return "";
        try
        {
            var options = new JsonDocumentOptions { MaxDepth = MaxNestingDepth, AllowTrailingCommas = true };
            // The parser rejects a leading byte order mark, so it is trimmed first.
            using var document = JsonDocument.Parse(text.TrimStart('\uFEFF'), options);
            return From(document.RootElement);
        }
        // Half a surrogate pair is an ArgumentException as a character, and an InvalidOperationException as an escape.
        catch (Exception error) when (error is JsonException or ArgumentException or InvalidOperationException)
        {
            throw new FormatException($"No valid JSON: {error.Message}", error);
        }
    }

    /// <summary>
    /// The text null also gives a null node, so only the return value tells whether parsing failed.
    /// </summary>
    public static bool TryParse(string text, out JsonNode? node)
    {
        try
        {
            node = Parse(text);
            return true;
        }
        catch (FormatException)
        {
            node = null;
            return false;
        }
    }

    /// <summary>The compact JSON text.</summary>
    public override string ToString() => ToText(indented: false);

    public string ToText(bool indented)
    {
        var buffer = scratch ??= new ArrayBufferWriter<byte>();
        // Without this, the new text would follow that of the previous call on this thread.
        buffer.ResetWrittenCount();
        var options = new JsonWriterOptions
        {
            Indented = indented,
            Encoder = Encoder,
            MaxDepth = MaxNestingDepth,
            NewLine = "\n",
        };
        // Disposing the writer flushes its last bytes into the buffer, so the block must end
        // before the buffer is read.
        using (var writer = new Utf8JsonWriter(buffer, options))
            Write(this, writer);
        return Encoding.UTF8.GetString(buffer.WrittenSpan);
    }

    private static JsonNode? From(JsonElement element)
    {
        switch (element.ValueKind)
        {
            case JsonValueKind.Object:
                var node = NewObject();
                node.keys.Capacity = element.GetPropertyCount();
                node.items.Capacity = node.keys.Capacity;
                // The indexer replaces the value of a repeated key but keeps its first place:
                // {"a":1,"b":2,"a":3} becomes a = 3, b = 2.
                foreach (var property in element.EnumerateObject())
                    node[property.Name] = From(property.Value);
                return node;
            case JsonValueKind.Array:
                // NewArray enumerates the lazy Select at once, while the document is still open.
                return NewArray(element.EnumerateArray().Select(From));
            case JsonValueKind.String:
                return element.GetString()!;
            case JsonValueKind.Number:
                // Keeping the raw text avoids rounding: 1.10 is written back as 1.10.
                return new JsonNode(JsonKind.Number, element.GetRawText());
            case JsonValueKind.True or JsonValueKind.False:
                return element.GetBoolean();
            default:
                // A JSON null ends up here, and Write turns the null reference back into null.
                return null;
        }
    }

    private static void Write(JsonNode? node, Utf8JsonWriter writer)
    {
        switch (node?.Kind)
        {
            case null:
                writer.WriteNullValue();
                break;
            case JsonKind.Object:
                writer.WriteStartObject();
                for (var i = 0; i < node.keys.Count; i++)
                {
                    writer.WritePropertyName(node.keys[i]);
                    Write(node.items[i], writer);
                }

                writer.WriteEndObject();
                break;
            case JsonKind.Array:
                writer.WriteStartArray();
                foreach (var item in node.items)
                    Write(item, writer);
                writer.WriteEndArray();
                break;
            case JsonKind.Text:
                writer.WriteStringValue(node.scalar);
                break;
            default:
                // Numbers and bools already hold their JSON text, so it goes out without quotes or
                // escaping.
                writer.WriteRawValue(node.scalar);
                break;
        }
    }
}
