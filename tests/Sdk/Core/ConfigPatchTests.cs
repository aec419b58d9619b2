/*
 * Checks how patches change the running configuration and what stays of them after a restart. Each
 * test starts an SdkApp with a small configuration, applies patches through ConfigTools, and reads
 * the result as merged values with Values, as a live Node, or as files in the persistent data
 * folder with Stored. Restarted ends one run and gives its platform to the next, so a later run
 * starts from what the former one stored. A permanent patch is stored next to a counter patch,
 * which holds the values needed to take it back.
 */
using System.IO;
using Driftrow.Engine;
using Norvella;
using Norvella.Utility;

namespace Driftrow.Tests.Sdk;

public sealed class ConfigPatchTests
{
    /// <summary>
    /// Two values side by side, so a test sees both the one that a patch changes and the one it
    /// must leave alone or restore.
    /// </summary>
    private const string Shipped = """{"t":{"a":0,"b":5}}""";

    [Fact]
    public void A_permanent_patch_takes_the_place_of_the_one_before()
    {
        using var first = new SdkApp(Shipped);
        ConfigTools.ApplyPatch("""{"t":{"a":1}}""", permanent: true);
        Assert.Equal(("1", "5"), Values());
        // This patch names only b. The former one is taken back first, so a returns from 1 to 0
        // while b goes from 5 to 2. If patches added up, a would stay 1.
        ConfigTools.ApplyPatch("""{"t":{"b":2}}""", permanent: true);
        AssertPatched();

        // The shipped values are passed in again, so a 2 for b can only come from the stored
        // patch.
        using var second = first.Restarted(Shipped);
        AssertPatched();

        // The extra type carries another configuration hash, so the stored patch counts as one for
        // a different build. It is dropped together with its counter patch, and the shipped values
        // return.
        using var newBuild = second.Restarted(Shipped, OtherBuild.Hash);
        Assert.Equal(("0", "5"), Values());
        Assert.Null(Stored(ConfigTools.LastCounterPatchFilename));

        static void AssertPatched()
        {
            Assert.Equal(("0", "2"), Values());
            // The counter patch names only what the patch in force changed, with the shipped
            // value: b was 5. It holds nothing about a, which the former patch had changed.
            Assert.Equal("""{"t":{"b":5}}""", Stored(ConfigTools.LastCounterPatchFilename));
        }
    }

    [Fact]
    public void A_subtree_that_a_patch_brought_goes_with_it()
    {
        using var app = new SdkApp(Shipped);
        ConfigTools.ApplyPatch("""{"new":{"x":1}}""", permanent: true);
        ConfigTools.ApplyPatch("""{"new":{"x":2}}""", permanent: true);
        // The shipped configuration has no "new", so undoing the patch means removing the whole
        // subtree, which null expresses. The counter patch is measured against the shipped state.
        // Measured against the former patch, it would hold x with 1.
        Assert.Equal("""{"new":null}""", Stored(ConfigTools.LastCounterPatchFilename));

        ConfigTools.ApplyPatch("""{"t":{"a":7}}""", permanent: true);

        Assert.Null(Core.Config.GetPropertyTree("new"));
        Assert.Equal(("7", "5"), Values());
    }

    [Theory]
    [InlineData("garbage")]
    [InlineData("""{"t":{"a":""")]
    [InlineData("")]
    [ExpectsError("is broken and is dropped")]
    public void A_broken_stored_patch_is_dropped(string content)
    {
        using var first = new SdkApp(Shipped);
        ConfigTools.ApplyPatch("""{"t":{"a":1}}""", permanent: true);
        // Spoils only the patch file, between the two runs. The counter patch stays as the first
        // run left it, so the next start finds a pair that no longer belongs together.
        FileUtility.WriteTextFile(content, ConfigTools.LastPatchFilename, TargetDirectory.PersistentDataPath);

        using var second = first.Restarted(Shipped);
        Assert.Equal(("0", "5"), Values());

        // The server sends the same patch again, and it must not be taken for the one in force.
        ConfigTools.ApplyPatch("""{"t":{"a":1}}""", permanent: true);
        Assert.Equal(("1", "5"), Values());
    }

    [Fact]
    public void A_damaged_counter_patch_blocks_no_patch_and_is_written_again()
    {
        using var first = new SdkApp(Shipped);
        ConfigTools.ApplyPatch("""{"t":{"a":1}}""", permanent: true);
        // A lone brace can't be parsed, so this file can't tell how to take the first patch back.
        // The next patch must still bring a back to 0.
        FileUtility.WriteTextFile("{", ConfigTools.LastCounterPatchFilename, TargetDirectory.PersistentDataPath);
        ConfigTools.ApplyPatch("""{"t":{"b":2}}""", permanent: true);
        Assert.Equal(("0", "2"), Values());
        Assert.Equal("""{"t":{"b":5}}""", Stored(ConfigTools.LastCounterPatchFilename));
        // Now the file is missing altogether. The restart has to make it again from the shipped
        // configuration and the stored patch.
        FileUtility.DeleteFile(ConfigTools.LastCounterPatchFilename, TargetDirectory.PersistentDataPath);

        using var second = first.Restarted(Shipped);
        Assert.Equal(("0", "2"), Values());
        Assert.Equal("""{"t":{"b":5}}""", Stored(ConfigTools.LastCounterPatchFilename));
    }

    [Fact]
    public void A_patch_replaces_a_temporary_one_also_when_it_is_the_stored_one()
    {
        using var app = new SdkApp(Shipped);
        ConfigTools.ApplyPatch("""{"t":{"a":1}}""", permanent: true);
        ConfigTools.ApplyPatch("""{"t":{"b":2}}""", permanent: false);
        Assert.Equal(("0", "2"), Values());
        // The text equals the stored patch, but the temporary one is in force. A comparison with
        // the stored file alone would skip this call and leave b at 2.
        ConfigTools.ApplyPatch("""{"t":{"a":1}}""", permanent: true);
        Assert.Equal(("1", "5"), Values());
    }

    [Fact]
    [ExpectsError("Could not save patch")]
    public void A_patch_that_could_not_be_stored_is_taken_again_next_time()
    {
        using var first = new SdkApp(Shipped);
        // A folder with the name of the counter patch makes writing that file fail. The patch
        // still takes effect in this run, but must not count as stored in the next.
        Directory.CreateDirectory(Path.Combine(AppInfo.PersistentDataPath, ConfigTools.LastCounterPatchFilename));
        ConfigTools.ApplyPatch("""{"t":{"a":1}}""", permanent: true);
        Assert.Equal(("1", "5"), Values());

        using var second = first.Restarted(Shipped);
        Assert.Equal(("0", "5"), Values());
        // The lines are kept in the SdkApp object, so the errors of the first run can be read
        // after it has ended.
        Assert.Contains(first.Errors, e => e.Contains("Could not save patch on the disk", StringComparison.Ordinal));
    }

    [Fact]
    public void Holders_of_a_node_see_the_patched_values()
    {
        using var app = new SdkApp("""{"node":{"number":1,"names":["a"],"inner":{"flag":false},"byName":{"x":1}}}""");
        var node = Core.Config.GetConfigNode<Node>("node");
        // Held from before the patch, so the check of flag below shows that the nested object is
        // updated in place and not exchanged.
        var inner = node.inner;
        var told = 0;
        node.UpdatedExternally += () => told++;
        Assert.Same(node, Core.Config.GetConfigNode<Node>("node"));

        // A list is patched by index: "1" puts b after a, which gives "a b". The dictionary gains
        // y, the text "null" is read as null, and "none" has no field in Node and disturbs
        // nothing.
        ConfigTools.ApplyPatch(
            """{"node":{"number":2.5,"names":{"1":"b"},"inner":{"flag":true},"byName":{"y":2},"text":"null","none":3}}""",
            permanent: false
        );

        Assert.Equal((2.5f, "a b", true, 2, null), (node.number, string.Join(' ', node.names), inner.flag, node.byName["y"], node.text));
        // One notice for the whole patch, not one for each value.
        Assert.Equal(1, told);
        Assert.Null(Stored(ConfigTools.LastPatchFilename));
    }

    [Fact]
    public void A_withdrawn_patch_leaves_settings_their_defaults()
    {
        // The node is empty, so its values come from the field initializers and the configuration
        // has no shipped value to go back to.
        using var first = new SdkApp("""{"node":{}}""");
        ConfigTools.ApplyPatch("""{"node":{"number":7,"names":["a"],"inner":{"flag":true},"text":"other"}}""", permanent: true);

        // In this run the patch is already merged when the node is first read. Withdrawing it must
        // still find 3, "text" and the other defaults.
        using var second = first.Restarted("""{"node":{}}""");
        var node = Core.Config.GetConfigNode<Node>("node");
        Assert.Equal((7, "a", true, "other"), (node.number, node.names[0], node.inner.flag, node.text));
        ConfigTools.ApplyPatch("""{"node":{"byName":{"x":1}}}""", permanent: true);
        AssertDefault(node);
        // The values are checked on the node already held and again on the one read after the weak
        // references are cleared, so both must have the defaults.
        Core.Config.ClearWeakReferences();
        AssertDefault(Core.Config.GetConfigNode<Node>("node"));

        static void AssertDefault(Node node) =>
            Assert.Equal((3, 0, false, "text", 1), (node.number, node.names.Count, node.inner.flag, node.text, node.byName["x"]));
    }

    [Fact]
    public void A_new_patch_leaves_what_the_app_itself_has_changed()
    {
        using var app = new SdkApp("""{"node":{"names":["a"],"inner":{}}}""");
        var node = Core.Config.GetConfigNode<Node>("node");
        // The app sets these two values itself. The patch names neither, so updating the node must
        // not reset them to their defaults.
        node.text = "chosen by the tester";
        node.inner.flag = true;
        ConfigTools.ApplyPatch("""{"node":{"number":2,"names":["b","c"]}}""", permanent: true);
        Assert.Equal((2, "b c", "chosen by the tester", true), (node.number, string.Join(' ', node.names), node.text, node.inner.flag));
    }

    [Fact]
    public void A_value_that_does_not_fit_keeps_the_shipped_one_and_its_neighbours_apply()
    {
        const string Config = """{"node":{"number":1,"names":["a","b"]}}""";
        using var app = new SdkApp(Config, typeof(Node));
        var node = Core.Config.GetConfigNode<Node>("node");

        // Each misfit is skipped alone. "NaN" leaves number at 1, the object at index 0 leaves "a"
        // while "c" replaces "b", "y" is no int and adds no entry, and text still becomes "new".
        ConfigTools.ApplyPatch("""{"node":{"number":"NaN","names":[{},"c"],"byName":{"x":"y"},"text":"new","txt":1}}""", permanent: true);
        Assert.Equal((1, "a c", 0, "new"), (node.number, string.Join(' ', node.names), node.byName.Count, node.text));
        Assert.Contains(app.Lines, line => line.Text.Contains("node/names/0", StringComparison.Ordinal));
        Assert.Contains(app.Lines, line => line.Text.StartsWith("Could not find field `txt`", StringComparison.Ordinal));

        // An empty patch changes nothing itself but still replaces the former one, so the list
        // gets its shipped items back.
        ConfigTools.ApplyPatch("{}", permanent: true);
        Assert.Equal(["a", "b"], node.names);
    }

    /// <summary>
    /// Reads the merged tree and not a node. Values in the tree are text, hence the strings, and a
    /// missing property gives null.
    /// </summary>
    private static (string? A, string? B) Values() => (Core.Config.GetProperty("t/a")?.Value, Core.Config.GetProperty("t/b")?.Value);

    private static string? Stored(string name) => FileUtility.ReadTextFile(name, TargetDirectory.PersistentDataPath);

    /// <summary>
    /// The initializers are the defaults that the tests expect where the configuration is silent,
    /// so changing one means changing those expectations. Key must equal the name of the node in
    /// the configuration texts.
    /// </summary>
    public sealed class Node : ConfigNode
    {
        public float number = 3;
        public List<string> names = [];
        public Inner inner = new();
        public Dictionary<string, int> byName = [];
        public string? text = "text";

        public override string Key => "node";
    }

    public sealed class Inner
    {
        public bool flag;
    }
}
