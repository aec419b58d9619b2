public sealed partial class FTUEManager
{
    /// <summary>One step of the tutorial.</summary>
    public sealed partial class FTUEEvent
    {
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
