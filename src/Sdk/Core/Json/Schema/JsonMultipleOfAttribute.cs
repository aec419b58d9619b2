namespace Norvella.Serialization.JsonSchema;

/// <summary>The value is a multiple of a number above 0.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonMultipleOfAttribute(float value) : JsonNumberAttribute(value)
{
    public override bool Accepts(Type type) => Value > 0 && base.Accepts(type);
}
