namespace Norvella.Serialization.JsonSchema;

/// <summary>Base class of the schema attributes for numeric fields.</summary>
public abstract class JsonNumberAttribute(float value) : JsonSchemaAttribute
{
    public float Value { get; } = value;

    public override bool Accepts(Type type) => !type.IsEnum && Type.GetTypeCode(type) is >= TypeCode.SByte and <= TypeCode.Decimal;
}
