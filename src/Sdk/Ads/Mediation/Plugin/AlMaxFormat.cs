/*
 * Carries one ad format's traffic in both directions. Outgoing calls go through AlMaxSdk with the
 * format name as the first argument, so the same native methods serve several formats. Incoming
 * callbacks arrive at AlMaxListener, which picks the format object and calls one of its internal
 * Raise methods, and these turn the callback into an event.
 */
using Driftrow.Engine;

namespace Norvella.Advertisements.AlMax;

/// <summary>The mediation's calls and events for one ad format. Every event passes the ad unit id.</summary>
public sealed class AlMaxFormat(string name)
{
    public event Action<string, AlMaxAdInfo?>? Loaded;

    public event Action<string, AlMaxErrorInfo?>? LoadFailed;

    public event Action<string, AlMaxAdInfo?>? Displayed;

    public event Action<string, AlMaxAdInfo?>? DisplayFailed;

    public event Action<string, AlMaxAdInfo?>? Clicked;

    public event Action<string, AlMaxAdInfo?>? Hidden;

    /// <summary>Raised with the label of the reward that the player earned.</summary>
    public event Action<string, string, AlMaxAdInfo?>? RewardReceived;

    public event Action<string, AlMaxAdInfo?>? RevenuePaid;

    public void Load(string unitId) => AlMaxSdk.Call("load", name, unitId);

    /// <summary>
    /// The initialisation check comes first and short-circuits: before initialisation the answer is
    /// false and the plug-in's own isReady is not called.
    /// </summary>
    public bool IsReady(string unitId) => AlMaxSdk.IsInitialized && AlMaxSdk.Call<bool>("isReady", name, unitId);

    public void Show(string unitId, string? placement) => AlMaxSdk.Call("show", name, unitId, placement);

    /// <summary>Hides a persistent ad, such as a banner.</summary>
    public void Hide(string unitId) => AlMaxSdk.Call("hide", name, unitId);

    public void Destroy(string unitId) => AlMaxSdk.Call("destroy", name, unitId);

    /// <summary>
    /// Maps the plug-in's event name to an event, so "hidden" raises Hidden. Load failures and
    /// rewards carry different data and therefore come in through the two methods below.
    /// </summary>
    internal void RaiseEvent(string eventName, string unitId, AlMaxAdInfo? info)
    {
        switch (eventName)
        {
            case "loaded":
                Guard.Raise(Loaded, unitId, info);
                break;
            case "displayed":
                Guard.Raise(Displayed, unitId, info);
                break;
            case "displayFailed":
                Guard.Raise(DisplayFailed, unitId, info);
                break;
            case "clicked":
                Guard.Raise(Clicked, unitId, info);
                break;
            case "hidden":
                Guard.Raise(Hidden, unitId, info);
                break;
            case "revenuePaid":
                Guard.Raise(RevenuePaid, unitId, info);
                break;
            // An unknown name is logged and dropped, so it raises no event and throws nothing back
            // into the callback.
            default:
                Log.WarningFormat("[AlMAX] Unknown event {0} of {1}", eventName, name);
                break;
        }
    }

    internal void RaiseLoadFailed(string unitId, AlMaxErrorInfo? error) => Guard.Raise(LoadFailed, unitId, error);

    internal void RaiseRewardReceived(string unitId, string label, AlMaxAdInfo? info) => Guard.Raise(RewardReceived, unitId, label, info);
}
