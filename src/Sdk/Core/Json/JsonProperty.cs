namespace Norvella.Serialization.Json;

/// <summary>A scalar of a JSON text: its value as text, and what kind of value it was.</summary>
public sealed class JsonProperty : SmartProperty<string>
{
    public const string NullText = "null";

    public JsonProperty(string? value, JsonObjectType objectType = JsonObjectType.String)
        : base(value) => ObjectType = objectType;

    public JsonObjectType ObjectType { get; private set; }

    public bool EnquoteValue => ObjectType == JsonObjectType.String;

    /// <summary>Whether the null only tells that a setting is gone again, which leaves it the default of the code.</summary>
    internal bool IsUnset { get; set; }

    /// <summary>What JSON writes for nothing.</summary>
    public static JsonProperty CreateNull() => new(NullText, JsonObjectType.Null);

    internal override bool UpdateFrom(SmartProperty<string> other)
    {
        // The kind comes along, or the tree would print a text without quotes.
        if (other is JsonProperty property)
        {
            ObjectType = property.ObjectType;
            IsUnset = property.IsUnset;
        }
        return base.UpdateFrom(other);
    }

    protected override void ValueChange()
    {
        if (JsonUtility.KindOfLiteral(Value) != ObjectType)
            ObjectType = JsonObjectType.String;
        IsUnset = false;
    }
}
