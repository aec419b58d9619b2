public static partial class SDKManager
{
    public static class Analytics
    {
        public static void LogEvent(string eventName, Dictionary<string, object>? parameters = null) { } // TODO
    }
}
