/*
 * Runs FTUEManager on small made-up steps in an app without the game's scene, to pin down how
 * steps start, end, stop the clock and get skipped. At makes a step, Begin hands a list of them to
 * a new manager and lets it start, and Stage tells which step is current. The constructor listens
 * to the log and starts the fake SDK before any manager exists. Preferences live in memory, so
 * each test starts with an empty store.
 */
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Ui;
using Kind = FTUEManager.FTUEEvent.varType;
using Step = FTUEManager.FTUEEvent;

namespace Driftrow.Tests.Quests;

/// <summary>How steps begin and end, whatever the game's own steps are.</summary>
public sealed class TutorialRulesTests : IDisposable
{
    private readonly HeadlessApp app = new(platform: new HostPlatform { Preferences = new MemoryPreferences() });
    private readonly List<string> log = [];

    public TutorialRulesTests()
    {
        app.Host.Log.Logged += (text, _, _) => log.Add(text);
        FakeSdk.Begin();
    }

    /// <summary>
    /// The index of the current step: 0 for the first one given to Begin, and one more for each
    /// step that ended or was skipped.
    /// </summary>
    private static int Stage => FTUEManager.currentOnboardingSection;

    public void Dispose() => app.Dispose();

    /// <summary>Starts a tutorial with a last step that never ends.</summary>
    private FTUEManager Begin(params Step[] steps)
    {
        // The added step waits for ENUM, which ends only when MoveToNextOnBoarding is called. It
        // keeps the tutorial open, so that Stage can still be read after the tested steps.
        var manager = new SceneObject("Tutorial").Add<FTUEManager>(m =>
            m.onBoardingEvents = [
                .. steps,
                new Step
                {
                    eventName = "last",
                    onBoardingStartCondition = Kind.NONE,
                    callbackType = Kind.ENUM,
                },
            ]
        );
        app.Step(3);
        return manager;
    }

    /// <summary>
    /// Start condition NONE lets the step begin without waiting for anything. The setup runs last
    /// and may override what is set here.
    /// </summary>
    private static Step At(Kind completion, Action<Step>? setup = null)
    {
        var step = new Step
        {
            eventName = $"{completion}",
            callbackType = completion,
            onBoardingStartCondition = Kind.NONE,
        };
        setup?.Invoke(step);
        return step;
    }

    [Theory]
    [InlineData(Kind.SCENEEVENT)]
    [InlineData(Kind.NUM_GREATER_THAN)]
    [InlineData(Kind.NUM_LESS_THAN)]
    [InlineData(Kind.MONEY_GREATER_THAN)]
    [InlineData(Kind.MONEY_LESS_THAN)]
    [InlineData(Kind.MONEY_SPENT)]
    [InlineData(Kind.BUTTON_CLICK)]
    [InlineData(Kind.BOOL_TRUE)]
    [InlineData(Kind.BOOL_FALSE)]
    [InlineData(Kind.SCREEN_TAP)]
    public void Each_kind_of_step_ends_with_what_it_waits_for(Kind kind)
    {
        // The limits below are chosen around this 100 and a Count of 0, so that no step is
        // fulfilled at the start: 50 and 120 enclose the money, -5 and 5 the Count.
        Currencies.money.Set(100);
        var thing = new SceneObject("Thing").Add<Thing>();
        // Starts as true, or the BOOL_FALSE step would end before anything happened.
        thing.isOff = true;
        var button = new SceneObject("Button").Add<Button>();
        Begin(
            At(
                kind,
                step =>
                {
                    step.scriptToCheck = thing;
                    step.varToTrackNum = "Count";
                    step.buttonTolistenTo = [button];
                    step.varToTrack = kind switch
                    {
                        Kind.SCENEEVENT => "happened",
                        Kind.BOOL_FALSE => "isOff",
                        _ => "isOn",
                    };
                    step.numberCondition =
                        kind == Kind.MONEY_LESS_THAN ? 50
                        : kind == Kind.NUM_LESS_THAN ? -5
                        : kind == Kind.MONEY_SPENT ? 60
                        : 5;
                    if (kind == Kind.MONEY_GREATER_THAN)
                        step.numberCondition = 120;
                }
            )
        );
        app.Run(1);
        Assert.Equal(0, Stage);

        // Each action just reaches its goal: 5.5 is over 5, 100 + 21 = 121 is over 120, and 100 -
        // 60 = 40 is under 50. For MONEY_SPENT, paying exactly the 60 asked for is enough.
        Action fulfil = kind switch
        {
            Kind.SCENEEVENT => thing.happened.Invoke,
            Kind.NUM_GREATER_THAN => () => thing.Count = 5.5f,
            Kind.NUM_LESS_THAN => () => thing.Count = -5.5f,
            Kind.MONEY_GREATER_THAN => static () => Currencies.money.Add(21),
            Kind.MONEY_LESS_THAN or Kind.MONEY_SPENT => static () => Currencies.money.Add(-60),
            Kind.BUTTON_CLICK => button.Click,
            Kind.BOOL_TRUE => () => thing.isOn = true,
            Kind.BOOL_FALSE => () => thing.isOff = false,
            _ => () => app.Click(new(20, 20)),
        };
        fulfil();
        app.Step(2);
        Assert.Equal(1, Stage);
        // Doing the same again must not move the tutorial on, because the closing step doesn't
        // listen for it.
        fulfil();
        app.Step(2);
        Assert.Equal(1, Stage);
    }

    [Fact]
    public void Only_money_spent_at_once_counts()
    {
        Currencies.money.Set(500);
        Begin(At(Kind.MONEY_SPENT, static step => step.numberCondition = 100));
        // Together these two make 120, more than the 100 asked for, but neither reaches it alone.
        // The 150 below does, and Stage changes within that call, without an app step.
        Currencies.money.Add(-60);
        Currencies.money.Add(-60);
        Currencies.money.Add(200);
        Assert.Equal(0, Stage);
        Currencies.money.Add(-150);
        Assert.Equal(1, Stage);
    }

    [Fact]
    public void A_stopped_clock_runs_again_with_whatever_ends_the_step()
    {
        // A scale other than 1 shows that the earlier value is brought back, not just a normal
        // speed.
        Clock.Scale = 1.5f;
        var step = At(Kind.SCREEN_TAP, static step => step.pauseGame = true);
        var pause = At(
            Kind.NONE,
            static step =>
            {
                step.pauseGame = true;
                step.timeToPauseFor = 3;
            }
        );
        var outside = At(Kind.ENUM, static step => step.pauseGame = true);
        // Three stopping steps in a row. The clock stays at 0 between them, and the 1.5 from
        // before the first must survive until the last one ends.
        Begin(step, pause, outside);
        Assert.Equal((0, 1.5f), (Clock.Scale, step.lastTimeScale));
        app.Click(new(20, 20));
        Assert.Equal(1, Stage);
        // The pause of 3 seconds goes on while Clock.Scale is 0, so it can't be measured in scaled
        // time. After 2.8 seconds it still holds, and within 0.4 more it is over.
        app.Run(2.8);
        Assert.Equal((1, 0), (Stage, Clock.Scale));
        app.RunUntil(static () => Stage == 2, 0.4);
        app.Step(2);
        Assert.Equal((2, 0), (Stage, Clock.Scale));
        FTUEManager.MoveToNextOnBoarding();
        Assert.Equal(1.5f, Clock.Scale);
    }

    [Fact]
    public void A_step_that_is_called_for_again_starts_once_and_never_after_its_end()
    {
        var thing = new SceneObject("Thing").Add<Thing>();
        var started = 0;
        // Starts one second after the event. Two calls before that must lead to one start, and a
        // call after it to none, which is why the count is read only after another 1.2 seconds.
        var late = new Step
        {
            scriptToCheck = thing,
            varToTrackStartCondition = "happened",
            callbackType = Kind.ENUM,
            eventStartDelay = 1,
        };
        late.onOnboardingEventStart.Add(() => started++);
        Begin(late, At(Kind.ENUM));
        thing.happened.Invoke();
        thing.happened.Invoke();
        app.Run(1.2);
        thing.happened.Invoke();
        app.Run(1.2);
        Assert.Equal(1, started);

        var hidden = new SceneObject("Hidden");
        var shown = new SceneObject("Shown");
        // The second step also hides the first object, so that one must stay off across the
        // change, while the other comes back with the end of the first step.
        Begin(
            At(Kind.ENUM, step => step.objectsToDeactivate = [hidden, shown]),
            At(Kind.ENUM, step => step.objectsToDeactivate = [hidden])
        );
        Assert.False(hidden.ActiveSelf || shown.ActiveSelf);
        FTUEManager.MoveToNextOnBoarding();
        Assert.Equal((false, true), (hidden.ActiveSelf, shown.ActiveSelf));
    }

    [Fact]
    [ExpectsError("could net get field")]
    public void What_cant_be_found_is_skipped_and_told_once()
    {
        // Thing has no member of that name. The step is skipped instead of blocking the tutorial,
        // and the message must appear once although a whole second passes.
        Begin(
            At(
                Kind.BOOL_TRUE,
                static step =>
                {
                    step.scriptToCheck = new SceneObject("Thing").Add<Thing>();
                    step.varToTrack = "isGone";
                }
            )
        );
        app.Run(1);
        Assert.Equal(1, Stage);
        Assert.Single(log, static line => line == "could net get field or property isGone from desired script, skipping this step");
    }

    [Fact]
    public void A_reviewer_is_spared_some_steps()
    {
        // The SDK is initialised before the remote values arrive. REVIEW_MODE names a version, and
        // here it is that of the running app.
        SDKManager.Manager.CheckInitialized();
        FakeSdk.RemoteValues.Arrive(("REVIEW_MODE", AppInfo.Version), ("BANNER_ACTIVE", "true"));
        app.Step();
        var raised = 0;
        var step = At(Kind.ENUM, static step => step.skipIfReviewMode = true);
        step.onOnboardingEventComplete.Add(() => raised++);
        Begin(step);
        // The skipped step moves the stage on by one, while its completion event is raised twice.
        Assert.Equal((1, 2), (Stage, raised));
    }

    [Fact]
    public void A_stage_that_an_update_took_away_ends_the_tutorial()
    {
        // Index 9 lies beyond the single step that Begin adds. The manager must then close the
        // tutorial and store that it is over, instead of reading past the end of the list.
        Preferences.SetInt("onBoardingStage", 9);
        Begin();
        Assert.False(FTUEManager.isOnboarding);
        Assert.Equal((0, 2), (Preferences.GetInt("Do_onBoarding"), Preferences.GetInt("_game_sessionCount")));
    }

    /// <summary>
    /// Holds the members in a base class so that finding them by name has to reach inherited ones,
    /// both fields and a property.
    /// </summary>
    private class Basis : Component
    {
        public readonly EventList happened = new();
        public bool isOff;

        public float Count { get; set; }
    }

    private sealed class Thing : Basis
    {
        public bool isOn;
    }
}
