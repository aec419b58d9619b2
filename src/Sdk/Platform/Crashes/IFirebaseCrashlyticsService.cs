namespace Norvella.Firebase;

/// <summary>Reports errors, and adds keys and log messages to crash reports.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IFirebaseCrashlyticsService : ICoreService
{
    void SetCustomKey(string key, string value);

    void SetCustomKey(string key, int value);

    void SetCustomKey(string key, float value);

    void SetCustomKey(string key, bool value);

    void LogMessage(string message);

    void SetUserId(string identifier);

    /// <summary>Only writes a local log line. Use the string overload to report an error.</summary>
    void LogException(Exception exception);

    void LogException(string error);

    void SetCrashlyticsCollectionEnabled(bool enabled);
}
