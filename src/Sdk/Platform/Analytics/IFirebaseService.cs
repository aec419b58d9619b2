namespace Norvella.Firebase;

/// <summary>Analytics events and what is known of the user.</summary>
[ServiceIdentifyingType]
[ServiceInitializationConfiguration(FailCoreInitializationOnServiceInitializationFail = true)]
public interface IFirebaseService : ICoreService
{
    /// <summary>Analytics' name for this install; null until it is known.</summary>
    string? AppInstanceId { get; set; }

    void LogEvent(string eventName);

    /// <param name="eventName">Name of the event.</param>
    /// <param name="parameters">Texts, booleans, whole numbers and floats; other values are left out.</param>
    void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters);

    /// <summary>Logs an event at the most once an install.</summary>
    void LogEventOnce(string eventName);

    void SetConsent(bool hasConsent);

    void SetUserId(string userID);

    /// <param name="name">Name of the property.</param>
    /// <param name="propertyString">Its value, cut after 36 characters; null clears the property.</param>
    void SetUserPropertyString(string name, string? propertyString);
}
