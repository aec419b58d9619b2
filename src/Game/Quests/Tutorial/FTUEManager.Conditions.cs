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
        internal void Watch(FTUEManager manager)
        {
            if (!manager.isTrackingevent)
            {
                if (
                    onBoardingStartCondition == varType.ENUM
                    && Read(varToTrack) is { } value
                    && $"{value}".Equals(varParameterToEqual, StringComparison.OrdinalIgnoreCase)
                )
                    Setup();
                return;
            }

            var isDone = callbackType switch
            {
                varType.BOOL_TRUE => Is(varToTrack, static value => value is true),
                varType.BOOL_FALSE => Is(varToTrack, static value => value is false),
                varType.NUM_GREATER_THAN => Is(varToTrackNum, value => Number(value) > numberCondition),
                varType.NUM_LESS_THAN => Is(varToTrackNum, value => Number(value) < numberCondition),
                varType.SCREEN_TAP => Pointer.WentDown,
                _ => false,
            };
            if (isDone)
                MoveToNextOnBoarding();
        }

        private static float Number(object value) =>
            float.Parse(Convert.ToString(value, CultureInfo.InvariantCulture)!, CultureInfo.InvariantCulture);

        private bool HasSpent(double money)
        {
            var spent = lastMoneyAmount - money;
            EngineLog.Info(spent.ToString(CultureInfo.InvariantCulture));
            return spent >= numberCondition;
        }

        /// <summary>Tests a member's value. A missing member counts as satisfied, so that the player can't get stuck.</summary>
        private bool Is(string name, Predicate<object> condition)
        {
            if (Read(name) is { } value)
                return condition(value);
            EngineLog.Error($"could net get field or property {name} from desired script, skipping this step");
            return true;
        }

        private object? Read(string name)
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
        /// <param name="happened">The handler for that event or for a button click.</param>
        /// <param name="moneyChanged">The handler for money changes.</param>
        /// <param name="on">True to subscribe, false to unsubscribe.</param>
        private void Listen(varType condition, string eventName, Action happened, Action moneyChanged, bool on)
        {
            if (condition == varType.BUTTON_CLICK)
                buttonTolistenTo.ForEach(button => Switch(button.Clicked, happened, on));
            else if (condition == varType.SCENEEVENT)
                Switch(Read(eventName) as EventList, happened, on);
            else if (condition is varType.MONEY_GREATER_THAN or varType.MONEY_LESS_THAN or varType.MONEY_SPENT)
                Switch(Currencies.money.onChanged, moneyChanged, on);
        }

        private static void Switch(EventList? raised, Action listener, bool on)
        {
            if (on)
                raised?.Add(listener);
            else
                raised?.Remove(listener);
        }
    }
}
