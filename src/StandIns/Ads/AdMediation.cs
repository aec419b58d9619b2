using Driftrow.Engine;
using Driftrow.Engine.Native;

namespace Driftrow.StandIns.Ads;

/// <summary>
/// Simulates the ad mediation with test ads. Calls and callbacks run on the main thread; a callback comes at least a frame after its call.
/// </summary>
public sealed partial class AdMediation
{
    private const double MinDelaySeconds = 0.001;

    private readonly Phone phone;
    private readonly HashSet<string> loading = new(StringComparer.Ordinal);
    private readonly HashSet<string> loaded = new(StringComparer.Ordinal);
    private readonly List<Action> pendingLoads = [];
    private NativeListener? listener;

    internal AdMediation(Phone phone) => this.phone = phone;

    public bool IsInitialized { get; private set; }

    public string UserId { get; private set; } = "";

    public bool HasUserConsent { get; private set; }

    public bool DoNotSell { get; private set; }

    /// <summary>Whether the app has turned off Audience Network's limited data use.</summary>
    public bool IsAudienceNetworkUnrestricted { get; private set; }

    /// <summary>Ignores the key; test ads need no account.</summary>
    public void SetSdkKey(string key) { }

    public void SetVerboseLogging(bool isVerbose) { }

    public void SetExtraParameter(string name, string value) { }

    public void SetUserId(string id) => UserId = id;

    public void SetHasUserConsent(bool hasConsent) => HasUserConsent = hasConsent;

    public void SetDoNotSell(bool doNotSell) => DoNotSell = doNotSell;

    public void SetDataProcessingOptions(string[] options, int country, int state) => IsAudienceNetworkUnrestricted = options.Length == 0;

    public void ShowMediationDebugger() =>
        SheetView(
            new InfoSheet(
                "MAX Debugger",
                [
                    ("Initialized", IsInitialized ? "Yes" : "No"),
                    ("User consent", HasUserConsent ? "Yes" : "No"),
                    ("Do not sell", DoNotSell ? "Yes" : "No"),
                    ("Loaded ads", loaded.Count > 0 ? string.Join("\n", loaded.Order(StringComparer.Ordinal)) : "None"),
                ]
            )
        );

    public void InitializeSdk(NativeListener newListener)
    {
        listener = newListener;
        RunAfter(
            phone.Settings.ads.startSeconds,
            () =>
            {
                IsInitialized = true;
                listener.InvokeCallback("OnInitialized");
                pendingLoads.ForEach(load => load());
                pendingLoads.Clear();
            }
        );
    }

    /// <summary>Loads an ad for a unit. A call is ignored while that unit is already loading.</summary>
    public void Load(string format, string unit)
    {
        if (!loading.Add(unit))
            return;
        if (!IsInitialized)
        {
            pendingLoads.Add(() => ScheduleLoadResult(format, unit));
            return;
        }

        ScheduleLoadResult(format, unit);
    }

    public bool IsReady(string format, string unit) => loaded.Contains(unit);

    internal static void RunAfter(double seconds, Action action)
    {
        _ = Run();

        async System.Threading.Tasks.Task Run()
        {
            await Clock.Delay(TimeSpan.FromSeconds(Math.Max(seconds, MinDelaySeconds)));
            Guard.Run(action, "Test ads");
        }
    }

    private void ScheduleLoadResult(string format, string unit) =>
        RunAfter(
            SettingsOf(format).loadSeconds,
            () =>
            {
                loading.Remove(unit);
                if (!phone.Settings.network.isReachable || !SettingsOf(format).fills || unit.Length == 0)
                {
                    listener?.InvokeCallback("OnLoadFailed", format, unit, new AdError(204, "No fill"));
                    return;
                }

                loaded.Add(unit);
                var info = CreateAdInfo(format, unit, banners.GetValueOrDefault(unit)?.Placement);
                if (format == Banner)
                    RefreshBanner(unit, info);
                SendEvent(format, "loaded", info);
            }
        );

    private AdInfo CreateAdInfo(string format, string unit, string? placement) =>
        new(format, unit, placement ?? "", SettingsOf(format).revenue);

    private PhoneSettings.AdFormatSettings SettingsOf(string format) =>
        format switch
        {
            Banner => phone.Settings.ads.banner,
            Rewarded => phone.Settings.ads.rewarded,
            AppOpen => phone.Settings.ads.appOpen,
            _ => phone.Settings.ads.interstitial,
        };

    private void SendEvent(string format, string eventName, AdInfo info) =>
        listener?.InvokeCallback("OnAdEvent", format, eventName, info.AdUnitId, info);
}
