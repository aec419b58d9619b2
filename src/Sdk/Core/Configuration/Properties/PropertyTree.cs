using Driftrow.Engine;
using Norvella.Serialization.Json;

namespace Norvella;

/// <summary>
/// A tree of string properties and subtrees, both by key. A key names either a property or a subtree; a path joins keys with
/// <see cref="ConfigTreeSeparatorChar"/>.
/// </summary>
public class PropertyTree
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

    // The legacy container API, here and below. It throws, so that modules that still call it fail instead of silently losing data.
    [Obsolete("Use PropertyTrees.")]
    public IReadOnlyDictionary<string, PropertyTree> Containers => throw Json.CreateContainerRemovedException();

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

    public SmartProperty<string>? AddProperty(string key, string value) => AddProperty(key, (SmartProperty<string>)new JsonProperty(value));

    /// <returns>The property, or null when the key already exists.</returns>
    public SmartProperty<string>? AddProperty(string key, SmartProperty<string> property)
    {
        if (!ValidateKey(key))
            return null;
        if (HasOwnKey(key))
        {
            Exceptions.Throw(
                new ArgumentException(
                    $"A property with the same key '{key}' already exists in the property tree. "
                        + "Consider using AddOrUpdateProperty method if you want different behaviour."
                )
            );
            return null;
        }

        Properties.Add(key, property);
        NotifyChanged();
        return property;
    }

    public SmartProperty<string>? AddOrUpdateProperty(string key, string value)
    {
        if (!ValidateKey(key))
            return null;
        if (!ContainsPropertyKey(key))
            return AddProperty(key, value);
        var existing = GetProperty(key)!;
        existing.Value = value;
        NotifyChanged();
        return existing;
    }

    public void AddPropertyTree(string key, PropertyTree tree)
    {
        if (!ValidateKey(key))
            return;
        if (HasOwnKey(key))
        {
            Exceptions.Throw(new ArgumentException($"A property tree with the same key '{key}' already exists in the property tree."));
            return;
        }

        PropertyTrees.Add(key, tree);
        NotifyChanged();
    }

    public bool RemoveProperty(string key) => ValidateKey(key) && NotifyIfRemoved(Properties.Remove(key));

    public bool RemovePropertyTree(string key) => ValidateKey(key) && NotifyIfRemoved(PropertyTrees.Remove(key));

    /// <summary>
    /// Merges another tree into this one. Keys missing from the other tree are kept; a "null" property replaces a subtree. Added properties
    /// and subtrees are shared with the other tree, not copied.
    /// </summary>
    public virtual void Update(PropertyTree other) => Merge(other);

    [Obsolete("Use ContainsPropertyTreeKey.")]
    public bool ContainsContainerKey(string key) => throw Json.CreateContainerRemovedException();

    [Obsolete("Use GetPropertyTree.")]
    public PropertyTree GetContainer(string key) => throw Json.CreateContainerRemovedException();

    [Obsolete("Use AddPropertyTree.")]
    public void AddContainer(string key, PropertyTree tree) => throw Json.CreateContainerRemovedException();

    [Obsolete("Use RemovePropertyTree.")]
    public bool RemoveContainer(string key) => throw Json.CreateContainerRemovedException();

    /// <summary>
    /// Makes this tree equal to another. Properties and subtrees that both have stay the same objects, so that their listeners are notified.
    /// </summary>
    internal virtual void ChangeTo(PropertyTree other)
    {
        // Before the merge, which refuses to replace a subtree by a value.
        RemoveKeysMissingIn(other);
        Merge(other);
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

    private bool HasOwnKey(string key) => Properties.ContainsKey(key) || PropertyTrees.ContainsKey(key);

    private bool NotifyIfRemoved(bool removed)
    {
        if (removed)
            NotifyChanged();
        return removed;
    }

    private void Merge(PropertyTree other)
    {
        var changed = new List<(SmartProperty<string> Property, string? Value)>();
        isMerging = true;
        foreach (var (key, tree) in other.PropertyTrees)
            MergeTree(key, tree);
        foreach (var (key, property) in other.Properties)
        {
            if (MergeProperty(key, property) is { } existing)
                changed.Add((existing, existing.Value));
        }

        isMerging = false;
        foreach (var (property, value) in changed)
            property.SendUpdateEvent(value);
        NotifyChanged();
    }

    private void MergeTree(string key, PropertyTree tree)
    {
        if (PropertyTrees.TryGetValue(key, out var existing))
        {
            existing.Update(tree);
            return;
        }

        Properties.Remove(key);
        PropertyTrees.Add(key, tree);
    }

    /// <returns>This tree's property if its value changed; otherwise null.</returns>
    private SmartProperty<string>? MergeProperty(string key, SmartProperty<string> property)
    {
        if (Properties.TryGetValue(key, out var existing))
            return existing.UpdateFrom(property) ? existing : null;
        if (PropertyTrees.ContainsKey(key))
        {
            if (property.Value != JsonProperty.NullText)
            {
                Log.Warning("The change from PropertyTree to Property is not supported for values other than 'null'!");
                return null;
            }

            PropertyTrees.Remove(key);
        }

        Properties.Add(key, property);
        return null;
    }

    private void RemoveKeysMissingIn(PropertyTree other)
    {
        HasSequentialLayout = other.HasSequentialLayout;
        foreach (var key in Properties.Keys.Except(other.Properties.Keys).ToList())
            Properties.Remove(key);
        foreach (var (key, tree) in PropertyTrees.ToList())
        {
            if (other.PropertyTrees.TryGetValue(key, out var otherTree))
                tree.RemoveKeysMissingIn(otherTree);
            else
                PropertyTrees.Remove(key);
        }
    }
}
