/*
 * Sets up the coconut demo: sea, raft, palm, sailor with an axe, power gauge and screen. The game
 * component comes first and is then filled in step by step. BuildScreen comes last, because it
 * places the gauge stored in game.Bar and binds the replay button to game.Restart.
 */
using Driftrow.Content.Models.Animals;
using Driftrow.Content.Models.Items;
using Driftrow.Content.Models.Nature;
using Driftrow.Content.Models.Props;
using Driftrow.Content.Models.Raft;
using Driftrow.Content.Scenes;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Kits.PowerBar;

/// <summary>The power bar kit's demo: three axe swings at a palm. The better the timing, the more coconuts fall.</summary>
internal static class PowerBarScene
{
    public static void Build()
    {
        KitScene.BuildEnvironment(new Vector3(0, 8.5f, -12.5f), new Vector3(0, 0.5f, 0));
        Sea.Rock(-6.5f, 8, radius: 1.6f);
        Sea.Rock(8, 5, radius: 1.1f);
        var raft = KitScene.Raft(columns: 2, rows: 1, tile: Tiles.Sand);
        KitScene.Prop(static m => Boxes.Barrel(m), raft, x: -3, z: 1);
        KitScene.Prop(Seaside.Shells, raft, x: 2.7f, z: -0.9f);

        var game = raft.Object.Add<CoconutGame>();
        // Made a child of the raft, like the coconuts, because CoconutGame drops them from the
        // palm's local position.
        game.Palm = KitScene.Prop(static m => Palms.Palm(m, 3.6f), raft, x: 0.7f, z: 0.2f).Transform;
        game.Sailor = KitScene.Animal(AnimalCatalog.Sailor, raft, new Vector3(-0.9f, 0, -0.2f), yaw: 105);
        // The axe hangs from the sailor's right grip and so follows the hand through the chop
        // animation. The path must match the names of the model's parts.
        Tools.Of("Axe", Tools.Axe).Build(game.Sailor.Transform.Find($"{PartNames.Body}/{PartNames.HandRight}/{PartNames.GripRight}"));
        game.Bar = PowerGauge.Build();
        BuildScreen(game);
    }

    private static void BuildScreen(CoconutGame game)
    {
        var result = KitScene.Dialog(
            "Your power",
            Text("", Style.Number with { Size = 110 }, TextAlign.Center).Out(out var mean),
            Widget.TextButton("Play again", Style.Green, game.Restart)
        );
        var rating = Text("", Style.Title with { Size = 110 }, TextAlign.Center)
            .With(static t => t.Wraps = false)
            .At(Anchors.Bottom, 0, 590);
        // Required: CoconutGame restarts this component at each tap without checking for null.
        rating.Object.Add<PopIn>();
        // The text starts empty because the game writes the number of taps left in each late
        // frame.
        var taps = Widget.Chip(Icons.Of("axe"), "", out _, out var tapsLeft);
        Make<Canvas>("Power Bar")
            .WithChildren(
                KitScene.Heading("Coconut Chop", "Tap when the needle is in the middle!", taps),
                game.Bar.Get<UiElement>()!.At(Anchors.Bottom, 0, -280),
                rating,
                result
            );
        // These references must be set before the game's first late frame, which already writes to
        // TapsLeft.
        game.Result = result.Object;
        game.MeanLabel = mean;
        game.Rating = rating;
        game.TapsLeft = tapsLeft;
    }
}
