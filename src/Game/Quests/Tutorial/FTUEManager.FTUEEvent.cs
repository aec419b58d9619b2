using System.Globalization;
using BindingFlags = System.Reflection.BindingFlags;

public sealed partial class FTUEManager
{
    /// <summary>
    /// One step of the tutorial. Its conditions look up the members of components by name, so that steps can be plain data.
    /// </summary>
    public sealed class FTUEEvent
    {
        private const BindingFlags AnyMember =
            BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy;

        public string eventName = "";

        /// <summary>The time scale before the step paused the game.</summary>
        public float lastTimeScale;

        /// <summary>The condition that completes the step.</summary>
        public varType callbackType;

        /// <summary>The condition that starts the step.</summary>
        public varType onBoardingStartCondition;

        public bool skipIfReviewMode;
        public Transform? pointerlocation;

        /// <summary>Whether the game is paused until the step is complete.</summary>
        public bool pauseGame;

        public UiElement? pointerlocationUI;

        /// <summary>Seconds of real time between the start condition and the start of the step.</summary>
        public float eventStartDelay;

        public string UiInstruction = "";

        /// <summary>The component whose members are named by the following fields.</summary>
        public Component? scriptToCheck;

        public string varToTrack = "";
        public string varToTrackNum = "";
        public string varToTrackStartCondition = "";
        public string varParameterToEqual = "";
        public int numberCondition;

        /// <summary>Seconds of real time after which a pausing step without a completion condition completes.</summary>
        public float timeToPauseFor;

        public List<Button> buttonTolistenTo = [];
        public List<SceneObject> objectsToDeactivate = [];
        public readonly EventList onOnboardingEventStart = new();
        public readonly EventList onOnboardingEventComplete = new();

        /// <summary>Whether the start has been requested. Keeps a step from starting twice or after completion.</summary>
        private bool isStarting;

        public enum varType
        {
            SCENEEVENT = 0,
            NUM_GREATER_THAN = 1,
            NUM_LESS_THAN = 2,
            MONEY_GREATER_THAN = 3,
            MONEY_LESS_THAN = 4,
            BUTTON_CLICK = 5,
            BOOL_TRUE = 6,
            BOOL_FALSE = 7,
            ENUM = 8,
            SCREEN_TAP = 9,
            NONE = 10,
            MONEY_SPENT = 11,
        }

        /// <summary>Waits for the step's start condition.</summary>
        public void SetUpEvent()
        {
            if (skipIfReviewMode && SDKManager.Manager.reviewMode)
            {
                EngineLog.Info($"Skipping event in review mode, review mode: {SDKManager.Manager.reviewMode}");
                MoveToNextOnBoarding();
                CompleteEvent();
                return;
            }

            SetConditionListener(onBoardingStartCondition, varToTrackStartCondition, Setup, CheckMoneyStartCondtion, on: true);
            if (onBoardingStartCondition == varType.NONE)
                Setup();
            EngineLog.Info($"setup event: {eventName} isTrackingEvent? {instance!.isTrackingevent}");
        }

        /// <summary>Starts the step after its delay.</summary>
        public void Setup()
        {
            if (isStarting)
                return;
            isStarting = true;
            instance!.After(eventStartDelay, Start);
        }

        public void CompleteEvent()
        {
            isStarting = false;
            SetConditionListener(callbackType, varToTrack, MoveToNextOnBoarding, CheckMoney, on: false);
            SetConditionListener(onBoardingStartCondition, varToTrackStartCondition, Setup, CheckMoneyStartCondtion, on: false);
            var manager = instance!;
            GameClock.Resume(manager);
            pauseGame = false;
            manager.InstructionObject.OrNull()?.SetActive(false);
            manager.pointerObjectUI.OrNull()?.Object.SetActive(false);
            EngineLog.Info("turned off Helpers");
            var staysHidden = manager.StepAt(currentOnboardingSection + 1)?.objectsToDeactivate ?? [];
            foreach (var item in objectsToDeactivate.Except(staysHidden))
                item.SetActive(true);
            onOnboardingEventComplete.Invoke();
        }

        /// <summary>Checks the step's money condition; called whenever the money changes.</summary>
        public void CheckMoney()
        {
            var money = Currencies.money.amount;
            var isDone = callbackType switch
            {
                varType.MONEY_SPENT => HasSpent(money),
                varType.MONEY_LESS_THAN => money < numberCondition,
                varType.MONEY_GREATER_THAN => money > numberCondition,
                _ => (bool?)null,
            };
            if (isDone == null)
                return;
            if (isDone == true)
                MoveToNextOnBoarding();
            lastMoneyAmount = (int)money;
        }

        public void CheckMoneyStartCondtion()
        {
            var money = Currencies.money.amount;
            var isDue = onBoardingStartCondition switch
            {
                varType.MONEY_LESS_THAN => money < numberCondition,
                varType.MONEY_GREATER_THAN => money > numberCondition,
                _ => false,
            };
            if (isDue)
                Setup();
        }

        /// <summary>Polls the conditions that have no change event; called every frame.</summary>
        internal void PollConditions(FTUEManager manager)
        {
            if (!manager.isTrackingevent)
            {
                if (
                    onBoardingStartCondition == varType.ENUM
                    && ReadMember(varToTrack) is { } value
                    && $"{value}".Equals(varParameterToEqual, StringComparison.OrdinalIgnoreCase)
                )
                    Setup();
                return;
            }

            var isDone = callbackType switch
            {
                varType.BOOL_TRUE => CheckMember(varToTrack, static value => value is true),
                varType.BOOL_FALSE => CheckMember(varToTrack, static value => value is false),
                varType.NUM_GREATER_THAN => CheckMember(varToTrackNum, value => ToNumber(value) > numberCondition),
                varType.NUM_LESS_THAN => CheckMember(varToTrackNum, value => ToNumber(value) < numberCondition),
                varType.SCREEN_TAP => Pointer.WentDown,
                _ => false,
            };
            if (isDone)
                MoveToNextOnBoarding();
        }

        private void Start()
        {
            var manager = instance!;
            if (!isOnboarding || !isStarting || manager.Current != this)
                return;
            SetConditionListener(callbackType, varToTrack, MoveToNextOnBoarding, CheckMoney, on: true);
            if (pauseGame)
                Pause(manager);
            ShowHints(manager);
            objectsToDeactivate.ForEach(static item => item.SetActive(false));
            onOnboardingEventStart.Invoke();
            EngineLog.Info($"started event:{eventName}");
            manager.isTrackingevent = true;
        }

        private void Pause(FTUEManager manager)
        {
            lastTimeScale = Clock.Scale;
            GameClock.Stop(manager);
            if (callbackType != varType.NONE)
                return;
            manager.After(
                timeToPauseFor,
                () =>
                {
                    if (manager.Current != this)
                        return;
                    CompleteEvent();
                    MoveToNextOnBoarding();
                }
            );
        }

        private void ShowHints(FTUEManager manager)
        {
            manager.PlaceUiPointer();
            if (manager.InstructionObject.OrNull() is not { } box)
                return;
            if (manager.instructionText != null && UiInstruction.Length > 0)
                manager.instructionText.Text = UiInstruction;
            box.SetActive(UiInstruction.Length > 0);
        }

        /// <summary>Subscribes to or unsubscribes from the event behind a condition.</summary>
        /// <param name="condition">The condition to wait for.</param>
        /// <param name="eventName">The name of the component's event, for <see cref="varType.SCENEEVENT"/>.</param>
        /// <param name="onEvent">The handler for that event or for a button click.</param>
        /// <param name="onMoneyChanged">The handler for money changes.</param>
        /// <param name="on">True to subscribe, false to unsubscribe.</param>
        private void SetConditionListener(varType condition, string eventName, Action onEvent, Action onMoneyChanged, bool on)
        {
            if (condition == varType.BUTTON_CLICK)
                buttonTolistenTo.ForEach(button => SetSubscribed(button.Clicked, onEvent, on));
            else if (condition == varType.SCENEEVENT)
                SetSubscribed(ReadMember(eventName) as EventList, onEvent, on);
            else if (condition is varType.MONEY_GREATER_THAN or varType.MONEY_LESS_THAN or varType.MONEY_SPENT)
                SetSubscribed(Currencies.money.onChanged, onMoneyChanged, on);
        }

        private static void SetSubscribed(EventList? eventList, Action listener, bool on)
        {
            if (on)
                eventList?.Add(listener);
            else
                eventList?.Remove(listener);
        }

        private bool HasSpent(double money)
        {
            var spent = lastMoneyAmount - money;
            EngineLog.Info(spent.ToString(CultureInfo.InvariantCulture));
            return spent >= numberCondition;
        }

        /// <summary>Tests a member's value. A missing member counts as satisfied, so that the player can't get stuck.</summary>
        private bool CheckMember(string name, Predicate<object> condition)
        {
            if (ReadMember(name) is { } value)
                return condition(value);
            EngineLog.Error($"could net get field or property {name} from desired script, skipping this step");
            return true;
        }

        private object? ReadMember(string name)
        {
            if (scriptToCheck.OrNull() is not { } script || name.Length == 0)
                return null;
            var type = script.GetType();
            return type.GetField(name, AnyMember) is { } field
                ? field.GetValue(script)
                : type.GetProperty(name, AnyMember)?.GetValue(script);
        }

        private static float ToNumber(object value) =>
            float.Parse(Convert.ToString(value, CultureInfo.InvariantCulture)!, CultureInfo.InvariantCulture);
    }
}
