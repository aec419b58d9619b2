using System.Text;

namespace Norvella.Serialization.Json;

/// <summary>The options and working state of one serialization.</summary>
public sealed class JsonSerializationArgs
{
    /// <summary>Fields with one of these attributes are also skipped.</summary>
    public IReadOnlyCollection<Type> dontSerializeFieldAttributesTypes = [];

    public IGenericDataProvider? dataProvider;

    internal readonly StringBuilder builder = new();

    /// <summary>The path of the value being written, for error messages.</summary>
    internal string currentPath = "";
}
