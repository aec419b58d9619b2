/*
 * Registers the builders of a global scene and of one scene per sample game, and builds the scene
 * with the MiniGameManager that plays them. RegisterGames has to run before any of these scenes is
 * loaded by its path. The manager and a game opened by itself share one catalogue, whose entries
 * name the same paths that RegisterGames uses. In the global scene, SceneGamesController sits on
 * the camera and links it to the retry dialog.
 */
using Driftrow.Content.Scenes;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;
using static MiniGameGlobal;

namespace Driftrow.Content.Kits.SceneGames;

/// <summary>
/// The scene-games demo: three sample games, each on a raft in its own scene. The sea and the progress widgets are in a global scene.
/// </summary>
internal static class SceneGamesScene
{
    private const string GlobalPath = "Scene Games/Global";

    /// <summary>
    /// The ids here have to match those in SampleGame.All, because the manager's game order refers
    /// to games by id and the scenes are registered under paths made from those ids.
    /// </summary>
    private static readonly PerHost<MiniGameGlobal> catalogue = new(static () =>
        new MiniGameGlobal
        {
            globalScene = { scenePath = GlobalPath },
            list =
            [
                Entry("A", SceneRetentionMode.RETAIN_ONE, preload: true),
                Entry("B", SceneRetentionMode.RETAIN_DURING_TRANSITION, preload: true),
                Entry("C", SceneRetentionMode.NONE, preload: false),
            ],
        }
    );

    /// <summary>Builds the manager's scene; the other scenes are loaded additively.</summary>
    public static void Build() =>
        new SceneObject("Manager").Add<MiniGameManager>(static manager =>
        {
            manager.global = catalogue.Value;
            manager.selector = new MiniGameSelector
            {
                gameOrder = [.. SampleGame.All.Select(static game => new MiniGameIDReference { id = game.Id })],
            };
        });

    public static void RegisterGames()
    {
        Engine.Scenes.Register(GlobalPath, BuildGlobal);
        foreach (var game in SampleGame.All)
        {
            Engine.Scenes.Register(
                PathOf(game.Id),
                () =>
                {
                    // A game that is opened by itself needs the catalogue to find the global scene.
                    catalogue.Value.Enable();
                    game.Build();
                }
            );
        }
    }

    /// <summary>
    /// The catalogue entries and the scene registration both go through this method, which keeps
    /// their paths equal: id "A" gives "Scene Games/A" in both.
    /// </summary>
    private static string PathOf(string id) => $"Scene Games/{id}";

    private static MetaData Entry(string id, SceneRetentionMode retention, bool preload) =>
        new()
        {
            id = id,
            name = $"Game {id}",
            scene = { scenePath = PathOf(id) },
            sceneRetentionMode = retention,
            preloadScene = preload,
        };

    private static void BuildGlobal()
    {
        // The environment and the follow component get the same offset, so a change here keeps the
        // two in step.
        var offset = new Vector3(0, 15, -14);
        var camera = KitScene.BuildEnvironment(offset, Vector3.Zero).Object;
        camera.Add<CameraFollow>(follow =>
        {
            follow.offset = offset;
            follow.lookOffset = new Vector3(0, 0, -1.2f);
        });
        foreach (var (x, z, radius) in new[] { (-7.5f, 7f, 1.6f), (6.5f, 9, 1.2f), (8, 7.5f, 0.7f), (20, 8, 1.8f), (33, 5, 1.3f) })
            Sea.Rock(x, z, radius);

        // The dialog and the controller need each other, so the order matters: the dialog is made
        // first, the controller then takes its object, and only after that can the button be given
        // host.Retry.
        var retry = KitScene.Dialog("Washed out!", Text("The work has to begin again.", Style.Heading, TextAlign.Center));
        var host = camera.Add<SceneGamesController>(component =>
        {
            component.RetryDialog = retry.Object;
            component.Focus = new SceneObject("Focus").Transform;
        });
        retry.Put(Widget.TextButton("Try again", Style.Green, host.Retry));
        Make<Canvas>("Progress").WithChildren(Widgets(), retry);
    }

    private static UiElement Widgets()
    {
        var dots = Row().Named("Dots").Spaced(Style.SmallGap);
        dots.Object.Add<UIMiniGameProgressDots>(static row => row.dotTemplate = new Template("Dot", Dot));
        var pill = Row(Make<ProgressBar>("Bar").High(48).EqualWidth(), dots)
            .WithLook(Style.Pill)
            .Sized(860, 120)
            .Padded((36, 0))
            .Spaced(Style.Gap);
        pill.Object.Add<UIMiniGameProgressBar>();
        return pill.At(Anchors.Top, 0, -60);
    }

    private static SceneObject Dot()
    {
        // Both markers fill the dot and lie on top of each other. The component below gets a
        // reference to each, so that it can treat success and failure separately.
        var dot = Stack(Marker("check", Style.BarFill).Out(out var success), Marker("cross", Style.Badge).Out(out var fail))
            .Named("Dot")
            .WithLook(Style.BarTrack)
            .Sized(72, 72);
        dot.Object.Add<UIMiniGameProgressionDot>(component =>
        {
            component.success = success.Object;
            component.fail = fail.Object;
        });
        return dot.Object;

        static UiElement Marker(string icon, BoxLook look) =>
            Stack(Picture(Icons.Of(icon), 46)).Named(icon).WithLook(look).Filling().With(static marker => marker.Object.Add<PopIn>());
    }
}
