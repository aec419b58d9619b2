namespace Norvella.Serialization.Json;

/// <summary>Turns JSON text into a tree and back. Texts come from servers too, so a broken one only ever raises
/// <see cref="InvalidJsonFormatException"/>.</summary>
public static class JsonParser
{
    /// <summary>How many objects and lists may lie inside one another.</summary>
    public const int DeepestNesting = 256;

    /// <param name="json">An object or a list; an empty text gives an empty tree.</param>
    /// <param name="startIndex">Where the object or list begins; from within a text, what follows it is passed over.</param>
    public static PropertyTree ParseJsonToPropertyTree(string json, int startIndex = 0) => new JsonReader(json, startIndex).Read();

    public static string GetJsonFromPropertyTree(PropertyTree tree)
    {
        var text = new System.Text.StringBuilder();
        JsonTreeWriter.Write(text, tree);
        return text.ToString();
    }

    [Obsolete("Use ParseJsonToPropertyTree.")]
    public static PropertyTree ParseJsonToContainer(string json, int startIndex = 0) => throw Json.ContainerIsGone();
}
