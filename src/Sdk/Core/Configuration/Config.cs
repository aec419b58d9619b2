using System.Diagnostics.CodeAnalysis;
using Driftrow.Engine;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella;

/// <summary>
/// The root of the configuration. Returns each module's settings as an object that all readers of a key share and that later patches update
/// in place. Reading never fails: missing or invalid settings get their code defaults.
/// </summary>
public class Config : PropertyTree
{
    /// <summary>The settings objects that the app still holds, by the subtree they were read from.</summary>
    private readonly Dictionary<PropertyTree, WeakReference<object>> deserializedObjectsReferences = new(
        ReferenceEqualityComparer.Instance
    );

    /// <summary>Those with code defaults, by key, because their subtree is missing or invalid.</summary>
    private readonly Dictionary<string, WeakReference<object>> defaultObjectsReferences = new(StringComparer.Ordinal);

    public Config() { }

    /// <summary>Wraps a tree without copying it, so both share the same content.</summary>
    public Config(PropertyTree tree)
        : base(tree.Properties, tree.PropertyTrees) => HasSequentialLayout = tree.HasSequentialLayout;

    /// <summary>The text that the configuration was built from, without any patch; empty when the app has none.</summary>
    internal string ShippedText { get; init; } = "";

    /// <summary>The text of the patch that is merged into the shipped settings; null without one.</summary>
    internal string? AppliedPatch { get; set; }

    public static string? GetConfigNodeKey(Type type) =>
        typeof(JsonConfigNode).IsAssignableFrom(type) ? JsonConfigNode.GetConfigKey(type) : null;

    public T GetConfigNode<T>(string key)
        where T : class, new() => GetDeserializedPropertyTree<T>(key);

    /// <summary>Returns a <see cref="JsonConfigNode"/>, whose key is derived from its type.</summary>
    public T? GetConfigNode<T>()
        where T : class, new()
    {
        if (GetConfigNodeKey(typeof(T)) is { } key)
            return GetConfigNode<T>(key);
        Log.ErrorFormat(
            "Unable to retrieve config node key for config node of type '{0}'. Please provide config node explicitly for this type.",
            typeof(T)
        );
        return null;
    }

    public T GetDeserializedPropertyTree<T>(string key)
        where T : class, new() => (T)GetDeserializedPropertyTree(typeof(T), key);

    public object GetDeserializedPropertyTree(Type type, string key)
    {
        var tree = GetPropertyTree(key);
        try
        {
            if (tree != null && Deserialize(type, tree) is { } node)
                return node;
        }
        catch (Exception error)
        {
            Log.ErrorFormat(
                "Error while deserializing config for key {0}:\n{1}\n{2}\n{3}. Defaulting values",
                [key, error.GetType().Name, error.Message, error.StackTrace]
            );
        }

        return GetDefaultNode(type, key, isMissing: tree == null);
    }

    /// <summary>Deserializes a subtree of the configuration. All callers get the same cached instance.</summary>
    public object? DeserializePropertyTree(Type type, PropertyTree tree)
    {
        try
        {
            return Deserialize(type, tree);
        }
        catch (Exception error)
        {
            Log.ErrorFormat("Json deserialization exception.\n{0}", error);
            return ReflectionUtility.CreateInstance(type);
        }
    }

    [Obsolete("Use GetDeserializedPropertyTree.")]
    public T GetDeserializedContainer<T>(string key)
        where T : class, new() => GetDeserializedPropertyTree<T>(key);

    [Obsolete("Use DeserializePropertyTree.")]
    public object? DeserializeContainer(Type type, PropertyTree tree) => DeserializePropertyTree(type, tree);

    /// <summary>Merges a patch, then updates the settings objects that were already returned.</summary>
    public override void Update(PropertyTree other) => ChangeWithNodes(() => base.Update(other));

    internal override void ChangeTo(PropertyTree other) => ChangeWithNodes(() => base.ChangeTo(other));

    /// <summary>Clears the cache of settings objects. Those already returned no longer receive patches.</summary>
    public void ClearWeakReferences() => deserializedObjectsReferences.Clear();

    protected override void OnObjectChanged()
    {
        base.OnObjectChanged();
        if (!TryGetCached(deserializedObjectsReferences, this, out var root))
            return;
        (root as IContainerUpdateWatcher)?.OwnerContainerUpdated();
        (root as IPropertyTreeUpdateWatcher)?.OwnerPropertyTreeUpdated();
    }

    private static bool TryGetCached<TKey>(
        Dictionary<TKey, WeakReference<object>> references,
        TKey key,
        [NotNullWhen(true)] out object? target
    )
        where TKey : notnull
    {
        target = null;
        return references.TryGetValue(key, out var reference) && reference.TryGetTarget(out target);
    }

    private static object CreateNode(Type type, string? json)
    {
        var node = json == null ? null : JsonDeserializer.Deserialize(type, Json.GetPropertyTreeFromJson(json));
        RequiredValues.Restore(node);
        return node ?? ReflectionUtility.CreateInstance(type)!;
    }

    /// <summary>
    /// Changes the tree, then gives the settings objects that were already returned the values that new ones would have.
    /// </summary>
    private void ChangeWithNodes(Action change)
    {
        var nodes = PropertyTrees
            .Keys.Union(defaultObjectsReferences.Keys)
            .Select(key => (Key: key, Node: FindNode(key), Json: JsonOf(key)))
            .ToList();
        change();
        foreach (var (key, node, formerJson) in nodes)
        {
            var json = JsonOf(key);
            if (node == null || json == formerJson)
                continue;
            // A removed subtree may return as another object, and the node must follow it.
            CacheNode(key, node);
            Guard.Run(() => ObjectUpdater.Update(node, CreateNode(node.GetType(), formerJson), CreateNode(node.GetType(), json)), key);
        }
    }

    private string? JsonOf(string key) => PropertyTrees.TryGetValue(key, out var tree) ? Json.GetJsonFromPropertyTree(tree) : null;

    private object? FindNode(string key)
    {
        if (PropertyTrees.TryGetValue(key, out var tree) && TryGetCached(deserializedObjectsReferences, tree, out var node))
            return node;
        return TryGetCached(defaultObjectsReferences, key, out node) ? node : null;
    }

    private void CacheNode(string key, object node)
    {
        defaultObjectsReferences.Remove(key);
        if (PropertyTrees.TryGetValue(key, out var tree))
            deserializedObjectsReferences[tree] = new WeakReference<object>(node);
        else
            defaultObjectsReferences[key] = new WeakReference<object>(node);
    }

    private object GetDefaultNode(Type type, string key, bool isMissing)
    {
        if (TryGetCached(defaultObjectsReferences, key, out var cached) && type.IsInstanceOfType(cached))
            return cached;
        if (isMissing)
            Log.InfoFormat("Could not find property tree data under {0}. Defaulting values!", key);
        var created = ReflectionUtility.CreateInstance(type)!;
        defaultObjectsReferences[key] = new WeakReference<object>(created);
        return created;
    }

    private object? Deserialize(Type type, PropertyTree tree)
    {
        if (TryGetCached(deserializedObjectsReferences, tree, out var cached))
        {
            if (type.IsInstanceOfType(cached))
                return cached;
            Log.ErrorFormat(
                "Requested property tree as type '{0}' is incompatible with instance cache (type '{1}'). "
                    + "This error might be caused because an incorrect type or property tree key was selected "
                    + "for getting a deserialized property tree from Config.",
                type,
                cached.GetType()
            );
        }

        var node = JsonDeserializer.Deserialize(type, tree);
        RequiredValues.Restore(node);
        if (node != null)
            deserializedObjectsReferences[tree] = new WeakReference<object>(node);
        return node;
    }
}
