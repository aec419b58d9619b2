using System.Collections;

/// <summary>Decodes JSON responses into records. Null list items are dropped and non-finite numbers become 0.</summary>
public static class RecordDecoder
{
    public static T Decode<T>(JsonNode json) => (T)Decode(json, typeof(T));

    /// <summary>Decodes a response. One that is neither an object nor an array produces a record with default values.</summary>
    public static object Decode(JsonNode json, Type type)
    {
        var node = WrapList(json);
        var record = RecordJson.FromNode(node.Kind == JsonKind.Object ? node : JsonNode.NewObject(), type);
        Sanitize(record);
        return record;
    }

    /// <summary>Wraps an array in an object under the key "list"; any other response is returned unchanged.</summary>
    public static JsonNode WrapList(JsonNode json) => json.Kind == JsonKind.Array ? JsonBody.Of(("list", json)) : json;

    private static void Sanitize(object record)
    {
        foreach (var field in record.GetType().GetFields())
        {
            switch (field.GetValue(record))
            {
                // Screens convert to float, so a double must be finite as a float too.
                case double number when !float.IsFinite((float)number):
                    field.SetValue(record, 0d);
                    break;
                case float number when !float.IsFinite(number):
                    field.SetValue(record, 0f);
                    break;
                case IList list:
                    Sanitize(list);
                    break;
                case { } nested when IsRecord(nested):
                    Sanitize(nested);
                    break;
            }
        }
    }

    private static void Sanitize(IList list)
    {
        var items = list.OfType<object>().ToArray();
        list.Clear();
        foreach (var item in items)
        {
            if (IsRecord(item))
                Sanitize(item);
            list.Add(item);
        }
    }

    private static bool IsRecord(object value) =>
        value.GetType() is { IsClass: true } type && type.Assembly == typeof(RecordDecoder).Assembly;
}
