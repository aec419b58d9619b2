/*
 * Asks Firebase Remote Config for one boolean and maps it to a RemoteFlagState.
 * CheckIfRemoteDisabled races the fetch against a timeout, then Read looks up and parses the
 * value. The fields didCheck and remoteValue keep a final answer for later calls. An absent
 * service, a timeout, a missing key and unparsable text give Unspecified.
 */
using System.Threading.Tasks;
using Norvella.Firebase;

namespace Norvella.TesterGUI;

/// <summary>Reads the remote value that switches the panel on or off.</summary>
public sealed class FirebaseRemoteEnableCheck
{
    public const string FirebaseKey = "testergui_enabled";
    public const int FirebaseTimeoutMs = 3500;

    private const string PreLog = "[TesterGUI:FirebaseRemoteEnableCheck]";

    /// <summary>
    /// Set once the answer is final: no service exists, or the key was present. A timeout or a
    /// missing key leaves it false, so the next call fetches again.
    /// </summary>
    private bool didCheck;
    private RemoteFlagState remoteValue;

    /// <summary>Fetches the value, unless an earlier call found the key.</summary>
    public async Task<RemoteFlagState> CheckIfRemoteDisabled()
    {
        if (didCheck)
            return remoteValue;
        var time = new TimeTracker();
        if (Core.GetService<IFirebaseRemoteConfigService>() is not { } service)
        {
            Log.InfoFormat("{0} Aborting check for '{1}' no Firebase Service was found", PreLog, FirebaseKey);
            didCheck = true;
            return remoteValue;
        }

        var fetch = service.FetchRemoteConfigAsync();
        // Needs a current synchronization context, else the wrapper throws. WhenAny does not
        // cancel the loser, so a late fetch runs on unobserved here.
        await Task.WhenAny(EndOnMainThread(fetch), EndOnMainThread(Clock.Delay(FirebaseTimeoutMs)));
        // A faulted fetch also counts as completed; its exception reaches the caller through the
        // await below.
        if (!fetch.IsCompleted)
        {
            Log.InfoFormat(
                "{0} Timeout fetching remote configuration : '{1}' in fetched remote config (after {2}).",
                PreLog,
                FirebaseKey,
                time
            );
        }
        else if (Read(await fetch, time) is { } isEnabled)
        {
            return remoteValue = isEnabled ? RemoteFlagState.Enabled : RemoteFlagState.Disabled;
        }

        Log.InfoFormat("{0} Returning Unspecified - key not present, failed to parse, or timeout happened (after {1}).", PreLog, time);
        return RemoteFlagState.Unspecified;
    }

    /// <summary>Wraps a task so that it completes on the main thread, which makes the frame of the timeout deterministic.</summary>
    private static Task EndOnMainThread(Task task) => task.ContinueWith(static _ => { }, TaskScheduler.FromCurrentSynchronizationContext());

    private bool? Read(IReadOnlyDictionary<string, string>? values, TimeTracker time)
    {
        if (values == null || !values.TryGetValue(FirebaseKey, out var text))
        {
            Log.InfoFormat("{0} Failed to find key : '{1}' in fetched remote config (after {2}).", PreLog, FirebaseKey, time);
            return null;
        }

        // Set before parsing, so text such as "1", which is no bool, is remembered as Unspecified
        // instead of being fetched again.
        didCheck = true;
        if (!bool.TryParse(text, out var isEnabled))
        {
            Log.InfoFormat("{0} Failed parsing {1} to bool (after {2}).", PreLog, text, time);
            return null;
        }

        Log.InfoFormat(
            "{0} Found key responsible for disabling Tester GUI : '{1}' value =  {2} (after {3}).",
            [PreLog, FirebaseKey, isEnabled, time]
        );
        return isEnabled;
    }
}
