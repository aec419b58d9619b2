/*
 * Defines three sample mini-games as data and builds the scene of each. Build places the raft,
 * helper, boat and screen under one root at X, then connects the game's events. The decorations
 * wait hidden in a queue: each progress report takes one and shows it, and the helper reacts. The
 * buttons call the game's own click methods, so the scene changes through events and not directly
 * from a button.
 */
using Driftrow.Content.MiniGames;
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Nature;
using Driftrow.Content.Models.Props;
using Driftrow.Content.Models.Raft;
using Driftrow.Content.Scenes;
using Driftrow.Widgets;
using static CharacterManager.Characters;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Kits.SceneGames;

/// <summary>The scene of an <see cref="ExampleMinigame"/>: a raft on which each progress report adds one prop.</summary>
/// <param name="X">The x position of the game's raft.</param>
internal sealed record SampleGame(
    string Id,
    string Title,
    float X,
    Action<MeshBuilder> Ground,
    CharacterManager.Characters Helper,
    Action<MeshBuilder>[] Decorations
)
{
    /// <summary>
    /// Paired with Decorations by Zip, which stops at the shorter list: a fifth decoration would be
    /// left out without an error.
    /// </summary>
    private static readonly Vector2[] propPositions = [new(-2.2f, 2.1f), new(2.2f, 2.1f), new(-2.3f, -1.8f), new(2.3f, -1.8f)];

    /// <summary>
    /// The games stand 13 units apart along X, so their rafts are in the world side by side.
    /// </summary>
    public static IReadOnlyList<SampleGame> All { get; } =
    [
        new("A", "Pitch the camp", 0, Tiles.Planks, PIG, [static m => Camp.Tent(m), Camp.Hammock, Camp.Campfire, Camp.Picnic]),
        new("B", "Plant the garden", 13, Tiles.Grass, PENGUIN, [Gardens.Gazebo, Gardens.RoseArch, Gardens.Topiary, Gardens.Fountain]),
        new(
            "C",
            "Open the beach",
            26,
            Tiles.Sand,
            SEAL,
            [static m => Palms.Palm(m), Seaside.Surfboards, Seaside.Sandcastle, static m => Leisure.Parasol(m)]
        ),
    ];

    /// <summary>
    /// BuildScreen has to run before game.ui is read for the dummy object below. The props are
    /// created while the queue is being filled, in the order of Decorations, which is also the
    /// order in which they appear.
    /// </summary>
    public void Build()
    {
        var root = Props.Anchor($"Game {Id}", null, new Vector3(X, 0, 0));
        var game = root.Object.Add<ExampleMinigame>();
        var raft = KitScene.Raft(columns: 2, rows: 2, root, Ground);
        var helper = KitScene.Animal(AnimalCatalog.Helpers[Helper], root, Vector3.Zero);
        AddBoat(root);
        BuildScreen(game);
        AddEventHandlers(
            game,
            helper,
            new Queue<SceneObject>(Decorations.Zip(propPositions, (recipe, position) => AddHiddenProp(recipe, raft, position)))
        );

        // With a manager, the buttons appear when the boat has arrived. A game that runs alone gets no such event and shows them at once.
        game.onTransitionComplete.AddPersistent(() => game.ui.SetActive(true));
        var alone = new SceneObject("When Alone", root).Add<MiniGameDummyObject>();
        new SceneObject("Show Buttons", alone.Transform).Add<MiniGameDummyObject>(dummy =>
        {
            dummy.target = game.ui;
            dummy.behaviour = MiniGameDummyObject.Behaviour.ACTIVATE_WHEN_CREATED;
        });
    }

    /// <summary>
    /// Hidden from the start; activating the prop later makes its PopIn play.
    /// </summary>
    private static SceneObject AddHiddenProp(Action<MeshBuilder> recipe, Transform raft, Vector2 position)
    {
        var decoration = KitScene.Prop(recipe, raft, position.X, position.Y);
        decoration.Add<PopIn>();
        decoration.SetActive(false);
        return decoration;
    }

    private static void AddEventHandlers(ExampleMinigame game, Animator helper, Queue<SceneObject> decorations)
    {
        // Runs for each progress report and uses up the queue, which lives as long as this
        // handler.
        game.onProgress.AddPersistent(report =>
        {
            // The sample reports only a number; the progress dots also need a success flag.
            report.boolValue = decorations.TryDequeue(out var decoration);
            // The queue is empty, so the report carries false and nothing is added.
            if (decoration == null)
                return;

            decoration.SetActive(true);
            // The count is taken after the removal: with four props the helper waves three times
            // and cheers at the fourth.
            helper.Play(decorations.Count > 0 ? AnimalStates.Wave : AnimalStates.Victory);
            FXManager.MakeHarvestParticle(decoration.Transform.Position + Vector3.UnitY);
            SoundManager.PlayClip("build-raft");
        });
        // Does not look at the queue, so completing early leaves the remaining props hidden.
        game.onComplete.AddPersistent(_ =>
        {
            helper.Play(AnimalStates.Victory);
            KitScene.Celebrate(game.Transform.Position + Vector3.UnitY);
        });
        game.onFail.AddPersistent(_ => helper.Play(AnimalStates.Sleep));
    }

    /// <summary>Builds the boat, which is the transition object between games.</summary>
    private static void AddBoat(Transform root)
    {
        // Hull and sailor are children of this anchor and move with it. They are turned and scaled
        // themselves, which leaves the anchor unscaled for the components added below.
        var boat = Props.Anchor("Boat", root, new Vector3(0, Sea.Level + 0.1f, -5.8f));
        var hull = Props.Model("Hull", static m => Seaside.Boat(m), boat, angles: new Vector3(0, 90, 0));
        hull.Transform.LocalScale = new Vector3(1.25f);
        KitScene.Animal(AnimalCatalog.Sailor, boat, new Vector3(0, 0.15f, 0), yaw: 160).Transform.LocalScale = new Vector3(0.8f);
        boat.Object.Add<Floater>(static f =>
        {
            f.Size = new Vector2(3.4f, 1.3f);
            f.CornerRadius = 0.6f;
        });
        boat.Object.Add<MiniGameTransitionObject>(static t =>
        {
            t.transitionDelay = 0.2f;
            t.transitionTime = 1.3f;
        });
    }

    /// <summary>
    /// Sets game.ui and game.readyIndicator. The canvas starts hidden and is shown by the handlers
    /// set up in Build.
    /// </summary>
    private void BuildScreen(ExampleMinigame game)
    {
        var canvas = Make<Canvas>("Screen")
            .WithChildren(
                Row(
                        Picture(Sprite.Blank, 30).Out(out var light),
                        Text($"Game {Id}: {Title}", Style.Title with { Size = 64 }).With(static t => t.Wraps = false)
                    )
                    .Spaced(Style.Gap)
                    .At(Anchors.Top, 0, -210),
                KitScene.ButtonRow(
                    Widget.TextButton("Fail", Style.Red, game.OnClickFail),
                    Widget.TextButton("Progress", Style.Blue, game.OnClickProgress),
                    Widget.TextButton("Complete", Style.Green, game.OnClickComplete)
                )
            )
            .Hidden();

        // A white disc of radius 0.48 with an edge one pixel soft. Being white, it takes on the
        // tint unchanged.
        light.Sprite = new Sprite(
            ProceduralTexture.Of(
                64,
                static at => Color.White.WithAlpha(Math.Clamp((0.48f - Vector2.Distance(at, new Vector2(0.5f))) * 64, 0, 1))
            )
        );
        // Starts in the Bad colour; the game receives this picture as its ready indicator.
        light.Sized(56, 56).Padded(8).WithLook(Style.Knob).Tint = Style.Bad;
        // Parented to the game, so the screen belongs to the same hierarchy as the raft and boat.
        canvas.Transform.SetParent(game.Transform, keepWorld: false);
        game.ui = canvas.Object;
        game.readyIndicator = light;
    }
}
