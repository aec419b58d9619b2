using System.Globalization;
using BindingFlags = System.Reflection.BindingFlags;

public sealed partial class FTUEManager
{
    // The start and completion conditions of a step. Component members are looked up by name, so that steps can be plain data.
    public sealed partial class FTUEEvent
    {
        private const BindingFlags AnyMember =
            BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.FlattenHierarchy;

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

        private static float ToNumber(object value) =>
            float.Parse(Convert.ToString(value, CultureInfo.InvariantCulture)!, CultureInfo.InvariantCulture);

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
    }
}
