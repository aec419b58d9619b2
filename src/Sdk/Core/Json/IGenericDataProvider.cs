namespace Norvella.Serialization.Json;

/// <summary>Converts objects that can't be serialized directly into serializable data.</summary>
public interface IGenericDataProvider
{
    /// <returns>The data to serialize in place of the object, or null when there is none.</returns>
    object? GetData(object value);
}
