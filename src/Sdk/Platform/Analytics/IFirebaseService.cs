namespace Norvella.Firebase;

/// <summary>Sends analytics events and user properties.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IFirebaseService : ICoreService
{
    /// <summary>The analytics id of this installation; null until it has been received.</summary>
    string? AppInstanceId { get; set; }

    void LogEvent(string eventName);

    /// <param name="eventName">Name of the event.</param>
    /// <param name="parameters">Strings, booleans, integers and floating-point numbers; other values are dropped.</param>
    void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters);

    /// <summary>Logs an event at most once per installation.</summary>
    void LogEventOnce(string eventName);

    void SetConsent(bool hasConsent);

    void SetUserId(string userID);

    /// <param name="name">Name of the property.</param>
    /// <param name="propertyString">The value, truncated to 36 characters; null clears the property.</param>
    void SetUserPropertyString(string name, string? propertyString);
}
