/*
 * Plays the power bar with timed taps and checks the section under the needle, the reported mean
 * and the restart. The constructor opens the scene and collects what onComplete reports in
 * results, so a finished turn of three taps adds one number there. TapIn times the taps by the
 * bar's own currentSection, which a separate test compares with the needle's angle.
 */
using static UIPowerBarCircle;

namespace Driftrow.Tests.Kits;

public sealed class PowerBarTests : KitFixture
{
    private readonly List<float> results = [];

    public PowerBarTests()
    {
        Open(KitCatalog.PowerBar);
        Bar.onComplete.Add(results.Add);
    }

    private static UIPowerBarCircle Bar => instance!;

    /// <summary>
    /// Folds the angle into 0 to 180 on either side of zero: 350 becomes -10 and then 10.
    /// </summary>
    private static float NeedleAngle => MathF.Abs(MathF.IEEERemainder(Bar.animator.Transform.LocalAngles.Z, 360));

    [Fact]
    public void Three_taps_report_their_mean_and_a_new_turn_restarts_the_needle()
    {
        foreach (var (section, text) in new[] { (Sections.GREEN, "PERFECT!"), (Sections.YELLOW, "GREAT!"), (Sections.RED, "OK!") })
        {
            TapIn(section);
            Assert.Contains(text, App.ScreenText);
        }

        var stopped = NeedleAngle;
        // A tap after the third must neither report again nor move the needle.
        App.Click(Vector2.One);
        App.Run(2);
        Assert.Equal([3f], results);
        Assert.Equal(stopped, NeedleAngle);

        App.ClickOn("Play again");
        App.Step(3);
        Assert.NotEqual(stopped, NeedleAngle);
        Assert.Equal((3, 0), (Bar.clickNumber, Bar.clickedMultipliers.Count));
    }

    [Fact]
    public void The_section_is_the_one_that_the_needle_points_at()
    {
        for (var frame = 0; frame < 150; frame++)
        {
            App.Step();
            Assert.Equal(
                NeedleAngle switch
                {
                    < 12 => Sections.GREEN,
                    < 36 => Sections.YELLOW,
                    < 62 => Sections.ORANGE,
                    _ => Sections.RED,
                },
                Bar.currentSection
            );
        }
    }

    [Fact]
    public void A_turn_without_any_multiplier_reports_zero()
    {
        // With no multipliers the mean has no terms and must come out as 0.
        Bar.multipliers.Clear();
        for (var tap = 0; tap < 3; tap++)
            TapIn(Sections.GREEN);
        Assert.Equal([0f], results);
    }

    private void TapIn(Sections section)
    {
        // Leaving the section first makes the tap fall just after the needle enters it, not at its
        // far edge.
        App.RunUntil(() => Bar.currentSection != section, 5);
        Assert.True(App.RunUntil(() => Bar.currentSection == section, 5));
        App.Click(Vector2.One);
    }
}
