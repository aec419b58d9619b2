public sealed partial class FTUEManager
{
    /// <summary>One step of the tutorial.</summary>
    public sealed class FTUEEvent
    {
        public string eventName = "";
        public float lastTimeScale;

        /// <summary>What completes it.</summary>
        public varType callbackType;

        /// <summary>What starts it.</summary>
        public varType onBoardingStartCondition;

        public bool skipIfReviewMode;
        public Transform? pointerlocation;
        public bool pauseGame;
        public UiElement? pointerlocationUI;
        public float eventStartDelay;
        public string UiInstruction = "";

        /// <summary>Owner of the members named below.</summary>
        public Component? scriptToCheck;

        public string varToTrack = "";
        public string varToTrackNum = "";
        public string varToTrackStartCondition = "";
        public string varParameterToEqual = "";
        public int numberCondition;
        public float timeToPauseFor;
        public List<Button> buttonTolistenTo = [];
        public List<SceneObject> objectsToDeactivate = [];
        public readonly EventList onOnboardingEventStart = new();
        public readonly EventList onOnboardingEventComplete = new();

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

        public void SetUpEvent() { } // TODO

        public void Setup() { } // TODO

        public void CompleteEvent() { } // TODO

        public void CheckMoney() { } // TODO

        public void CheckMoneyStartCondtion() { } // TODO
    }
}
