namespace Norvella.Serialization.Json;

/// <summary>A record that writes and reads itself.</summary>
public interface ICustomJsonSerialization
{
    PropertyTree Serialize();

    void Deserialize(PropertyTree tree);
}
