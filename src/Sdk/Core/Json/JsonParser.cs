namespace Norvella.Serialization.Json;

/// <summary>
/// Converts JSON to a property tree and back. Input may come from servers, so malformed JSON only ever throws
/// <see cref="InvalidJsonFormatException"/>.
/// </summary>
public static class JsonParser
{
    /// <summary>The maximum nesting depth of objects and arrays.</summary>
    public const int MaxDepth = 256;

    /// <param name="json">A JSON object or array; an empty string gives an empty tree.</param>
    /// <param name="startIndex">The index at which the object or array begins. If it is above 0, trailing text is ignored.</param>
    public static PropertyTree ParseJsonToPropertyTree(string json, int startIndex = 0) => new JsonReader(json, startIndex).Read();

    public static string GetJsonFromPropertyTree(PropertyTree tree)
    {
        var text = new System.Text.StringBuilder();
        JsonTreeWriter.Write(text, tree);
        return text.ToString();
    }

    [Obsolete("Use ParseJsonToPropertyTree.")]
    public static PropertyTree ParseJsonToContainer(string json, int startIndex = 0) => throw Json.CreateContainerRemovedException();
}
