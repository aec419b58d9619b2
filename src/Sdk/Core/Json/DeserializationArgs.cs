namespace Norvella.Serialization.Json;

public sealed class DeserializationArgs
{
    public StringNullTreatment StringNullTreatment { get; init; }
}
