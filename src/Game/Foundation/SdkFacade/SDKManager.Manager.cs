using System.Threading.Tasks;

public static partial class SDKManager
{
    public static class Manager
    {
        private static readonly PerHost<bool> isReviewed = new();

        /// <summary>Whether the running build is the one under store review.</summary>
        public static bool reviewMode
        {
            get => isReviewed.Value;
            set => isReviewed.Value = value;
        }

        /// <summary>Seconds played, over all runs.</summary>
        public static int timeInGame
        {
            get => Preferences.GetInt("TIME_IN_GAME");
            set => Preferences.SetInt("TIME_IN_GAME", value);
        }

        public static Task Initialize() => Task.CompletedTask; // TODO

        public static void CheckInitialized() { } // TODO

        public static void BlockAds() { } // TODO
    }
}
