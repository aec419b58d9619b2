public sealed partial class FTUEManager
{
    /// <summary>One step of the tutorial.</summary>
    public sealed partial class FTUEEvent
    {
        public string eventName = "";

        /// <summary>The pace of the game before the step stopped it.</summary>
        public float lastTimeScale;

        /// <summary>What completes it.</summary>
        public varType callbackType;

        /// <summary>What starts it.</summary>
        public varType onBoardingStartCondition;

        public bool skipIfReviewMode;
        public Transform? pointerlocation;

        /// <summary>The game stands still until the step is complete.</summary>
        public bool pauseGame;

        public UiElement? pointerlocationUI;

        /// <summary>Seconds of real time, as all times here.</summary>
        public float eventStartDelay;

        public string UiInstruction = "";

        /// <summary>Owner of the members named below.</summary>
        public Component? scriptToCheck;

        public string varToTrack = "";
        public string varToTrackNum = "";
        public string varToTrackStartCondition = "";
        public string varParameterToEqual = "";
        public int numberCondition;

        /// <summary>After this time a step that waits for nothing else is complete.</summary>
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
    }
}
