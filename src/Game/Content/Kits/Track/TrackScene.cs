/*
 * Assembles the track demo: a sailor with a TrackRunner, a BoardwalkBuilder, a camera that follows
 * the runner, and a screen with the score and two buttons that restart the run. The runner starts
 * the first track by itself in OnStarted, so the code here only has to connect the parts.
 */
using Driftrow.Content.Models.Animals;
using Driftrow.Widgets;
using static Driftrow.Engine.Ui.UiBuilder;

namespace Driftrow.Content.Kits.Track;

/// <summary>The track kit's demo: a run along a randomly generated boardwalk, finite or endless.</summary>
internal static class TrackScene
{
    public static void Build()
    {
        var runner = KitScene.Animal(AnimalCatalog.Sailor, null, Vector3.Zero).Object.Add<TrackRunner>();
        // These are the middle pieces only; SelectSegment supplies the start and end pieces
        // itself.
        runner.Builder = new SceneObject("Track").Add<BoardwalkBuilder>(static builder =>
            builder.segments = [TrackPieces.Straight, TrackPieces.Left, TrackPieces.Right]
        );

        var offset = new Vector3(0, 11, -11);
        KitScene
            .BuildEnvironment(offset, Vector3.Zero)
            .Object.Add<CameraFollow>(follow =>
            {
                follow.target = runner.Transform;
                follow.offset = offset;
                follow.lookOffset = new Vector3(0, 0, 3.5f);
            });

        Make<Canvas>("Screen")
            .WithChildren(
                KitScene.Heading(
                    "Boardwalk",
                    "Hold to run, move sideways to steer.",
                    Widget.Chip(Icons.Of("coin"), "0", out _, out var score)
                ),
                KitScene.ButtonRow(
                    Widget.TextButton("New track", Style.Green, () => runner.Restart(endless: false)),
                    Widget.TextButton("Endless", Style.Blue, () => runner.Restart(endless: true))
                )
            );
        // The label exists only once the heading is built, and Restart writes to it, so it has to
        // be set before the runner starts.
        runner.Score = score;
    }
}
