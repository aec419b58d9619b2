namespace Norvella.Serialization.Json;

public sealed class DeserializationArgs
{
    public StringNullTreatment stringNullTreatment;
}
