namespace Norvella.Serialization.Json;

/// <summary>Knows what to write for objects that JSON can't hold.</summary>
public interface IGenericDataProvider
{
    /// <returns>What stands for the object, or null when nothing can.</returns>
    object? GetData(object value);
}
