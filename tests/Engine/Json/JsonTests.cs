/*
 * Checks the two ways to JSON: RecordJson, which fills and writes the public fields of a class,
 * and JsonNode, a tree that is read and changed by key. Records are compared as exact text, so the
 * order of fields matters, those of the base class coming first. The private classes at the end
 * serve as records, with some members that must stay out of the text. The last tests press the
 * tree with many keys and with broken Unicode.
 */
#pragma warning disable CS0649 // The fields are filled by name.

using System.Numerics;
using Driftrow.Engine.Json;

namespace Driftrow.Tests.Json;

public sealed class JsonTests
{
    private enum Size
    {
        Small = 1,
        Large = 3,
    }

    [Fact]
    public void A_record_keeps_its_fields_in_their_order()
    {
        var record = new Child
        {
            id = "a\"b",
            size = Size.Large,
            amount = 1e30,
            place = new Vector3(1, 2.5f, -3),
            parts = [new Part { name = "x" }],
            counts = [1, 2],
        };
        var text = RecordJson.Write(record);
        // The enum is written as its number and an empty reference as null. The delegate, the
        // field marked NonSerialized and the property are left out.
        Assert.Equal(
            """{"id":"a\"b","size":3,"amount":1E+30,"place":{"x":1,"y":2.5,"z":-3},"parts":"""
                + """[{"name":"x","on":false}],"counts":[1,2],"one":null}""",
            text
        );
        var read = RecordJson.Read<Child>(text);
        Assert.Equal(text, RecordJson.Write(read));
        // Not in the text, so it keeps the 9 from its initializer.
        Assert.Equal(9, read.Hidden);
    }

    [Fact]
    public void Missing_extra_and_wrong_keys_leave_the_defaults()
    {
        // Keys are matched with their case, so "ID" does not reach id. A null for the enum and a
        // text for the array leave the defaults, while the text "12.5" is still read as a number.
        var read = RecordJson.Read<Child>(
            """{"ID":"other","extra":{"a":[1]},"size":null,"counts":"none","amount":"12.5","one":{"on":true}}"""
        );
        Assert.Equal(("start", Size.Small, 12.5, 7, true), (read.id, read.size, read.amount, read.counts[0], read.one!.on));
        // Broken JSON and a top level that is no object fail the same way.
        Assert.Throws<FormatException>(() => RecordJson.Read<Child>("[1,"));
        Assert.Throws<FormatException>(() => RecordJson.Read<Child>("5"));
    }

    [Fact]
    public void A_node_keeps_order_and_answers_none_for_what_is_missing()
    {
        var node = JsonNode.Parse("""{"z":1,"a":[true,null,"5"],"n":null,"big":12345678901}""")!;
        Assert.Null(node["missing"]?["deeper"]);
        // A stored null reads like a missing key; Has tells them apart.
        Assert.Null(node["n"]);
        Assert.True(node.Has("n"));
        // The text "5" reads as 5, and a number too large for an int gives int.MaxValue instead of
        // wrapping round.
        Assert.Equal((1, 5, 12345678901, int.MaxValue), (node["z"]!.AsInt, node["a"]![2]!.AsInt, node["big"]!.AsLong, node["big"]!.AsInt));
        // A replaced value keeps its place, while a new key goes to the end.
        node["z"] = "ü<>";
        node["new"] = JsonNode.NewArray(1, 0.5f, false);
        node.Remove("a");
        Assert.Equal("""{"z":"ü<>","n":null,"big":12345678901,"new":[1,0.5,false]}""", node.ToString());
        Assert.Equal("", JsonNode.Parse("")!.AsText);
        // The text has to be refused without recursing too deep, since a stack overflow cannot be
        // caught and would end the whole test run.
        Assert.False(JsonNode.TryParse(new string('[', 100_000), out _));
    }

    [Fact]
    public void A_large_object_finds_its_keys_after_every_change()
    {
        // The keys run from k40 down to k1, so that sorted keys would be noticed. The text repeats
        // k7, which has to stay one key in its first place.
        var keys = Enumerable.Range(0, 40).Select(static i => $"k{40 - i}").ToList();
        var node = JsonNode.Parse($"{{{string.Join(',', keys.Select(static key => $"\"{key}\":\"{key}\""))},\"k7\":\"k7\"}}")!;
        while (keys.Count > 1)
        {
            // Each round removes the second key by name and the first by index, then adds the
            // first again at the end: k40, k39, k38 ... becomes k38 ... k40. Each value equals its
            // key, so a lookup with outdated places gives a wrong text.
            Assert.Equal(keys, node.Keys);
            Assert.Equal(keys, keys.Select(key => node[key]!.AsText));
            node.Remove(keys[1]);
            node.RemoveAt(0);
            Assert.False(node.Has(keys[0]) || node.Has(keys[1]));
            node[keys[0]] = keys[0];
            keys = [.. keys[2..], keys[0]];
        }
    }

    [Fact]
    public void Half_a_surrogate_pair_is_no_JSON_and_is_never_written()
    {
        // Lone halves as a value, within an array, as a key, and unescaped.
        string[] texts = ["\"\\ud800\"", "[\"\\udc00x\"]", "{\"\\ud800\":1}", "\"\ud800\""];
        Assert.All(texts, static text => Assert.False(JsonNode.TryParse(text, out _)));
        // Writing puts U+FFFD in place of the lone half, so the result can be parsed again.
        Assert.Equal("a\ufffdb", JsonNode.Parse(((JsonNode)"a\ud800b").ToString())!.AsText);
        Assert.Equal("\U0001F41F", JsonNode.Parse("\"\\ud83d\\udc1f\"")!.AsText);
    }

    private class Base
    {
        public string id = "start";
        public Size size = Size.Small;
    }

    private sealed class Part
    {
        public string name = "";
        public bool on;
    }

    private sealed class Child : Base
    {
        public double amount;
        public Vector3 place;
        public List<Part> parts = [];
        public int[] counts = [7];
        public Part? one;
        public Action? call;

        [NonSerialized]
        public int Hidden = 9;

        public int Property { get; set; } = 3;
    }
}
