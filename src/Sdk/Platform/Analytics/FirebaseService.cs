/*
 * Exposes the shared analytics implementation from FirebaseWrapper as a core service. Calls pass
 * straight through, except that SetUserPropertyString first shortens long values. Initialize and
 * Deinitialize start and stop the same shared object that other code can use directly, so state
 * such as AppInstanceId and HasConsent lives there and not here.
 */
using Norvella.Privacy;

namespace Norvella.Firebase;

[RequiredServices(typeof(IConsentService))]
public sealed class FirebaseService : CoreService, IFirebaseService, IConsentConsumer
{
    /// <summary>The maximum length of a user property's value.</summary>
    private const int MaximumPropertyLength = 36;

    private readonly IFirebase firebase = FirebaseWrapper.Firebase;

    public event Action<bool>? HasConsentChanged
    {
        // Handlers are attached to the shared object, so they stay there after this service stops
        // unless removed.
        add => Consumer.HasConsentChanged += value;
        remove => Consumer.HasConsentChanged -= value;
    }

    public bool HasConsent => Consumer.HasConsent;

    public string? AppInstanceId
    {
        get => firebase.AppInstanceId;
        set => firebase.AppInstanceId = value;
    }

    /// <summary>
    /// The implementation must also implement IConsentConsumer, which IFirebase doesn't demand; one
    /// that doesn't fails here with an InvalidCastException.
    /// </summary>
    private IConsentConsumer Consumer => (IConsentConsumer)firebase;

    public void LogEvent(string eventName) => firebase.LogEvent(eventName);

    public void LogEvent(string eventName, IReadOnlyDictionary<string, object?>? parameters) => firebase.LogEvent(eventName, parameters);

    public void LogEventOnce(string eventName) => firebase.LogEventOnce(eventName);

    public void SetConsent(bool hasConsent) => firebase.SetConsent(hasConsent);

    public void SetUserId(string userID) => firebase.SetUserId(userID);

    public void SetUserPropertyString(string name, string? propertyString) =>
        firebase.SetUserPropertyString(name, TruncateIfNecessary(name, propertyString));

    public void SetSessionTimeoutDuration(long seconds) => firebase.SetSessionTimeoutDuration(seconds);

    protected override void Initialize() => firebase.Initialize();

    protected override void Deinitialize() => firebase.Deinitialize();

    /// <summary>
    /// Null passes through and clears the property, and up to 36 characters pass unchanged. Length
    /// counts UTF-16 units, so a 40-unit value keeps its first 36.
    /// </summary>
    private static string? TruncateIfNecessary(string name, string? value)
    {
        if (value == null)
        {
            Log.WarningFormat("User-property '{0}' received a null value – passing null (clears property).", name);
            return null;
        }

        if (value.Length <= MaximumPropertyLength)
            return value;
        var truncated = value[..MaximumPropertyLength];
        Log.InfoFormat(
            "Length of the value for '{0}' User Property exceeded {1} characters and will be truncated before sending to Firebase. "
                + "Original value: '{2}', Truncated value: '{3}'.",
            name,
            MaximumPropertyLength,
            value,
            truncated
        );
        return truncated;
    }
}
