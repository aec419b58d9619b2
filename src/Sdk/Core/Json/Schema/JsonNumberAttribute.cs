namespace Norvella.Serialization.JsonSchema;

/// <summary>An annotation for numbers.</summary>
public abstract class JsonNumberAttribute(float value) : JsonSchemaAttribute
{
    public float Value { get; } = value;

    public override bool Accepts(Type type) => !type.IsEnum && Type.GetTypeCode(type) is >= TypeCode.SByte and <= TypeCode.Decimal;
}
