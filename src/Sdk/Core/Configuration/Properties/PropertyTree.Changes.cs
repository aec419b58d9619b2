using Norvella.Serialization.Json;

namespace Norvella;

public partial class PropertyTree
{
    public SmartProperty<string>? AddProperty(string key, string value) => AddProperty(key, (SmartProperty<string>)new JsonProperty(value));

    /// <returns>The property, or null when the key already exists.</returns>
    public SmartProperty<string>? AddProperty(string key, SmartProperty<string> property)
    {
        if (!IsGiven(key))
            return null;
        if (IsTaken(key))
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
        TellChange();
        return property;
    }

    public SmartProperty<string>? AddOrUpdateProperty(string key, string value)
    {
        if (!IsGiven(key))
            return null;
        if (!ContainsPropertyKey(key))
            return AddProperty(key, value);
        var known = GetProperty(key)!;
        known.Value = value;
        TellChange();
        return known;
    }

    public void AddPropertyTree(string key, PropertyTree tree)
    {
        if (!IsGiven(key))
            return;
        if (IsTaken(key))
        {
            Exceptions.Throw(new ArgumentException($"A property tree with the same key '{key}' already exists in the property tree."));
            return;
        }

        PropertyTrees.Add(key, tree);
        TellChange();
    }

    public bool RemoveProperty(string key) => IsGiven(key) && Removed(Properties.Remove(key));

    public bool RemovePropertyTree(string key) => IsGiven(key) && Removed(PropertyTrees.Remove(key));

    /// <summary>
    /// Merges another tree into this one. Keys missing from the other tree are kept; a "null" property replaces a subtree. Added properties
    /// and subtrees are shared with the other tree, not copied.
    /// </summary>
    public virtual void Update(PropertyTree other)
    {
        var changed = new List<(SmartProperty<string> Property, string? Value)>();
        isMerging = true;
        foreach (var (key, tree) in other.PropertyTrees)
            MergeTree(key, tree);
        foreach (var (key, property) in other.Properties)
        {
            if (MergeProperty(key, property) is { } known)
                changed.Add((known, known.Value));
        }

        isMerging = false;
        foreach (var (property, value) in changed)
            property.SendUpdateEvent(value);
        TellChange();
    }

    private void MergeTree(string key, PropertyTree tree)
    {
        if (PropertyTrees.TryGetValue(key, out var known))
        {
            known.Update(tree);
            return;
        }

        Properties.Remove(key);
        PropertyTrees.Add(key, tree);
    }

    /// <returns>This tree's property if its value changed; otherwise null.</returns>
    private SmartProperty<string>? MergeProperty(string key, SmartProperty<string> property)
    {
        if (Properties.TryGetValue(key, out var known))
            return known.UpdateFrom(property) ? known : null;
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

    private bool IsTaken(string key) => Properties.ContainsKey(key) || PropertyTrees.ContainsKey(key);

    private bool Removed(bool removed)
    {
        if (removed)
            TellChange();
        return removed;
    }
}
