using Driftrow.Engine;
using Norvella.Serialization.Json;

namespace Norvella;

/// <summary>
/// Texts by key, and trees of them by key. A key names one or the other; a path joins keys with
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

    /// <summary>Whether the tree stands for a list: its keys are then the places "0", "1" and so on.</summary>
    public bool HasSequentialLayout { get; set; }

    public bool ContainsKey(string key) => ContainsPropertyKey(key) || ContainsPropertyTreeKey(key);

    public bool ContainsPropertyKey(string key) => IsGiven(key) && Owner(key, out var last)?.Properties.ContainsKey(last) == true;

    public bool ContainsPropertyTreeKey(string key) => IsGiven(key) && Owner(key, out var last)?.PropertyTrees.ContainsKey(last) == true;

    public PropertyTree? GetPropertyTree(string key)
    {
        if (!IsGiven(key))
            return null;
        return PropertyTrees.TryGetValue(key, out var direct) ? direct : Next(key, out var rest)?.GetPropertyTree(rest);
    }

    public SmartProperty<string>? GetProperty(string key)
    {
        if (!IsGiven(key))
            return null;
        return Properties.TryGetValue(key, out var direct) ? direct : Next(key, out var rest)?.GetProperty(rest);
    }

    /// <summary>The property at a path, made with the default value, along with the trees on the way, when it is missing.</summary>
    public SmartProperty<string> GetProperty(string key, string defaultValue)
    {
        if (Properties.TryGetValue(key, out var known))
            return known;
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

    private protected void TellChange()
    {
        if (!isMerging)
            OnObjectChanged();
    }

    private static bool IsGiven(string? key)
    {
        if (key != null)
            return true;
        Exceptions.Throw(new ArgumentNullException(nameof(key)));
        return false;
    }

    /// <summary>The tree that holds the last key of a path, or null when the way there is missing.</summary>
    private PropertyTree? Owner(string path, out string last)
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

    /// <summary>The tree that the first key of a path names; null for a path of one key.</summary>
    private PropertyTree? Next(string path, out string rest)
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
