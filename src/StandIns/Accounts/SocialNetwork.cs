using System.Globalization;
using Driftrow.Engine;
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;
using static Driftrow.StandIns.Accounts.NativeResults;

namespace Driftrow.StandIns.Accounts;

/// <summary>
/// Simulates the social network's plug-in. App events are recorded only while automatic logging, which follows consent, is on.
/// </summary>
public sealed partial class SocialNetwork
{
    private const string Service = "social";

    private readonly Phone phone;
    private readonly PhoneStorage storage;
    private NativeListener? viewListener;
    private bool isInitialized;

    internal SocialNetwork(Phone phone, PhoneStorage storage)
    {
        this.phone = phone;
        this.storage = storage;
    }

    public bool IsAutoLoggingEnabled { get; private set; }

    /// <summary>Null until the app has set it.</summary>
    public bool? IsAdvertiserTrackingEnabled { get; private set; }

    /// <summary>Null until the app has set them.</summary>
    public IReadOnlyList<string>? DataProcessingOptions { get; private set; }

    private PhoneSettings.AccountSettings Settings => phone.Settings.socialNetwork;

    public bool IsInitialized() => isInitialized;

    /// <exception cref="ArgumentException">The app id or the client token is missing.</exception>
    public void Init(
        string? appId,
        string? clientToken,
        IReadOnlyDictionary<string, object?> options,
        NativeListener newViewListener,
        NativeListener completed
    )
    {
        ArgumentException.ThrowIfNullOrEmpty(appId);
        ArgumentException.ThrowIfNullOrEmpty(clientToken);
        viewListener = newViewListener;
        // Set the flag and reply in one main-thread step, so that no event is logged before the app has applied its consents.
        NativeReply.After(
            Settings.delaySeconds,
            () =>
                MainThread.Post(() =>
                {
                    isInitialized = true;
                    completed.Send(Object());
                })
        );
    }

    public void SetDataProcessingOptions(IReadOnlyList<string> options) => DataProcessingOptions = options;

    public void SetAutoLogAppEventsEnabled(bool isEnabled) => IsAutoLoggingEnabled = isEnabled;

    public void SetAdvertiserTrackingEnabled(bool isEnabled) => IsAdvertiserTrackingEnabled = isEnabled;

    public void ActivateApp() => LogAppEvent("activate_app", null, null);

    public void LogAppEvent(string name, float? valueToSum, IReadOnlyDictionary<string, object?>? parameters)
    {
        if (!IsAutoLoggingEnabled)
            return;
        var values = Object(parameters?.Select(p => (p.Key, ToNode(p.Value))) ?? []);
        if (valueToSum is { } value)
            values["value"] = value;
        phone.Events.Add(Service, name, values);
    }

    public void LogPurchase(float amount, string currency, IReadOnlyDictionary<string, object?>? parameters) =>
        LogAppEvent(
            "purchase",
            amount,
            new Dictionary<string, object?>(parameters ?? new Dictionary<string, object?>()) { ["currency"] = currency }
        );

    private static JsonNode? ToNode(object? value) =>
        value switch
        {
            null => null,
            bool flag => (JsonNode)flag,
            int or long => (JsonNode)Convert.ToInt64(value, CultureInfo.InvariantCulture),
            float number => (JsonNode)number,
            double number => (JsonNode)number,
            _ => (JsonNode)$"{value}",
        };
}
