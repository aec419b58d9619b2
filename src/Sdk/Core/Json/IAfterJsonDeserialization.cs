namespace Norvella.Serialization.Json;

/// <summary>Wants to know when its fields have been filled.</summary>
public interface IAfterJsonDeserialization
{
    void OnAfterDeserialization();
}
