using Norvella.Serialization.Json;

namespace Norvella;

// What trees had before they held trees themselves. Modules that still call it are told so instead of losing data.
public partial class PropertyTree
{
    [Obsolete("Use PropertyTrees.")]
    public IReadOnlyDictionary<string, PropertyTree> Containers => throw Json.ContainerIsGone();

    [Obsolete("Use ContainsPropertyTreeKey.")]
    public bool ContainsContainerKey(string key) => throw Json.ContainerIsGone();

    [Obsolete("Use GetPropertyTree.")]
    public PropertyTree GetContainer(string key) => throw Json.ContainerIsGone();

    [Obsolete("Use AddPropertyTree.")]
    public void AddContainer(string key, PropertyTree tree) => throw Json.ContainerIsGone();

    [Obsolete("Use RemovePropertyTree.")]
    public bool RemoveContainer(string key) => throw Json.ContainerIsGone();
}
