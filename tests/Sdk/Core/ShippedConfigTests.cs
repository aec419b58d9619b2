using Driftrow.Engine.Resources;
using Norvella;
using Norvella.ModuleInfo;
using Norvella.Serialization.Json;
using Norvella.Serialization.JsonSchema;
using Norvella.Utility;

namespace Driftrow.Tests.Sdk;

public sealed class ShippedConfigTests
{
    private readonly List<string> mistakes = [];

    [Fact]
    public void Every_setting_has_a_field_that_reads_it()
    {
        using var app = new PhoneApp();
        var config = Json.GetPropertyTreeFromJson(ResourceStore.Text("Core/config")!);
        foreach (var type in ReflectionUtility.GetInheritingTypes(typeof(ConfigNode)).Where(t => !t.IsDefined(typeof(ObsoleteAttribute), inherit: false)))
        {
            var key = ((ConfigNode)ReflectionUtility.CreateInstance(type)!).Key;
            if (!config.PropertyTrees.TryGetValue(key, out var node))
            {
                mistakes.Add($"{key} is missing, so remote changes would not reach it.");
                continue;
            }

            var schema = JsonSchemaGenerator.Generate(type);
            Check(node, schema.Fields, schema, key);
            Core.Config.GetDeserializedPropertyTree(type, key);
        }

        Assert.Empty(mistakes);
        Assert.Empty(app.Errors);
        Assert.True(ConfigTools.IsConfigFileUnchanged);
        Assert.NotEmpty(CoreModuleInfo.Modules);
        Assert.NotEqual("Unknown", Platform.CurrentPlatformName);
    }

    private void Check(PropertyTree tree, IReadOnlyList<FieldDefinition> fields, Schema schema, string place)
    {
        foreach (var key in tree.Properties.Keys.Concat(tree.PropertyTrees.Keys))
        {
            var field = fields.FirstOrDefault(f => f.Key == key);
            if (field == null) mistakes.Add($"{place}/{key} has no field.");
            else if (tree.PropertyTrees.TryGetValue(key, out var nested)) CheckValue(nested, field.PossibleTypes[0], schema, $"{place}/{key}");
        }
    }

    private void CheckValue(PropertyTree value, string type, Schema schema, string place)
    {
        var definition = schema.Types[type];
        if (definition.Kind == "object") Check(value, definition.Properties, schema, place);
        else if (definition.Element == null) mistakes.Add($"{place} must be a {definition.Kind}.");
        else
        {
            foreach (var (key, item) in value.PropertyTrees) CheckValue(item, definition.Element, schema, $"{place}/{key}");
        }
    }
}
