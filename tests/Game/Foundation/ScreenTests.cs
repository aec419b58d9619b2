/*
 * Checks how a single screen opens and closes, with and without a movement, and how scene roots
 * replace each other. Shop builds a screen that moves, so callbacks come only after frames have
 * run, while the screen without an animator is switched at once. Callbacks, clicks and loaded
 * scenes are written to the shared told list, whose order is checked as well as its content.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Ui;
using Driftrow.Widgets;

namespace Driftrow.Tests.Foundation;

public sealed class ScreenTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly List<string> told = [];

    public void Dispose() => app.Dispose();

    [Fact]
    public void A_screen_comes_and_goes_with_its_movement_even_while_the_game_stands_still()
    {
        // With game time stopped, the movement can only end if it runs on real time.
        Clock.Scale = 0;
        var screen = Shop();
        Assert.False(screen.isVisible);

        screen.Show(() => told.Add("shown"));
        app.Step(2);
        Assert.Empty(told);
        app.Run(1);
        Assert.Contains("[Buy]", app.ScreenText);
        app.ClickOn("Buy");

        // Set to false by hand so that the change made by Hide can be seen. It comes at once,
        // before the movement ends.
        LootAnimal.isInteractable = false;
        screen.Hide(() => told.Add("hidden"));
        Assert.True(LootAnimal.isInteractable);
        // The screen counts as visible until its closing movement is over, so two frames aren't
        // enough.
        app.Step(2);
        Assert.True(screen.isVisible);
        app.Run(1);

        Assert.False(screen.isVisible);
        Assert.Equal(["shown", "bought", "hidden"], told);
    }

    [Fact]
    public void Callbacks_wait_for_the_next_movement_that_ends()
    {
        var screen = Shop();
        screen.Show(() => told.Add("shown"));
        // No frame runs between the three calls, so only the last movement ends, and it is an
        // opening. It calls "shown", while "hidden" keeps waiting.
        screen.Hide(() => told.Add("hidden"));
        screen.Show();
        app.Run(1);
        Assert.Equal(["shown"], told);
        Assert.True(screen.isVisible);

        // Hiding without a movement doesn't call the waiting callback either, not even a second
        // later.
        screen.HideInstant();
        Assert.False(screen.isVisible);
        app.Run(1);
        Assert.Equal(["shown"], told);

        screen.Show();
        app.Run(1);
        Assert.Contains("Buy", app.ScreenText);
        // This call brings no callback of its own. The one left from the first Hide is told now,
        // when a closing movement ends at last.
        screen.Hide();
        app.Run(1);
        Assert.Equal(["shown", "hidden"], told);
    }

    [Fact]
    public void Without_an_animator_a_screen_is_there_and_gone_at_once()
    {
        var button = new SceneObject("Button").Add<Button>();
        var late = new SceneObject("Late").Add<Button>();
        var scenery = new SceneObject("Scenery");
        var cover = new SceneObject("Cover");
        var root = new SceneObject("Screen");
        var panel = new SceneObject("Panel", root.Transform);
        button.Transform.SetParent(panel.Transform);
        late.Transform.SetParent(panel.Transform);
        // A button that is inactive when the buttons are disabled isn't touched and stays
        // interactable.
        late.Object.SetActive(false);
        var screen = root.Add<UIBaseScreenEx>(s =>
        {
            s.panel = panel;
            s.sceneObjects = [scenery];
            s.inverseSceneObjects = [cover];
        });
        // The scenery is switched off as soon as the screen is added, before anyone shows it.
        Assert.False(scenery.ActiveSelf);

        screen.Show();
        // Scenery is active together with the screen and the cover opposite to it. No frame runs
        // in between, and the callback of Hide comes at once too.
        Assert.Equal((true, true, false), (screen.isVisible, scenery.ActiveSelf, cover.ActiveSelf));
        screen.EnableButtons(false);
        Assert.Equal((false, true), (button.Interactable, late.Interactable));
        screen.Hide(() => told.Add("hidden"));
        Assert.Equal((false, false, true), (screen.isVisible, scenery.ActiveSelf, cover.ActiveSelf));
        Assert.Equal(["hidden"], told);
    }

    [Fact]
    [ExpectsError("has no scene")]
    public void Roots_of_a_scene_take_turns_with_a_glide_of_the_camera()
    {
        var manager = new SceneObject("Manager").Add<SimpleSceneManager>(m =>
        {
            m.scenes = [Root("home", 0), Root("shop", 10)];
            m.initialSceneID = "home";
            m.onLoadScene.Add(told.Add);
        });
        app.Step();
        // The shop isn't the current scene yet, so its camera is found only if inactive objects
        // are searched.
        var camera = manager.scenes[1].scene.GetInChildren<Engine.Graphics.Camera>(includeInactive: true)!.Transform;

        manager.SetScene("shop");
        // The shop camera starts where the home camera stands, at 0, and glides to its own place
        // at 10. After a quarter of a second it is about midway.
        Assert.Equal(0, camera.Position.X);
        app.Run(0.25);
        Assert.InRange(camera.Position.X, 3, 7);
        // Back and forth on the way: the camera still ends where it belongs.
        manager.SetScene("home");
        manager.SetScene("shop");
        app.Run(1);
        Assert.Equal(10, camera.Position.X, 0.001);
        Assert.Equal((false, true), (manager.scenes[0].scene.ActiveSelf, manager.scenes[1].scene.ActiveSelf));

        // An unknown id is reported as an error and no listener hears of it, so told ends with the
        // four real changes, the first being the initial scene.
        manager.SetScene("nowhere");
        Assert.Equal(["home", "shop", "home", "shop"], told);
    }

    private static SimpleSceneManager.Scene Root(string id, float x)
    {
        var root = new SceneObject(id);
        var camera = new SceneObject("Camera", root.Transform);
        // The X of the camera is what tells the roots apart and gives the glide its length.
        camera.Transform.Position = new(x, 0, 0);
        camera.Add<Engine.Graphics.Camera>();
        return new SimpleSceneManager.Scene { id = id, scene = root };
    }

    private UIBaseScreen Shop() =>
        ScreenFrame.Of<UIBaseScreen>("Shop", Widget.RibbonPanel("Shop", Widget.TextButton("Buy", Style.Green, () => told.Add("bought"))));
}
