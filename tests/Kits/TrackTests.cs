/*
 * Builds tracks in the track scene and checks their order, joints, repeatability and endless
 * growth. The builder keeps its pieces in builtTrack, and the tests call ClearTrack before they
 * build again. AssertJoined compares neighbours in that list, while Run holds the pointer down to
 * keep the runner going.
 */
namespace Driftrow.Tests.Kits;

public sealed class TrackTests : KitFixture
{
    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    public void A_track_is_joined_has_no_repeats_and_is_the_same_for_the_same_seed(int middles)
    {
        Open(KitCatalog.Track);
        var builder = Scenes.FindFirst<SimpleTrackBuilder>()!;
        builder.Transform.Position = new Vector3(5, 0, 7);
        var names = Build();

        Assert.Equal((middles + 2, "Start", "End"), (names.Count, names[0], names[^1]));
        Assert.DoesNotContain(names.Zip(names.Skip(1)), pair => pair.First == pair.Second);
        Assert.Equal(
            (new Vector3(5, 0, 7), builder.builtTrack[^1].Transform.Position),
            (builder.builtTrack[0].Transform.Position, builder.trackEndPosition)
        );
        AssertJoined(builder);
        Assert.Equal(names, Build());

        List<string> Build()
        {
            builder.ClearTrack();
            builder.BuildTrack(new() { numSegments = middles, seed = 4 });
            return builder.builtTrack.ConvertAll(piece => piece.Name);
        }
    }

    [Fact]
    public void The_runner_reaches_the_end_and_an_endless_track_grows_in_front_of_him()
    {
        Open(KitCatalog.Track);
        var builder = Scenes.FindFirst<SimpleTrackBuilder>()!;
        var runner = CameraFollow.instance!.target!;
        Run(15);
        // The runner may stop up to 8 units past the end, but not before it.
        Assert.InRange(runner.Position.Z - builder.trackEndPosition.Z, 0, 8);

        builder.Transform.Position = new Vector3(9, 0, 9);
        App.ClickOn("Endless");
        // The endless track starts at the origin although the builder has just been moved to (9,
        // 0, 9).
        Assert.Equal(Vector3.Zero, builder.builtTrack[0].Transform.Position);
        Run(40);
        Assert.InRange(builder.trackEndPosition.Z, runner.Position.Z + 60, 500);
        Assert.InRange(runner.Position.Z, 300, 340);
        // The count stays small after 300 units of running, so pieces left behind have to be
        // removed.
        Assert.InRange(builder.builtTrack.Count, 8, 14);
        Assert.Matches(@"(?m)^[1-9]\d+$", App.ScreenText);
        AssertJoined(builder);
    }

    [Fact]
    [ExpectsError("reached an infinite loop", "You are using the base SimpleTrackBuilder")]
    public void A_single_middle_piece_still_builds_and_the_base_builder_builds_nothing()
    {
        Open(KitCatalog.Track);
        var builder = Scenes.FindFirst<SimpleTrackBuilder>()!;
        var errors = 0;
        App.Host.Log.Logged += (_, _, type) => errors += type == LogType.Error ? 1 : 0;
        builder.segments.RemoveRange(1, 2);
        builder.ClearTrack();
        builder.BuildTrack(new());
        // Seven pieces are five middle ones plus start and end. With a single kind to choose from,
        // four of the five can't differ from the one before, which matches the 4 errors.
        Assert.Equal((7, 4), (builder.builtTrack.Count, errors));

        var bare = new SceneObject("Bare").Add<SimpleTrackBuilder>();
        bare.BuildTrack(new());
        Assert.Equal((0, 5), (bare.builtTrack.Count, errors));
    }

    private static void AssertJoined(SimpleTrackBuilder builder) =>
        Assert.All(
            builder.builtTrack.Zip(builder.builtTrack.Skip(1)),
            pair =>
                Assert.True(
                    Vector3.Distance(pair.First.Get<SimpleTrackSegment>()!.endPoint.Position, pair.Second.Transform.Position) < 0.001f
                )
        );

    private void Run(double seconds)
    {
        App.Press(App.Window.Size / 2);
        App.Run(seconds);
        App.Release(App.Window.Size / 2);
        App.Step();
    }
}
