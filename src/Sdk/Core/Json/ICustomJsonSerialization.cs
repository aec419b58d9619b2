namespace Norvella.Serialization.Json;

/// <summary>An object that implements its own serialization and deserialization.</summary>
public interface ICustomJsonSerialization
{
    PropertyTree Serialize();

    void Deserialize(PropertyTree tree);
}
