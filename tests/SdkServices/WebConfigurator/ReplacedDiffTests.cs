/*
 * Checks that diffs applied one after another leave the running settings as a fresh load would
 * produce them, with no remains of earlier diffs. The diffs are built from the shipped tree by
 * Extend, Change and Remove. After each ApplyConfigDiff the test loads the configuration anew and
 * compares both the raw tree and the node objects it has held since the start. Flatten turns trees
 * into sorted lines of text for this. The load has to come after the apply, because it is to see
 * the same diff.
 */
using Norvella.Serialization.Json;
using Norvella.Utility;
using Norvella.WebConfigurator;
using static Driftrow.Tests.SdkServices.ServicesApp;

namespace Driftrow.Tests.SdkServices;

public sealed class ReplacedDiffTests
{
    /// <summary>This setting has another default in every object.</summary>
    private const string RandomDefault = nameof(Norvella.AdvertisingId.AdvertisingIdConfigNode.editorAdvertisingId);

    /// <summary>Each diff changes every shipped list and record in its own way, and replaces the one before.</summary>
    [Fact]
    [ExpectsError("")]
    public void The_running_settings_are_always_those_that_a_restart_would_load()
    {
        // The web answers with an empty object, so the start changes nothing and the tree loaded
        // next is the shipped one.
        using var app = new ServicesApp(_ => Serve("https://config.norvella.example/", () => "{}"u8.ToArray(), "application/json")).Run();
        var shipped = ConfigTools.LoadConfigFromFile();
        // These objects are fetched once and kept. Later comparisons read them, so a diff that
        // only created new nodes would be noticed.
        var nodes = ReflectionUtility.GetInheritingTypes(typeof(ConfigNode)).Select(GetNode).ToList();
        // Holds the list object itself, to see at the end whether the same list was refilled.
        var lists = nodes
            .OfType<Norvella.BusinessLogic.BusinessLogicConfigNode>()
            .Select(n => n.firebaseAdRevenueThresholds.thresholds)
            .ToList();
        var shippedValues = Values(shipped);
        Assert.Equal(shippedValues, HeldValues());

        // Extend comes again after Remove to show that removed lists can return, and the empty
        // object comes last to show the way back to the shipped state.
        string[] diffs = [Diff(shipped, Extend), Diff(shipped, Change), Diff(shipped, Remove), Diff(shipped, Extend), "{}"];
        foreach (var diff in diffs)
        {
            Get<WebConfiguratorService>().ApplyConfigDiff(diff);
            var restarted = ConfigTools.LoadConfigFromFile();
            Assert.Equal(Flatten(restarted), Flatten(Core.Config));
            Assert.Equal(Values(restarted), HeldValues());
            // Guards the test itself: each diff other than the empty one must really change some
            // setting.
            Assert.Equal(diff == "{}", shippedValues.SequenceEqual(HeldValues()));
        }

        // After the empty diff the list held from the start must have its eight entries again. A
        // remainder of Extend would make it longer.
        Assert.Equal(8, Assert.Single(lists).Count);

        List<string> HeldValues() => [.. nodes.SelectMany(node => Flatten(Json.SerializeToPropertyTree(node), node.Key))];
    }

    private static ConfigNode GetNode(Type type) => GetNode(type, Core.Config);

    /// <summary>
    /// Creates an instance of the type only to read its Key, under which the settings are then
    /// looked up.
    /// </summary>
    private static ConfigNode GetNode(Type type, Config config) =>
        (ConfigNode)config.GetDeserializedPropertyTree(type, ((ConfigNode)ReflectionUtility.CreateInstance(type)!).Key);

    private static List<string> Values(Config config) =>
        [
            .. ReflectionUtility
                .GetInheritingTypes(typeof(ConfigNode))
                .Select(type => GetNode(type, config))
                .SelectMany(node => Flatten(Json.SerializeToPropertyTree(node), node.Key)),
        ];

    /// <summary>
    /// A subtree adds a line for its own path too, so an empty object differs from a missing one:
    /// x=1 inside a gives "/a" and "/a/x=1". Ordinal sorting makes the order of keys irrelevant.
    /// </summary>
    private static IEnumerable<string> Flatten(PropertyTree tree, string path = "") =>
        tree
            .Properties.Where(static p => p.Key != RandomDefault)
            .Select(p => $"{path}/{p.Key}={p.Value}")
            .Concat(tree.PropertyTrees.SelectMany(t => Flatten(t.Value, $"{path}/{t.Key}").Prepend($"{path}/{t.Key}")))
            .Order(StringComparer.Ordinal);

    private static string Diff(PropertyTree shipped, Func<PropertyTree, PropertyTree> change)
    {
        var diff = new PropertyTree();
        foreach (var (key, node) in shipped.PropertyTrees)
            diff.AddPropertyTree(key, change(node));
        return Json.GetJsonFromPropertyTree(diff);
    }

    /// <summary>Adds a copy of each list's elements at its end.</summary>
    private static PropertyTree Extend(PropertyTree tree)
    {
        var diff = new PropertyTree();
        // The offset for the copies, and 0 for anything that is not a list, which switches copying
        // off. A list with the keys 0, 1 and 2 gets its copies at 3, 4 and 5.
        var count = tree.HasSequentialLayout ? tree.Properties.Count + tree.PropertyTrees.Count : 0;
        foreach (var (key, nested) in tree.PropertyTrees)
        {
            diff.AddPropertyTree(key, Extend(nested));
            // The copy is the whole element, because there is nothing at the new index that a
            // partial diff could be merged into.
            if (count > 0)
                diff.AddPropertyTree($"{int.Parse(key, null) + count}", nested);
        }

        foreach (var (key, property) in tree.Properties.Where(_ => count > 0))
            diff.AddProperty($"{int.Parse(key, null) + count}", property);
        return diff;
    }

    private static PropertyTree Change(PropertyTree tree)
    {
        var diff = new PropertyTree();
        foreach (var (key, nested) in tree.PropertyTrees)
            diff.AddPropertyTree(key, Change(nested));
        foreach (var (key, property) in tree.Properties)
        {
            // Swaps booleans, turns a number into 3 and lengthens other text by an "x". A number
            // that is already 3 stays as it is.
            var value = property.Value switch
            {
                "true" => "false",
                "false" => "true",
                var text => JsonUtility.IsValidJsonNumber(text) ? "3" : text + "x",
            };
            // Keeps the original type, so that a string is still written as a string and a number
            // as a number.
            diff.Properties.Add(key, new JsonProperty(value, ((JsonProperty)property).ObjectType));
        }

        return diff;
    }

    private static PropertyTree Remove(PropertyTree tree)
    {
        // Writes null for each key of the node without going deeper, since a null in place of a
        // subtree covers all that lies below it.
        var diff = new PropertyTree();
        foreach (var key in tree.PropertyTrees.Keys.Concat(tree.Properties.Keys))
            diff.Properties.Add(key, JsonProperty.CreateNull());
        return diff;
    }
}
