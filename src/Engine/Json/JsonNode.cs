using System.Buffers;
using System.Collections;
using System.Globalization;
using System.Text;
using System.Text.Encodings.Web;
using System.Text.Json;

namespace Driftrow.Engine.Json;

/// <summary>
/// A JSON value in memory. A JSON null and a missing key both read as null. Objects keep the order of their keys. Conversions are lenient:
/// a value that doesn't fit the requested type reads as 0, false or an empty string.
/// </summary>
public sealed class JsonNode : IEnumerable<JsonNode?>
{
    /// <summary>Up to this many keys, searching the list is quicker than an index.</summary>
    private const int MaxKeysWithoutIndex = 16;

    private const int MaxNestingDepth = 256;

    // Shared by all nodes whose kind has no items or keys; nothing is ever added to them.
    private static readonly List<JsonNode?> noItems = [];
    private static readonly List<string> noKeys = [];
    private static readonly JavaScriptEncoder encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping;

    /// <summary>Reused, since a writer allocates 4 KB at once and records are serialised many times a second.</summary>
    [ThreadStatic]
    private static ArrayBufferWriter<byte>? scratch;

    private readonly string scalar = "";
    private readonly List<JsonNode?> items;
    private readonly List<string> keys;
    private Dictionary<string, int>? keyIndex;

    private JsonNode(JsonKind kind, string scalar = "")
    {
        Kind = kind;
        this.scalar = scalar;
        items = kind is JsonKind.Object or JsonKind.Array ? [] : noItems;
        keys = kind == JsonKind.Object ? [] : noKeys;
    }

    public JsonKind Kind { get; }

    /// <summary>How many values an object or array holds.</summary>
    public int Count => items.Count;

    /// <summary>The keys of an object, in order.</summary>
    public IReadOnlyList<string> Keys => keys;

    public string AsText => Kind is JsonKind.Object or JsonKind.Array ? "" : scalar;

    public double AsDouble =>
        double.TryParse(scalar, CultureInfo.InvariantCulture, out var value) ? value
        : AsBool ? 1
        : 0;

    public float AsFloat => (float)AsDouble;

    public long AsLong => long.TryParse(scalar, CultureInfo.InvariantCulture, out var integer) ? integer : (long)AsDouble;

    public int AsInt => (int)Math.Clamp(AsLong, int.MinValue, int.MaxValue);

    public bool AsBool => bool.TryParse(scalar, out var value) && value;

    /// <summary>The value of a key; null when the key is missing. Setting adds or replaces it, and null is stored as a JSON null.</summary>
    public JsonNode? this[string key]
    {
        get => IndexOf(key) is >= 0 and var index ? items[index] : null;
        set
        {
            RequireKind(JsonKind.Object);
            if (IndexOf(key) is >= 0 and var index)
            {
                items[index] = value;
                return;
            }

            keys.Add(key);
            items.Add(value);
            if (keyIndex == null)
                RebuildIndex();
            else
                keyIndex.Add(key, keys.Count - 1);
        }
    }

    /// <summary>The value at an index; null when the index is out of range.</summary>
    public JsonNode? this[int index]
    {
        get => index >= 0 && index < items.Count ? items[index] : null;
        set => items[index] = value;
    }

    public static implicit operator JsonNode(string value) => new(JsonKind.Text, value);

    public static implicit operator JsonNode(int value) => new(JsonKind.Number, value.ToString(CultureInfo.InvariantCulture));

    public static implicit operator JsonNode(long value) => new(JsonKind.Number, value.ToString(CultureInfo.InvariantCulture));

    public static implicit operator JsonNode(float value) => OfNumber(value, value.ToString(CultureInfo.InvariantCulture));

    public static implicit operator JsonNode(double value) => OfNumber(value, value.ToString(CultureInfo.InvariantCulture));

    public static implicit operator JsonNode(bool value) => new(JsonKind.Bool, value ? "true" : "false");

    public static JsonNode NewObject() => new(JsonKind.Object);

    public static JsonNode NewArray(params IEnumerable<JsonNode?> items)
    {
        var array = new JsonNode(JsonKind.Array);
        array.items.AddRange(items);
        return array;
    }

    /// <summary>Parses JSON. Blank input gives an empty string value.</summary>
    /// <exception cref="FormatException">The text is not valid JSON.</exception>
    public static JsonNode? Parse(string text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return "";
        try
        {
            var options = new JsonDocumentOptions { MaxDepth = MaxNestingDepth, AllowTrailingCommas = true };
            using var document = JsonDocument.Parse(text.TrimStart('\uFEFF'), options);
            return From(document.RootElement);
        }
        // Half a surrogate pair is an ArgumentException as a character, and an InvalidOperationException as an escape.
        catch (Exception error) when (error is JsonException or ArgumentException or InvalidOperationException)
        {
            throw new FormatException($"No valid JSON: {error.Message}", error);
        }
    }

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

    /// <summary>Whether an object has the key, even with a null value.</summary>
    public bool Has(string key) => IndexOf(key) >= 0;

    public void Add(JsonNode? item)
    {
        RequireKind(JsonKind.Array);
        items.Add(item);
    }

    public bool Remove(string key)
    {
        if (IndexOf(key) is not (>= 0 and var index))
            return false;
        RemoveAt(index);
        return true;
    }

    public void RemoveAt(int index)
    {
        items.RemoveAt(index);
        if (Kind != JsonKind.Object)
            return;
        keys.RemoveAt(index);
        RebuildIndex();
    }

    public IEnumerator<JsonNode?> GetEnumerator() => items.GetEnumerator();

    public string ToText(bool indented)
    {
        var buffer = scratch ??= new ArrayBufferWriter<byte>();
        buffer.ResetWrittenCount();
        var options = new JsonWriterOptions
        {
            Indented = indented,
            Encoder = encoder,
            MaxDepth = MaxNestingDepth,
            NewLine = "\n",
        };
        using (var writer = new Utf8JsonWriter(buffer, options))
            Write(this, writer);
        return Encoding.UTF8.GetString(buffer.WrittenSpan);
    }

    /// <summary>The compact JSON text.</summary>
    public override string ToString() => ToText(indented: false);

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    // JSON can't represent NaN or infinity.
    private static JsonNode OfNumber(double value, string text) => new(JsonKind.Number, double.IsFinite(value) ? text : "0");

    private int IndexOf(string key) => keyIndex?.GetValueOrDefault(key, -1) ?? keys.IndexOf(key);

    private void RebuildIndex()
    {
        keyIndex = null;
        if (keys.Count <= MaxKeysWithoutIndex)
            return;
        keyIndex = new Dictionary<string, int>(keys.Capacity);
        for (var i = 0; i < keys.Count; i++)
            keyIndex.Add(keys[i], i);
    }

    private void RequireKind(JsonKind kind)
    {
        if (Kind != kind)
            throw new InvalidOperationException($"A JSON {Kind} is no {kind}.");
    }

    private static JsonNode? From(JsonElement element)
    {
        switch (element.ValueKind)
        {
            case JsonValueKind.Object:
                var node = NewObject();
                node.keys.Capacity = element.GetPropertyCount();
                node.items.Capacity = node.keys.Capacity;
                foreach (var property in element.EnumerateObject())
                    node[property.Name] = From(property.Value);
                return node;
            case JsonValueKind.Array:
                return NewArray(element.EnumerateArray().Select(From));
            case JsonValueKind.String:
                return element.GetString()!;
            case JsonValueKind.Number:
                return new JsonNode(JsonKind.Number, element.GetRawText());
            case JsonValueKind.True or JsonValueKind.False:
                return element.GetBoolean();
            default:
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
                writer.WriteRawValue(node.scalar);
                break;
        }
    }
}
