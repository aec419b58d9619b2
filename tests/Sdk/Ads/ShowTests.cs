/*
 * Checks that the rewarded controller answers each show once, in a fixed order, and spaces out its
 * loads. A ScriptedVideo plays the words that a test puts into app.Script; the test then lets
 * seconds pass and reads the answers from heard or the load times from Loads. The script belongs
 * to the running app, so it is set after the app is created.
 */
using Norvella.Advertisements;

namespace Driftrow.Tests.Sdk;

public sealed class ShowTests
{
    private readonly List<string> heard = [];

    /// <summary>
    /// The fourth row goes on with two Finished after the failure; these must not produce another
    /// answer. A load stuck in "Preparing" must end in an answer as well.
    /// </summary>
    [Theory]
    [InlineData("Preparing 0.5 Ready", "WillShow Showing 5 rewarded Finished", "rewarded")]
    [InlineData("Preparing 0.5 Ready", "WillShow Showing Clicked 2 Finished", "not rewarded")]
    [InlineData("Preparing 0.5 Ready", "WillShow 1 ShowFailed", "Show Failed Provider was: ScriptedVideo")]
    [InlineData("Preparing 0.5 Ready", "WillShow 1 ShowFailed Finished 3 Finished", "Show Failed Provider was: ScriptedVideo")]
    [InlineData("Preparing 0.5 Ready", "throw", "Exception while showing: broken Provider was: ScriptedVideo")]
    [InlineData("Preparing 0.5 PrepareFailed", "", "No provider available")]
    [InlineData("Preparing", "", "No provider available")]
    [InlineData("throw", "", "No provider available")]
    [ExpectsError("broken")]
    public void Every_show_has_one_end(string load, string show, string result)
    {
        using var app = new AdsApp(providers: typeof(ScriptedVideo));
        app.Script.Load = load;
        app.Script.Show = show;
        // Registered first on purpose: its exception must keep neither the next listener nor the
        // show's own callback from being called.
        app.Videos.Finished += _ => throw new InvalidOperationException("A broken listener");
        app.Videos.Finished += _ => heard.Add("finished");
        app.Videos.Show(r => heard.Add(r.ErrorDescription ?? (r.WasRewarded ? "rewarded" : "not rewarded")), "RV_Offline");
        app.Run(30);
        Assert.Equal(["finished", result], heard);
        Assert.False(app.Videos.IsShowing);
    }

    [Fact]
    public void The_next_ad_loads_a_second_after_the_show_and_what_waited_for_is_told_first()
    {
        using var app = new AdsApp(providers: typeof(ScriptedVideo));
        Assert.True(app.RunUntil(() => app.Videos.IsReady));
        // Ready comes 2 seconds into the show and Finished at 3. So at 2.5 seconds nothing may
        // have been told, and at 3.1 everything has, in the order below. The second Show gets its
        // answer without being played, as Happened lists only "a".
        app.Script.Show = "WillShow Showing 2 Ready 1 Finished";
        app.Videos.Finished += _ => heard.Add("finished");
        app.Videos.Ready += () => heard.Add("ready");
        app.Videos.Show(_ => heard.Add("first"), "a");
        app.Videos.Show(_ => heard.Add("second"), "b");
        app.Videos.Prepare(isReady => heard.Add($"prepared {isReady}"), "c");
        app.Run(2.5);
        Assert.Empty(heard);
        app.Run(0.6);
        Assert.Equal(["finished", "first", "second", "prepared True", "ready"], heard);
        Assert.Equal(["show a"], app.Script.Happened);
    }

    [Theory]
    [InlineData]
    [InlineData(typeof(ScriptedVideo))]
    public void Whoever_tries_again_after_each_failure_gets_one_answer_a_second(params Type[] providers)
    {
        using var app = new AdsApp(providers: providers);
        app.Script.Load = "PrepareFailed";
        // Each answer asks again from inside the callback. One answer a second gives those at 0,
        // 1, 2, 3, 4 and 5 within 5.5 seconds, so six; without the spacing the calls would follow
        // each other with no pause.
        app.Videos.Show(TryAgain);
        app.Run(5.5);
        Assert.Equal(Enumerable.Repeat("No provider available", 6), heard);

        void TryAgain(IRewardedAdResult result)
        {
            heard.Add(result.ErrorDescription!);
            app.Videos.Show(TryAgain);
        }
    }

    [Fact]
    public void Without_any_ad_the_waits_double_up_to_a_limit()
    {
        using var app = new AdsApp(providers: typeof(ScriptedVideo));
        app.Script.Load = "PrepareFailed";
        _ = app.Videos;
        app.Run(700);
        // The first eight waits add up to 255 seconds and all eleven to 639. The next load would
        // come at about 767, after the 700 have passed.
        double[] waits = [1, 2, 4, 8, 16, 32, 64, 128, 128, 128, 128];
        Assert.Equal(waits, app.Script.Loads.Zip(app.Script.Loads.Skip(1), (a, b) => Math.Round(b - a)));

        app.Script.Load = "Ready";
        // The next try can be up to 128 seconds away, hence the limit of 130.
        Assert.True(app.RunUntil(() => app.Videos.IsReady, atMost: 130));
        app.Script.Load = "PrepareFailed";
        app.Script.Loads.Clear();
        app.Videos.Show();
        app.Run(14);
        // A loaded ad resets the doubling. The default show lasts 5 seconds, and a wait of 1 puts
        // the loads near 6, 8 and 12; the one after, near 20, lies beyond the 14 seconds.
        Assert.Equal([2, 4], app.Script.Loads.Zip(app.Script.Loads.Skip(1), (a, b) => Math.Round(b - a)));
    }
}
