namespace Norvella.Serialization.Json;

/// <summary>A JSON scalar: its value as a string, and its JSON type.</summary>
public sealed class JsonProperty : SmartProperty<string>
{
    public const string NullText = "null";

    public JsonProperty(string? value, JsonObjectType objectType = JsonObjectType.String)
        : base(value) => ObjectType = objectType;

    public JsonObjectType ObjectType { get; private set; }

    public bool EnquoteValue => ObjectType == JsonObjectType.String;

    /// <summary>Creates a JSON null.</summary>
    public static JsonProperty CreateNull() => new(NullText, JsonObjectType.Null);

    internal override bool UpdateFrom(SmartProperty<string> other)
    {
        // Copy the JSON type too, or a string could be serialized without quotes.
        if (other is JsonProperty property)
            ObjectType = property.ObjectType;
        return base.UpdateFrom(other);
    }

    protected override void ValueChange()
    {
        if (JsonUtility.KindOfLiteral(Value) != ObjectType)
            ObjectType = JsonObjectType.String;
    }
}
