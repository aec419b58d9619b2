namespace Norvella.Serialization.JsonSchema;

/// <summary>The setting must be a multiple of the given positive number.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class JsonMultipleOfAttribute(float value) : JsonNumberAttribute(value)
{
    public override bool Accepts(Type type) => Value > 0 && base.Accepts(type);
}
