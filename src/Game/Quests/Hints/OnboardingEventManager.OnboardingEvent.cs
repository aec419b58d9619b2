public sealed partial class OnboardingEventManager
{
    public sealed class OnboardingEvent
    {
        public string id = "";

        /// <summary>Lines that may hold placeholders for the context.</summary>
        public List<string> thoughts = [];

        public sealed class Context
        {
            public string name = "";
            public float number;
        }
    }
}
