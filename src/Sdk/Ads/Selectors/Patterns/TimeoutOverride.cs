using System.Globalization;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Firebase;

namespace Norvella.Advertisements.Selectors;

/// <summary>The remote value that overrides the selection timeout of all ad units. It is fetched once per run.</summary>
internal sealed class TimeoutOverride
{
    private const string Key = ParametersLoader.TimeoutFirebaseKey;
    private const int PollMs = 50;

    /// <summary>
    /// The longest wait, from the start of the fetch. No ad loads meanwhile, so an unresponsive server must not block for long.
    /// </summary>
    private const double MaxWaitSeconds = 10;

    private static readonly PerHost<TimeoutOverride> shared = new(() => new TimeoutOverride());

    private bool isWaitingForFirebaseConfig;
    private bool firebaseConfigImportFinished;
    private int firebaseTimeout;
    private double deadline;

    public static TimeoutOverride Current => shared.Value;

    /// <summary>Null without an override.</summary>
    public int? TimeoutMs => firebaseTimeout > 0 ? firebaseTimeout : null;

    private bool IsPending => isWaitingForFirebaseConfig && !firebaseConfigImportFinished && Clock.Realtime < deadline;

    public void GetFirebaseConfig()
    {
        if (firebaseConfigImportFinished || isWaitingForFirebaseConfig)
            return;
        if (Core.GetService<IFirebaseRemoteConfigService>() is not { } remote)
        {
            firebaseConfigImportFinished = true;
            return;
        }

        isWaitingForFirebaseConfig = true;
        deadline = Clock.Realtime + MaxWaitSeconds;
        // If this fetch fails, the next ad unit retries it.
        if (remote.IsRemoteConfigInitialized)
            remote.FetchRemoteConfig(Import, () => isWaitingForFirebaseConfig = false);
        else
            remote.FirebaseRemoteConfigInitializedSuccessful += () => remote.FetchRemoteConfig(Import, Finish);
    }

    public async Task WaitForFirebaseConfig(CancellationToken cancellationToken)
    {
        if (IsPending)
            Log.Info("[PatternSelector] Waiting for firebase config to fetch.");
        while (IsPending)
            await Clock.Delay(PollMs, cancellationToken);
    }

    private void Finish()
    {
        isWaitingForFirebaseConfig = false;
        firebaseConfigImportFinished = true;
    }

    private void Import(IReadOnlyDictionary<string, string> values)
    {
        Finish();
        if (!values.TryGetValue(Key, out var text))
            Log.Info($"[PatternSelector] key not present in firebase config {Key}");
        else if (!int.TryParse(text, CultureInfo.InvariantCulture, out firebaseTimeout))
            Log.Warning($"[PatternSelector] failed parsing to int : \"{text}\"");
    }
}
