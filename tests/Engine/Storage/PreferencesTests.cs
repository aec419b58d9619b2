/*
 * Drives the static Preferences through an app whose store is kept in memory. The store belongs to
 * the test and outlives the app, so its values show what has really been handed over, and a second
 * app started on it plays the next run.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;

namespace Driftrow.Tests.Storage;

public sealed class PreferencesTests
{
    private readonly MemoryPreferences store = new();

    [Fact]
    public void Another_type_reads_as_the_default()
    {
        using var app = Start();
        Preferences.SetText("a", "5");
        Preferences.SetInt("b", 6);
        // Nothing is converted: the text "5" doesn't read as a number, nor the int 6 as a float or
        // text.
        Assert.Equal((7, 8f, "none"), (Preferences.GetInt("a", 7), Preferences.GetFloat("b", 8), Preferences.GetText("b", "none")));
        Assert.Equal(("5", 6), (Preferences.GetText("a"), Preferences.GetInt("b")));
        Assert.True(Preferences.Has("a"));
        Assert.False(Preferences.Has("A"));
    }

    [Fact]
    public void What_one_frame_wrote_is_stored_together()
    {
        using var app = Start();
        Preferences.SetInt("money", 1);
        Preferences.SetInt("tile", 1);
        // Values wait until the end of the frame, so that two that belong together can't be stored
        // apart.
        Assert.Empty(store.Values);
        app.Step();
        Assert.Equal(2, store.Values.Count);
        Preferences.Delete("tile");
        app.Step();
        Assert.Equal(["money"], store.Values.Keys);
    }

    [Fact]
    public void After_delete_all_this_run_writes_no_more()
    {
        using (var app = Start())
        {
            Preferences.SetInt("money", 1);
            app.Step();
            // Writes once more while the app quits, the latest moment at which a deleted value
            // could creep back.
            new SceneObject("hut").Add<SavesAtQuit>();
            Preferences.DeleteAll();
            Assert.False(Preferences.Has("money"));
            // Still readable in this run, though it is never stored.
            Preferences.SetInt("tile", 1);
            Assert.Equal(1, Preferences.GetInt("tile"));
            App.Quit();
            app.Step();
        }

        Assert.Empty(store.Values);
        // The block on writing ends with the run.
        using var next = Start();
        Preferences.SetInt("money", 2);
        next.Step();
        Assert.Equal(2, store.Values["money"]);
    }

    private HeadlessApp Start() => new(platform: new HostPlatform { Preferences = store });

    private sealed class SavesAtQuit : Component
    {
        protected override void OnAppQuit() => Preferences.SetInt("money", 5);
    }
}
