using Driftrow.Engine;
using Norvella.Serialization.Json;

namespace Norvella;

/// <summary>
/// A tree of string properties and subtrees, both by key. A key names either a property or a subtree; a path joins keys with
/// <see cref="ConfigTreeSeparatorChar"/>.
/// </summary>
public partial class PropertyTree
{
    public const char ConfigTreeSeparatorChar = '/';

    private bool isMerging;

    public PropertyTree()
        : this([], []) { }

    private protected PropertyTree(
        OrderedDictionary<string, SmartProperty<string>> properties,
        OrderedDictionary<string, PropertyTree> propertyTrees
    )
    {
        Properties = properties;
        PropertyTrees = propertyTrees;
    }

    public event Action? ObjectChanged;

    public OrderedDictionary<string, SmartProperty<string>> Properties { get; }

    public OrderedDictionary<string, PropertyTree> PropertyTrees { get; }

    /// <summary>Whether the tree represents a list, with the indices "0", "1" and so on as its keys.</summary>
    public bool HasSequentialLayout { get; set; }

    public bool ContainsKey(string key) => ContainsPropertyKey(key) || ContainsPropertyTreeKey(key);

    public bool ContainsPropertyKey(string key) =>
        ValidateKey(key) && FindParentTree(key, out var last)?.Properties.ContainsKey(last) == true;

    public bool ContainsPropertyTreeKey(string key) =>
        ValidateKey(key) && FindParentTree(key, out var last)?.PropertyTrees.ContainsKey(last) == true;

    public PropertyTree? GetPropertyTree(string key)
    {
        if (!ValidateKey(key))
            return null;
        return PropertyTrees.TryGetValue(key, out var direct) ? direct : FindFirstSubtree(key, out var rest)?.GetPropertyTree(rest);
    }

    public SmartProperty<string>? GetProperty(string key)
    {
        if (!ValidateKey(key))
            return null;
        return Properties.TryGetValue(key, out var direct) ? direct : FindFirstSubtree(key, out var rest)?.GetProperty(rest);
    }

    /// <summary>
    /// Returns the property at a path. If it is missing, creates it with the default value, along with any missing subtrees.
    /// </summary>
    public SmartProperty<string> GetProperty(string key, string defaultValue)
    {
        if (Properties.TryGetValue(key, out var existing))
            return existing;
        var separator = key.IndexOf(ConfigTreeSeparatorChar);
        if (separator < 0)
            return AddProperty(key, defaultValue) ?? new JsonProperty(defaultValue);
        var first = key[..separator];
        if (!PropertyTrees.TryGetValue(first, out var next))
        {
            next = new PropertyTree();
            AddPropertyTree(first, next);
        }

        return next.GetProperty(key[(separator + 1)..], defaultValue);
    }

    protected virtual void OnObjectChanged() => Guard.Raise(ObjectChanged);

    private protected void NotifyChanged()
    {
        if (!isMerging)
            OnObjectChanged();
    }

    private static bool ValidateKey(string? key)
    {
        if (key != null)
            return true;
        Exceptions.Throw(new ArgumentNullException(nameof(key)));
        return false;
    }

    /// <summary>Returns the tree that contains the last key of a path, or null when a subtree on the path is missing.</summary>
    private PropertyTree? FindParentTree(string path, out string last)
    {
        var separator = path.LastIndexOf(ConfigTreeSeparatorChar);
        last = path[(separator + 1)..];
        if (separator < 0)
            return this;
        var tree = this;
        foreach (var key in path[..separator].Split(ConfigTreeSeparatorChar))
        {
            if (!tree.PropertyTrees.TryGetValue(key, out var next))
                return null;
            tree = next;
        }

        return tree;
    }

    /// <summary>Returns the subtree for the first key of a path; null when it is missing or the path has only one key.</summary>
    private PropertyTree? FindFirstSubtree(string path, out string rest)
    {
        var separator = path.IndexOf(ConfigTreeSeparatorChar);
        rest = path[(separator + 1)..];
        if (separator < 0)
            return null;
        if (PropertyTrees.TryGetValue(path[..separator], out var next))
            return next;
        Log.WarningFormat("Requested path {0} cannot be resolved in property tree ", path);
        return null;
    }
}
