using System.Text;

namespace Norvella.Serialization.Json;

/// <summary>What one run of the serializer works with.</summary>
public sealed class JsonSerializationArgs
{
    /// <summary>Fields that carry one of these annotations are left out too.</summary>
    public IReadOnlyCollection<Type> dontSerializeFieldAttributesTypes = [];

    public IGenericDataProvider? dataProvider;

    internal readonly StringBuilder builder = new();

    /// <summary>The way to the value being written, for messages.</summary>
    internal string currentPath = "";
}
