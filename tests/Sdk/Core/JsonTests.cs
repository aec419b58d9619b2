/*
 * Checks the JSON code on its two paths: text to property tree and back, and object to text and
 * back. Most tests compare printed text, because that shows order, quoting and number format at
 * once. Each test starts an SdkApp first, and the classes at the end are the objects that are
 * written and read.
 */
using Norvella.Serialization.Json;

namespace Driftrow.Tests.Sdk;

public sealed class JsonTests
{
    /// <summary>
    /// Plain values are printed before nested objects, so a moves ahead of b. 01 and 1e are no JSON
    /// numbers and are kept as quoted text. Of two equal keys the last wins, even when it turns a
    /// value into an object, and an empty text gives an empty object.
    /// </summary>
    [Theory]
    [InlineData("""{ "b": {"x": 1}, "a": 2 }""", """{"a":2,"b":{"x":1}}""")]
    [InlineData("[1, [2], 3]", "[1,[2],3]")]
    [InlineData("""{"a":"\u0041\n\"/","b":true,"c":null,"d":-1.5e3,"e":[]}""", """{"a":"A\n\"/","b":true,"c":null,"d":-1.5e3,"e":[]}""")]
    [InlineData("""{"a":01,"b":1e}""", """{"a":"01","b":"1e"}""")]
    [InlineData("""{"a":1,"a":{"b":2}}""", """{"a":{"b":2}}""")]
    [InlineData("", "{}")]
    [ExpectsError("not a proper unescaped value")]
    public void Texts_survive_the_tree(string text, string printed)
    {
        using var app = new SdkApp();
        Assert.Equal(printed, Json.GetJsonFromPropertyTree(Json.GetPropertyTreeFromJson(text)));
    }

    /// <summary>
    /// Faults of structure throw, unlike the malformed numbers above. The cases cover texts cut off
    /// in a value, string or escape, an unknown escape, a missing key or colon, the wrong closing
    /// bracket, and text after the end.
    /// </summary>
    [Theory]
    [InlineData("garbage")]
    [InlineData("""{"a":1""")]
    [InlineData("""{"a":"b""")]
    [InlineData("""{"a":"b\""")]
    [InlineData("""{"a":"\u00""")]
    [InlineData("""{"a":"\x"}""")]
    [InlineData("""{:1}""")]
    [InlineData("""{"a"}""")]
    [InlineData("""{"a":1]""")]
    [InlineData("""{"a":b"c"}""")]
    [InlineData("{} x")]
    public void Broken_texts_are_refused(string text)
    {
        using var app = new SdkApp();
        Assert.Throws<InvalidJsonFormatException>(() => Json.GetPropertyTreeFromJson(text));
    }

    [Fact]
    public void Null_may_be_a_text()
    {
        using var app = new SdkApp();
        const string Text = """{"name":"null"}""";
        // By default the text "null" is read as null, even in quotes. The field starts as "", so
        // null here was really assigned.
        Assert.Null(Json.DeserializeFromString<Named>(Text)!.name);
        Assert.Equal("null", Json.DeserializeFromString<Named>(Text, StringNullTreatment.NullToString)!.name);
    }

    [Fact]
    public void Deep_texts_are_refused_before_they_end_the_process()
    {
        using var app = new SdkApp();
        // Unlimited recursion would overflow the stack, which .NET can't catch. Depth must
        // therefore end in an ordinary exception.
        Assert.Throws<InvalidJsonFormatException>(() => Json.GetPropertyTreeFromJson(new string('[', 100_000)));
        // Exactly the permitted depth must still be read and printed.
        var deepest = new string('[', JsonParser.MaxDepth) + new string(']', JsonParser.MaxDepth);
        Assert.Equal(deepest, Json.GetJsonFromPropertyTree(Json.GetPropertyTreeFromJson(deepest)));
    }

    [Fact]
    public void Merged_values_keep_their_kind()
    {
        using var app = new SdkApp();
        var tree = Json.GetPropertyTreeFromJson("""{"a":1,"list":[1,2]}""");
        // The key "1" addresses the second item, which changes from a number to a list. The first
        // item stays, and the whole is still printed as an array.
        tree.Update(Json.GetPropertyTreeFromJson("""{"a":"text","list":{"1":[3]}}"""));
        Assert.Equal("""{"a":"text","list":[1,[3]]}""", Json.GetJsonFromPropertyTree(tree));
        // Begins like a number, so a printer that judged by the first character would leave out
        // the quotes and make the text unreadable.
        tree.GetProperty("a")!.Value = "5 apples";
        Assert.Equal("5 apples", Json.GetPropertyTreeFromJson(Json.GetJsonFromPropertyTree(tree)).GetProperty("a")!.Value);
    }

    [Fact]
    public void Records_survive_the_text()
    {
        using var app = new SdkApp();
        // maybe is null although its field starts with 5, so null must be written or reading would
        // bring the 5 back. The shapes differ in type, so each item has to name its own.
        var record = new Record
        {
            single = 12345678f,
            real = 0.1 + 0.2,
            time = new DateTime(2024, 5, 1, 13, 45, 0),
            length = new TimeSpan(1, 2, 3, 4, 500),
            letter = 'A',
            kind = Kind.Second,
            named = Kind.Second,
            maybe = null,
            shapes = [new Circle { radius = 2 }, new Square { side = 3 }],
            byKind = { [Kind.Second] = 7 },
        };
        var text = Json.SerializeToString(record);
        var type = $"{typeof(Circle).FullName}, Sdk.Tests";

        // Floating-point numbers are rounded: 12345678 becomes 1.234568E+07, and 0.1 + 0.2 becomes
        // 0.3. A char and a plain enum are written as numbers, and only the marked enum by name.
        Assert.StartsWith(
            """{"single":1.234568E+07,"real":0.3,"time":"2024-05-01T13:45:00","length":"1.02:03:04.5000000","letter":"""
                + """65,"kind":1,"named":"Second",""",
            text,
            StringComparison.Ordinal
        );
        Assert.Contains($$"""{"core_InstanceType":"{{type}}","radius":2}""", text, StringComparison.Ordinal);
        Assert.DoesNotContain("secret", text, StringComparison.Ordinal);
        var read = Json.DeserializeFromString<Record>(text)!;
        // Compares texts and not fields, because the rounded numbers can't return exactly.
        Assert.Equal(text, Json.SerializeToString(read));
        Assert.Equal(text, Json.SerializeToString(Json.DeserializeFromString<Record>(JsonUtility.PrettyPrintJson(text))));
        Assert.Equal(3, Assert.IsType<Square>(read.shapes[1]).side);
    }

    [Fact]
    [ExpectsError("Can't parse and match type", "can't be created")]
    public void A_text_cannot_have_foreign_types_made()
    {
        using var app = new SdkApp();
        // A type that exists but is no Shape, so the refusal must come from the type of the list's
        // items and not from a failed search.
        var trap = $"{typeof(Trap).FullName}, Sdk.Tests";
        var read = Json.DeserializeFromString<Record>(
            """{"shapes":[{"core_InstanceType":"TRAP"}],"single":"no number","kind":"Second"}""".Replace(
                "TRAP",
                trap,
                StringComparison.Ordinal
            )
        )!;

        // The item stays in the list as null. The unreadable number gives 0 and not the initial 1,
        // and an enum written by name is read although kind is normally written as a number.
        Assert.Equal((null, 0f, Kind.Second), (read.shapes[0], read.single, read.kind));
        // The constructor must not even have run. Checking the type after making the object would
        // be too late.
        Assert.False(Trap.WasMade);
        Assert.Equal(2, app.Errors.Count());
    }

    public enum Kind
    {
        First,
        Second,
    }

    public abstract class Shape;

    public sealed class Circle : Shape
    {
        public float radius;
    }

    public sealed class Square : Shape
    {
        public float side;
    }

    public sealed class Trap
    {
        public Trap() => WasMade = true;

        public static bool WasMade { get; private set; }
    }

    public sealed class Named
    {
        public string? name = "";
    }

    public sealed class Record
    {
        public float single = 1;
        public double real;
        public DateTime time;
        public TimeSpan length;
        public char letter;
        public Kind kind;

        [SerializeToJsonAsString]
        public Kind named;
        public int? maybe = 5;
        public List<Shape?> shapes = [];
        public Dictionary<Kind, int> byKind = [];

        /// <summary>
        /// Name and value are the same word, so one search of the text shows that neither was
        /// written.
        /// </summary>
        [DontSerializeToJson]
        public string secret = "secret";
    }
}
