/*
 * Checks how entering and leaving the activity is counted and how it keeps in step with the app's
 * states and its window. The first test uses the activity alone; the second puts StateMachine and
 * Windows in as services through the settings. These two and the callbacks made by Note write to
 * the shared list steps, so one list shows the order across all of them. The test drives state
 * changes itself, by calling Finish and Leave.
 */
using Norvella;

namespace Driftrow.Tests.Sdk;

public sealed class ActivityTests
{
    /// <summary>
    /// Static because the services are named by type in the settings and have no reference to the
    /// test. The constructor empties it, as xUnit makes a new instance for each test.
    /// </summary>
    private static readonly List<string> steps = [];

    public ActivityTests() => steps.Clear();

    [Fact]
    [ExpectsError("Remote Config failed", "Remote configuration has not been started", "OnFetchFailed", "Trying to exit Activity")]
    public void The_last_holder_ends_the_activity()
    {
        using var app = new SdkApp();
        var activity = Core.Activity!;
        activity.Enter(Note("in"));
        // Entries are counted: after two, the first exit succeeds but the activity stays entered
        // until the second. A third has nothing to leave and is told False.
        activity.Enter(Note("in again"));
        activity.Exit(Note("first out"));
        Assert.True(activity.IsEntered);
        activity.Exit(Note("out"));
        Assert.False(activity.IsEntered);
        activity.Exit(Note("one too many"));
        Assert.Equal(["in True", "in again True", "first out True", "out True", "one too many False"], steps);
    }

    [Fact]
    public void State_and_window_follow_the_activity()
    {
        // The placeholders are replaced by full type names, because a constant raw string cannot
        // hold them. Both types are also passed to the app itself.
        using var app = new SdkApp(
            """{"servicesFacade":{"servicesConfig":{"stateServiceType":"STATES","uiModuleType":"WINDOWS"}}}"""
                .Replace("STATES", typeof(StateMachine).FullName, StringComparison.Ordinal)
                .Replace("WINDOWS", typeof(Windows).FullName, StringComparison.Ordinal),
            typeof(StateMachine),
            typeof(Windows)
        );
        var activity = Core.Activity!;
        var states = (StateMachine)Core.States!;

        // The activity waits while the app goes from one state to another.
        states.IsSwitchingState = true;
        activity.Enter(Note("in"));
        Assert.Empty(steps);
        // Ending the running switch lets the activity ask for its state. That request only notes
        // "enter activity"; the state begins with the next Finish, and then come the window and
        // the answer.
        states.Finish("play");
        states.Finish("activity");
        Assert.Equal(["enter activity", "show", "in True"], steps);

        // Whoever throws it out of its state gets it back with the next one.
        steps.Clear();
        states.Leave();
        states.Finish("menu");
        states.Finish("activity");
        // There is no second "in True", as that entry has already had its answer.
        Assert.Equal(["hide", "show", "enter activity"], steps);

        // An exit that comes before the state has begun waits for it, and the entry is told.
        steps.Clear();
        activity.Exit(Note("out"));
        activity.Enter(Note("in"));
        // Acts as the switch into the activity's state, still under way when the exit comes. The
        // entry is then answered False and no "show" appears, while hiding and leaving still run
        // before "out True".
        states.IsSwitchingState = true;
        activity.Exit(Note("out"));
        states.Finish("activity");
        Assert.Equal(["hide", "leave activity", "out True", "enter activity", "in False", "hide", "leave activity", "out True"], steps);
    }

    /// <summary>
    /// Makes a callback that writes its label and the result it was given, such as "in True".
    /// </summary>
    private static Action<bool> Note(string what) => result => steps.Add($"{what} {result}");

    [RequiredServices]
    public sealed class StateMachine : CoreService, IStateService
    {
        private State? current;

        public event Action? StartSucceeded;

        public event Action<IState?, IState?>? ActiveStateChanged;

        public bool IsStarted { get; private set; }

        public bool IsShuttingDown => false;

        public bool IsSwitchingState { get; set; }

        public void StartUp()
        {
            IsStarted = true;
            StartSucceeded?.Invoke();
        }

        public void ShutDown(Action finished) => finished();

        /// <summary>
        /// Only notes the request. The change itself happens when the test calls Finish, which
        /// leaves room to act in between.
        /// </summary>
        public void EnterState(string key) => steps.Add("enter " + key);

        public void ExitState(IState state)
        {
            steps.Add("leave " + state.Key);
            Leave();
        }

        public void ProcessBackRequest() { }

        /// <summary>
        /// Tells listeners that the state was left, but current stays the same until the next
        /// Finish. There must have been a Finish before.
        /// </summary>
        public void Leave() => current!.Leave();

        public void Finish(string key)
        {
            var previous = current;
            current = new State(key);
            // The flag is cleared and current replaced before the event, so that a listener can
            // ask for its state from inside it.
            IsSwitchingState = false;
            ActiveStateChanged?.Invoke(previous, current);
        }

        protected override void Initialize() { }

        protected override void Deinitialize() { }
    }

    [RequiredServices]
    public sealed class Windows : CoreService, IUIService, IActivityWindow
    {
        public bool IsVisible { get; private set; }

        public IUIElement? GetCurrentFocusedWindow() => null;

        public void HideCurrentFocusedWindow() { }

        /// <summary>
        /// The service is its own window: it returns itself for a type it implements, otherwise
        /// null.
        /// </summary>
        public T? GetWindow<T>()
            where T : class, IUIElement => this as T;

        public void Show(Action? completed, Action? cancelled) => Set("show", completed);

        public void ShowWithoutTransition(Action? completed, Action? cancelled) => Set("show", completed);

        public void ShowWithoutTransition() => Set("show", null);

        public void Hide(Action? completed, Action? cancelled) => Set("hide", completed);

        public void HideWithoutTransition(Action? completed, Action? cancelled) => Set("hide", completed);

        public void HideWithoutTransition() => Set("hide", null);

        protected override void Initialize() { }

        protected override void Deinitialize() { }

        /// <summary>
        /// Shows and hides without delay: visibility is set first, then completed runs inside the
        /// same call. The cancelled callbacks are never used.
        /// </summary>
        private void Set(string step, Action? completed)
        {
            steps.Add(step);
            IsVisible = step == "show";
            completed?.Invoke();
        }
    }

    private sealed class State(string key) : IState
    {
        public event Action? Exited;

        public string Key { get; } = key;

        public void Leave() => Exited?.Invoke();
    }
}
