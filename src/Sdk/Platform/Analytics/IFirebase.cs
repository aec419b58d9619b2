namespace Norvella.Firebase;

/// <summary>Analytics on one platform. The app uses the first class found that implements it.</summary>
public interface IFirebase
{
    string? AppInstanceId { get; set; }

    bool IsInitialized { get; }

    void Initialize();

    void Deinitialize();

    void LogEvent(string eventName);

    void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters);

    void LogEventOnce(string eventName);

    void SetConsent(bool hasConsent);

    void SetUserId(string userID);

    void SetUserPropertyString(string name, string? propertyString);

    void SetSessionTimeoutDuration(long seconds);
}
