namespace Norvella.Firebase;

/// <summary>What goes into the reports of errors and crashes.</summary>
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

    /// <summary>Sends nothing; report the error's text.</summary>
    void LogException(Exception exception);

    void LogException(string error);

    void SetCrashlyticsCollectionEnabled(bool enabled);
}
