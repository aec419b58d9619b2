using Norvella.Serialization.Json;

namespace Norvella;

public partial class PropertyTree
{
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

    /// <summary>
    /// Makes this tree equal to another. Properties and subtrees that both have stay the same objects, so that their listeners are notified.
    /// </summary>
    internal virtual void ChangeTo(PropertyTree other)
    {
        // Before the merge, which refuses to replace a subtree by a value.
        RemoveKeysMissingIn(other);
        Merge(other);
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

    private bool HasOwnKey(string key) => Properties.ContainsKey(key) || PropertyTrees.ContainsKey(key);

    private bool NotifyIfRemoved(bool removed)
    {
        if (removed)
            NotifyChanged();
        return removed;
    }
}
