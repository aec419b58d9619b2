namespace Norvella.Serialization.Json;

/// <summary>An object that is notified after it has been deserialized.</summary>
public interface IAfterJsonDeserialization
{
    void OnAfterDeserialization();
}
