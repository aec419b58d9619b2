/*
 * Combines a diff from the web service with one from Firebase and applies the merged patch.
 * Initialize waits for the core; OnCoreInitialized then subscribes to both services and starts
 * both downloads. Each arrival goes through GetMergedDiff, which reads the web service's last
 * downloaded diff and the cached Firebase diff, so the two may arrive in either order. The
 * finished callbacks are raised only after both downloads have ended, and a failed download counts
 * as ended.
 */
using Driftrow.Engine;
using Driftrow.Engine.Storage;
using Norvella.Firebase;
using Norvella.Serialization.Json;

namespace Norvella.WebConfigurator;

/// <summary>
/// Merges the web configurator's diff with the diff from Firebase Remote Config, and applies the result whenever either changes. If both
/// set a key, the Firebase value wins.
/// </summary>
public sealed class WebConfiguratorAndFirebaseRemoteConfigHandler : IRemoteConfigHandler
{
    private const string CachePrefsKey = "firebaseConfigDiffHandlerCache";
    private const string Tag = "Web Configurator and Firebase Remote Config Handler";

    private static readonly PerHost<Action?> pendingCallback = new();

    private WebConfiguratorService? webService;
    private IFirebaseRemoteConfigService? remoteConfigService;
    private bool wasInitialized;
    private bool webConfigDownloadedFinished;
    private bool firebaseConfigDownloadedFinished;
    private string firebaseDiffKey = "";
    /// <summary>
    /// Starts with the diff saved by an earlier run, so a merge can include Firebase values before
    /// a fetch ends or when it fails.
    /// </summary>
    private string lastFirebaseConfigDiff = Preferences.GetText(CachePrefsKey);

    public bool IsAwaitable => false;

    public void Initialize(Action? finished)
    {
        // A repeated call on this instance starts no second download; its callback joins the
        // pending ones.
        if (wasInitialized)
        {
            Log.Info($"{Tag} config already initializing");
            pendingCallback.Value += finished;
            return;
        }

        Log.Info($"{Tag} starting initialization");
        wasInitialized = true;
        pendingCallback.Value = finished;
        if (Core.IsInitialized)
            OnCoreInitialized();
        else
            Core.InitializationSucceeded += OnCoreInitialized;
    }

    public void Deinitialize(Action? finished)
    {
        // Matters when teardown comes before the core has started; the service fields are still
        // null then, and the next two lines do nothing.
        Core.InitializationSucceeded -= OnCoreInitialized;
        remoteConfigService?.RemoteConfigUpdated -= OnRemoteConfigUpdated;
        webService?.ConfigDiffDownloaded -= OnWebDiffDownloaded;
        finished?.Invoke();
    }

    private static PropertyTree? Parse(string diff, string source)
    {
        // Invalid JSON from one source becomes null, so the merge can go on with the other source
        // alone.
        try
        {
            return JsonParser.ParseJsonToPropertyTree(diff);
        }
        catch (InvalidJsonFormatException error)
        {
            Log.ErrorFormat(Tag + " leaves out the {0} diff, which is not valid JSON: {1}", source, error.Message);
            return null;
        }
    }

    private void OnCoreInitialized()
    {
        remoteConfigService = Core.GetService<IFirebaseRemoteConfigService>();
        if (remoteConfigService != null)
        {
            // OnRemoteConfigFetched looks up the diff under this key, so it is set before the
            // subscription and the fetch.
            firebaseDiffKey = remoteConfigService.GetCoreDiffKey();
            remoteConfigService.RemoteConfigUpdated += OnRemoteConfigUpdated;
        }
        else
        {
            Log.Warning(
                "Web Configurator and Firebase remote handler could not find Firebase remote config service. "
                    + "It is recommended to either install Firebase or use another remote config handler."
            );
        }

        webService = Core.GetService<WebConfiguratorService>();
        webService?.ConfigDiffDownloaded += OnWebDiffDownloaded;
        webService?.DownloadConfigDiff(OnWebDownloadFinished);
        remoteConfigService?.FetchRemoteConfig(OnRemoteConfigFetched, OnFirebaseFetchFinished);
    }

    private void OnRemoteConfigUpdated(IReadOnlyDictionary<string, string> values, IReadOnlyList<string> changedKeys) =>
        OnRemoteConfigFetched(values);

    private void OnRemoteConfigFetched(IReadOnlyDictionary<string, string> values)
    {
        // A missing key counts as an empty diff, which then replaces the cached one, so a
        // withdrawn diff does not come back at the next start.
        var diff = values.GetValueOrDefault(firebaseDiffKey) ?? "";
        if (diff != lastFirebaseConfigDiff)
        {
            Preferences.SetText(CachePrefsKey, lastFirebaseConfigDiff = diff);
            // An empty merged diff changes nothing, so the withdrawn one has to be reverted here.
            if (string.IsNullOrEmpty(GetMergedDiff()))
                ConfigTools.ApplyPatch("{}", permanent: true);
        }

        OnFirebaseFetchFinished();
    }

    private void OnFirebaseFetchFinished()
    {
        // Also reached when the fetch fails, and then merges the cached Firebase diff. An empty
        // merge is not applied.
        if (GetMergedDiff() is { Length: > 0 } diff)
            ConfigTools.ApplyPatch(diff, permanent: true);
        firebaseConfigDownloadedFinished = true;
        FinishIfBothDownloadsDone();
    }

    /// <summary>
    /// Applies the merged diff rather than the argument, so that Firebase values keep their
    /// priority over a new web diff.
    /// </summary>
    private void OnWebDiffDownloaded(string? diff) => webService!.ApplyConfigDiff(GetMergedDiff());

    /// <summary>
    /// Applies the last known diffs if the download failed; after a success, <see cref="OnWebDiffDownloaded"/> has already applied the new
    /// one.
    /// </summary>
    private void OnWebDownloadFinished(bool success, string? text)
    {
        if (!success)
            webService!.ApplyConfigDiff(GetMergedDiff());
        webConfigDownloadedFinished = true;
        FinishIfBothDownloadsDone();
    }

    private void FinishIfBothDownloadsDone()
    {
        if (!webConfigDownloadedFinished || !firebaseConfigDownloadedFinished)
            return;
        // Taken and cleared before the call, because every later Firebase update comes through
        // here again and must not raise the same callbacks twice.
        var callback = pendingCallback.Value;
        pendingCallback.Value = null;
        Guard.Raise(callback);
    }

    private string? GetMergedDiff()
    {
        var web = webService?.GetLastDownloadedConfigDiff();
        var firebase = lastFirebaseConfigDiff;
        // An empty Firebase diff adds nothing and an equal one changes nothing, so the web diff is
        // returned without parsing.
        if (firebase.Length == 0 || firebase == web)
            return web;
        if (string.IsNullOrEmpty(web))
            return firebase;
        var webTree = Parse(web, "web");
        var firebaseTree = Parse(firebase, "Firebase");
        // If both texts are invalid the result is null; if only one is, the other is returned
        // unchanged.
        if (firebaseTree == null)
            return webTree == null ? null : web;
        if (webTree == null)
            return firebase;
        // Firebase is written over the web tree, so it wins for shared keys: web {"a":1,"b":2} and
        // Firebase {"b":3} give a = 1 and b = 3.
        webTree.Update(firebaseTree);
        return Json.GetJsonFromPropertyTree(webTree);
    }
}
