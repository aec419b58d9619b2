using System.Text;

namespace Norvella.Serialization.Json;

/// <summary>What one run of the serializer works with.</summary>
public sealed class JsonSerializationArgs
{
    /// <summary>Fields that carry one of these annotations are left out too.</summary>
    public IReadOnlyCollection<Type> DontSerializeFieldAttributesTypes { get; init; } = [];

    public IGenericDataProvider? DataProvider { get; init; }

    internal StringBuilder Builder { get; } = new();

    /// <summary>The way to the value being written, for messages.</summary>
    internal string CurrentPath { get; set; } = "";
}
