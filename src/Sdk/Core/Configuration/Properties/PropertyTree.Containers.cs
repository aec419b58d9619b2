using Norvella.Serialization.Json;

namespace Norvella;

// The legacy container API. It throws, so that modules that still call it fail instead of silently losing data.
public partial class PropertyTree
{
    [Obsolete("Use PropertyTrees.")]
    public IReadOnlyDictionary<string, PropertyTree> Containers => throw Json.CreateContainerRemovedException();

    [Obsolete("Use ContainsPropertyTreeKey.")]
    public bool ContainsContainerKey(string key) => throw Json.CreateContainerRemovedException();

    [Obsolete("Use GetPropertyTree.")]
    public PropertyTree GetContainer(string key) => throw Json.CreateContainerRemovedException();

    [Obsolete("Use AddPropertyTree.")]
    public void AddContainer(string key, PropertyTree tree) => throw Json.CreateContainerRemovedException();

    [Obsolete("Use RemovePropertyTree.")]
    public bool RemoveContainer(string key) => throw Json.CreateContainerRemovedException();
}
