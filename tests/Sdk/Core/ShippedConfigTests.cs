/*
 * Compares the shipped configuration with the classes derived from ConfigNode that read it. One
 * test walks the configuration and looks for a field behind each key. The other applies patches
 * that change nothing and expects each node to read as before. Both collect what they find in
 * mistakes and fail at the end, so one run shows all problems.
 */
using Driftrow.Engine.Resources;
using Norvella;
using Norvella.ModuleInfo;
using Norvella.Serialization.Json;
using Norvella.Serialization.JsonSchema;
using Norvella.TesterGUI;
using Norvella.Utility;

namespace Driftrow.Tests.Sdk;

public sealed class ShippedConfigTests
{
    private readonly List<string> mistakes = [];

    private static IEnumerable<Type> NodeTypes =>
        ReflectionUtility.GetInheritingTypes(typeof(ConfigNode)).Where(t => !t.IsDefined(typeof(ObsoleteAttribute), inherit: false));

    [Fact]
    public void Every_setting_has_a_field_that_reads_it()
    {
        using var app = new PhoneApp(null, typeof(TesterGUIConfigNode));
        var config = Json.GetPropertyTreeFromJson(ResourceStore.Text("Core/config")!);
        foreach (var type in NodeTypes)
        {
            // Key belongs to the instance, so a node has to be made just to learn its name.
            var key = ((ConfigNode)ReflectionUtility.CreateInstance(type)!).Key;
            if (!config.PropertyTrees.TryGetValue(key, out var node))
            {
                mistakes.Add($"{key} is missing.");
                continue;
            }

            var schema = JsonSchemaGenerator.Generate(type);
            Check(node, schema.Fields, schema, key);
            // Check looks at keys and nesting, not at plain values. Reading the node for real lets
            // a value that doesn't fit log an error, which the check of app.Errors finds.
            Core.Config.GetDeserializedPropertyTree(type, key);
        }

        Assert.Empty(mistakes);
        Assert.Empty(app.Errors);
        Assert.True(ConfigTools.IsConfigFileUnchanged);
        Assert.NotEmpty(CoreModuleInfo.Modules);
        Assert.NotEqual("Unknown", Platform.CurrentPlatformName);
    }

    /// <summary>
    /// A stored patch is merged into the file's tree before that is read. A record or list that only the code fills would then
    /// be built from the patch alone.
    /// </summary>
    [Fact]
    public void A_patch_of_one_value_in_a_record_or_list_keeps_the_defaults_beside_it()
    {
        using var app = new PhoneApp(null, typeof(TesterGUIConfigNode));
        foreach (var type in NodeTypes)
        {
            var key = ((ConfigNode)ReflectionUtility.CreateInstance(type)!).Key;
            // The empty patch gives the text to compare with.
            var shipped = Read(type, key, "{}");
            // The patches come from the node as read and not from the file, so records and lists
            // that only the code fills are covered too. For {"a":{"b":[]}} they are {"a":{}} and
            // {"a":{"b":[]}}.
            var patches = EmptyPatches(Json.GetPropertyTreeFromJson(shipped));
            mistakes.AddRange(patches.Where(patch => Read(type, key, patch) != shipped).Select(patch => $"{key}: {patch}"));
        }

        if (mistakes.Count > 0)
            Assert.Fail($"These lose defaults at the next start:\n{string.Join('\n', mistakes)}");
    }

    /// <summary>For each record and list, a patch that names it and changes nothing.</summary>
    private static IEnumerable<string> EmptyPatches(PropertyTree tree) =>
        from nested in tree.PropertyTrees
        from patch in EmptyPatches(nested.Value).Prepend(nested.Value.HasSequentialLayout ? "[]" : "{}")
        select $"{{\"{nested.Key}\":{patch}}}";

    /// <summary>
    /// Merges first and reads then, in the order of a start with a stored patch. The tree is parsed
    /// anew on each call because Update changes it, and a shared one would carry a patch into the
    /// next comparison.
    /// </summary>
    private static string Read(Type type, string key, string patch)
    {
        var node = Json.GetPropertyTreeFromJson(ResourceStore.Text("Core/config")!).PropertyTrees[key];
        node.Update(Json.GetPropertyTreeFromJson(patch));
        return Json.SerializeToString(Json.DeserializeFromPropertyTree(type, node));
    }

    /// <summary>
    /// Works in turns with CheckValue: this method matches keys with fields and passes nested
    /// values on, and that one returns here for objects. Place grows with each level, so a mistake
    /// names its full path.
    /// </summary>
    private void Check(PropertyTree tree, IReadOnlyList<FieldDefinition> fields, Schema schema, string place)
    {
        foreach (var key in tree.Properties.Keys.Concat(tree.PropertyTrees.Keys))
        {
            var field = fields.FirstOrDefault(f => f.Key == key);
            if (field == null)
                mistakes.Add($"{place}/{key} has no field.");
            else if (tree.PropertyTrees.TryGetValue(key, out var nested))
                CheckValue(nested, field.PossibleTypes[0], schema, $"{place}/{key}");
        }
    }

    /// <summary>
    /// The value is always a nested tree. An object is checked by its fields and a collection item
    /// by item. A type with neither can only hold a plain value, so a tree in its place is a
    /// mistake.
    /// </summary>
    private void CheckValue(PropertyTree value, string type, Schema schema, string place)
    {
        var definition = schema.Types[type];
        if (definition.Kind == "object")
            Check(value, definition.Properties, schema, place);
        else if (definition.Element == null)
            mistakes.Add($"{place} must be a {definition.Kind}.");
        else
        {
            foreach (var (key, item) in value.PropertyTrees)
                CheckValue(item, definition.Element, schema, $"{place}/{key}");
        }
    }
}
