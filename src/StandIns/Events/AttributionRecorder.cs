/*
 * Collects setup values until StartSDK, then records events and answers the app's listener with
 * JSON text. StartSDK logs the setup and schedules two replies, one about the install's source and
 * one about deep links, both shaped by the attribution settings. SendEvent and LogAdRevenue go
 * through Record, which depends on that start. InitSDK has to come before StartSDK, because
 * replies without a listener are dropped and a second start does nothing.
 */
using Driftrow.Engine;
using Driftrow.Engine.Json;
using Driftrow.Engine.Native;

namespace Driftrow.StandIns.Events;

/// <summary>
/// Simulates the install attribution SDK: once started, it records events and revenue and reports the install's source. Its listener is
/// called on the main thread, with "onConversionDataSuccess", "onConversionDataFail" and "onDeepLinking".
/// </summary>
public sealed class AttributionRecorder
{
    private const string Service = "attribution";

    private readonly Phone phone;
    private readonly PhoneStorage storage;
    /// <summary>
    /// Shared by all calls of SetAdditionalData, so they merge: {a: 1} followed by {a: 2, b: 3}
    /// leaves {a: 2, b: 3}.
    /// </summary>
    private readonly JsonNode additionalData = JsonNode.NewObject();
    private NativeObject? listener;

    internal AttributionRecorder(Phone phone, PhoneStorage storage)
    {
        this.phone = phone;
        this.storage = storage;
    }

    public bool IsStarted { get; private set; }

    /// <summary>The options, identifiers and additional data that the app has set.</summary>
    public JsonNode Setup { get; } = JsonNode.NewObject();

    public void InitSDK(string developerKey, string? appId, NativeObject newListener)
    {
        Setup["appId"] = appId ?? "";
        listener = newListener;
    }

    public void SubscribeForDeepLink() => Setup["wantsDeepLinks"] = true;

    public void SetIsDebug(bool isDebug) => Setup["isDebug"] = isDebug;

    public void EnableTCFDataCollection(bool enabled) => Setup["collectsConsentData"] = enabled;

    public void SetCustomerUserId(string id) => Setup["customerUserId"] = id;

    public void SetAppInviteOneLinkID(string id) => Setup["inviteLinkId"] = id;

    /// <summary>
    /// Only whether there is a token is kept, so the token itself doesn't get into the event log.
    /// </summary>
    public void UpdateServerUninstallToken(string token) => Setup["hasUninstallToken"] = token.Length > 0;

    public void SetAdditionalData(IReadOnlyDictionary<string, string> values)
    {
        Setup["additional"] = additionalData;
        foreach (var (key, value) in values)
            additionalData[key] = value;
    }

    public string GetAppsFlyerId() => storage.AttributionId;

    public void StartSDK()
    {
        if (IsStarted)
            return;
        IsStarted = true;
        phone.Events.Add(Service, "start", Setup);
        var settings = phone.Settings.attribution;
        // The text is built now, before the delay, and even if no listener is set; building it can
        // clear the stored first-launch flag.
        NotifyListener(
            settings.delaySeconds,
            settings.error.Length > 0 ? "onConversionDataFail" : "onConversionDataSuccess",
            BuildConversionData(settings)
        );
        // A start never finds a link by itself; "FOUND" comes only from SendDeepLink.
        NotifyListener(
            settings.delaySeconds,
            "onDeepLinking",
            settings.error.Length > 0 ? """{"status":"ERROR","error":"NETWORK"}""" : """{"status":"NOT_FOUND"}"""
        );
    }

    public void SendEvent(string name, IReadOnlyDictionary<string, string>? parameters) => Record(name, ToNode(parameters));

    public void LogAdRevenue(
        string network,
        int mediation,
        string currency,
        double revenue,
        IReadOnlyDictionary<string, string>? parameters
    )
    {
        // ToNode gives a new object even for null parameters. The fixed keys are written after it,
        // so a parameter called "currency" is replaced by the argument.
        var values = ToNode(parameters);
        values["network"] = network;
        values["mediation"] = mediation;
        values["currency"] = currency;
        values["revenue"] = revenue;
        Record("ad_revenue", values);
    }

    /// <summary>Delivers a deferred deep link, as can happen shortly after an install from an ad.</summary>
    public void SendDeepLink(IReadOnlyDictionary<string, string> values)
    {
        var found = JsonNode.NewObject();
        found["status"] = "FOUND";
        found["deepLink"] = ToNode(values);
        NotifyListener(0, "onDeepLinking", found.ToString());
    }

    private static JsonNode ToNode(IReadOnlyDictionary<string, string>? values)
    {
        var node = JsonNode.NewObject();
        foreach (var (key, value) in values ?? new Dictionary<string, string>())
            node[key] = value;
        return node;
    }

    /// <summary>
    /// On an error this returns the configured text early, which leaves the first-launch flag set
    /// for a later run. Otherwise the flag is read into the data before it is cleared: the first
    /// successful start reports true, and the next run reports false. A media source makes the
    /// install "Non-organic"; a campaign is added independently of that.
    /// </summary>
    private string BuildConversionData(PhoneSettings.AttributionSettings settings)
    {
        if (settings.error.Length > 0)
            return settings.error;
        var data = JsonNode.NewObject();
        data["af_status"] = settings.mediaSource.Length > 0 ? "Non-organic" : "Organic";
        if (settings.mediaSource.Length > 0)
            data["media_source"] = settings.mediaSource;
        if (settings.campaign.Length > 0)
            data["campaign"] = settings.campaign;
        data["is_first_launch"] = storage.IsFirstLaunch;
        if (storage.IsFirstLaunch)
            storage.IsFirstLaunch = false;
        return data.ToString();
    }

    /// <summary>
    /// NativeReply runs its action on a background thread, hence the extra step to the main thread
    /// before the listener is called.
    /// </summary>
    private void NotifyListener(float delay, string method, string text)
    {
        if (listener is { } target)
            NativeReply.After(delay, () => MainThread.Post(() => target.Call(method, text)));
    }

    /// <summary>
    /// Events before the start are dropped, not buffered as in AnalyticsRecorder.
    /// </summary>
    private void Record(string name, JsonNode values)
    {
        if (IsStarted)
            phone.Events.Add(Service, name, values);
    }
}
