/*
 * Sends analytics events to the Firebase service, which is looked up anew for each event; when the
 * service is absent or throws, the event is dropped and only an error log line tells of it.
 */
using Norvella;
using Norvella.Firebase;

public static partial class SDKManager
{
    public static class Analytics
    {
        /// <summary>Logs an analytics event. Never throws, so that analytics can't break gameplay.</summary>
        public static void LogEvent(string eventName, Dictionary<string, object>? parameters = null)
        {
            try
            {
                // Null parameters are passed on as null.
                if (Core.GetService<IFirebaseService>() is { } service)
                    service.LogEvent(eventName, parameters?.ToDictionary(p => p.Key, p => (object?)p.Value));
                else
                    EngineLog.Error("Firebase service is not initialized");
            }
            catch (Exception error)
            {
                EngineLog.Error($"Failed to log event {eventName}: {error.Message}");
            }
        }
    }
}
