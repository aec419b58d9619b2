/*
 * Checks how values are stored as text and read back as other types, and how an entity saves
 * itself together with its modules. The tests run under German culture from the base class, so a
 * number written with the current culture would show up as "0,5" instead of "0.5". Each test goes
 * through Database or an entity and then looks at the raw text in Preferences. Hut and Shelf are
 * the smallest entity and module that make saving visible.
 */
using Driftrow.Engine;
using Driftrow.Engine.Json;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Foundation;

public sealed class DatabaseTests : GermanApp
{
    [Fact]
    public void The_self_test_reads_every_value_as_other_types()
    {
        var lines = new List<string>();
        App.Host.Log.Logged += (text, _, _) => lines.Add(text);
        Database.instance.Test();
        string[] keys = ["stringValue", "intValue", "floatValue", "doubleValue"];
        string[] types = ["string", "int", "float", "double"];

        // The order counts: four keys each read as four types give 16 lines, then come the two
        // single reads, then the missing value as text and as three number types, 22 in all.
        Assert.Equal(
            [
                .. from key in keys from type in types select $"ASYNC {key} as {type} = 100",
                "ASYNC typeValue as string = 100",
                "ASYNC jsonValue as string = world",
                "ASYNC missing value as string = ",
                .. types.Skip(1).Select(static type => $"ASYNC missing value as {type} = 0"),
            ],
            lines
        );
        Assert.Equal("100", Preferences.GetText("atest.intValue"));
    }

    [Fact]
    [ExpectsError("A stored text is no", "can't become NaN")]
    public void Missing_and_unreadable_texts_are_zero_values()
    {
        Database.Write("hut", "half", 0.5);
        // NaN is refused with an error and the earlier 0.5 stays stored, as the raw text below
        // shows.
        Database.Write("hut", "half", double.NaN);
        Preferences.SetText("hut.word", "many");
        var answers = new List<(bool, int)>();
        // "many" is no int, so the callback gets false and 0. No frame runs before the answers are
        // checked, so the callback has to come without one.
        Database.ReadAsync<int>("hut", "word", (isRead, value) => answers.Add((isRead, value)));

        Assert.Equal([(false, 0)], answers);
        Assert.Equal("0.5", Preferences.GetText("hut.half"));
        Assert.Null(Database.Read<string>("hut", "nothing"));
        // The fallback is given as text and converted to the wanted type like a stored value.
        Assert.Equal(7, Database.Read<int>("hut", "nothing", "7"));
        Assert.Null(Database.Read<JsonNode>("hut", "word"));
    }

    [Fact]
    [ExpectsError("A stored text is no")]
    public void An_entity_keeps_its_state_and_that_of_its_modules()
    {
        var hut = new SceneObject("hut").Add<Hut>(hut => hut.id = "hut");
        var below = new SceneObject("shelf", hut.Transform).Add<Shelf>();
        // The shelf that already hangs below the hut is taken instead of a new one, and it gets
        // the hut as its owner.
        Assert.Same(below, hut.InitializeModule<Shelf>());
        Assert.Same(hut, below.owner);
        // At level 0 there is nothing to store and no key appears, yet the module is saved too.
        // That is why Saves is 2 after the second call.
        hut.Save();
        Assert.False(Preferences.Has("hut.saveData"));
        hut.Level = 3;
        hut.Save();
        Assert.Equal("""{"level":3}""", Preferences.GetText("hut.saveData"));
        Assert.Equal(2, below.Saves);

        // A second entity with the same id reads the stored level while it is being added. Damaged
        // text is reported and leaves the level at 0.
        Assert.Equal(3, new SceneObject("again").Add<Hut>(again => again.id = "hut").Level);
        Preferences.SetText("hut.saveData", "{ damaged");
        Assert.Equal(0, new SceneObject("damaged").Add<Hut>(again => again.id = "hut").Level);
    }

    private sealed class Hut : Entity
    {
        public int Level { get; set; }

        public override JsonNode SerializeJSON()
        {
            var node = base.SerializeJSON();
            // Level 0 is left out, and reading turns a missing level back into 0.
            if (Level > 0)
                node["level"] = Level;
            return node;
        }

        public override void DeserializeJSON(JsonNode node) => Level = node["level"]?.AsInt ?? 0;
    }

    private sealed class Shelf : EntityModule
    {
        public int Saves { get; private set; }

        public override void Save() => Saves++;
    }
}
