/*
 * Holds back fetches of remote values until a test lets them succeed or fail. Each fetch, by
 * callbacks or as a task, adds a pair of callbacks to the waiting list. Arrive replaces the values
 * and calls the success side, Fail calls the failure side, and both empty the list through End.
 * The events keep no subscribers, so news comes by the callbacks only.
 */
using System.Threading.Tasks;
using Norvella;
using Norvella.Firebase;

namespace Driftrow.Tests;

/// <summary>Remote values that arrive, or fail to, when a test says so.</summary>
internal sealed class FakeRemoteValues : CoreService, IFirebaseRemoteConfigService
{
    private readonly List<(Action<IReadOnlyDictionary<string, string>>? Success, Action? Failure)> waiting = [];

    public event Action? FirebaseRemoteConfigInitializedSuccessful
    {
        add { }
        remove { }
    }

    public event Action<Dictionary<string, string>>? RemoteConfigLoadingSucceeded
    {
        add { }
        remove { }
    }

    public event Action? RemoteConfigLoadingFailed
    {
        add { }
        remove { }
    }

    public event Action<IReadOnlyDictionary<string, string>, IReadOnlyList<string>>? RemoteConfigUpdated
    {
        add { }
        remove { }
    }

    public Dictionary<string, string> RemoteConfig { get; } = [];

    public bool IsRemoteConfigInitialized => true;

    /// <summary>
    /// Earlier values still count as loaded during a new fetch and after Fail.
    /// </summary>
    public bool IsRemoteConfigLoaded => RemoteConfig.Count > 0;

    public bool IsFetching => waiting.Count > 0;

    public int Fetches { get; private set; }

    public void Arrive(params (string Key, string Value)[] values)
    {
        // Refilled in place, so whoever holds the dictionary sees the new values. A key given
        // twice throws in Add, before any fetch is answered.
        RemoteConfig.Clear();
        foreach (var (key, value) in values)
            RemoteConfig.Add(key, value);
        End(item => item.Success?.Invoke(RemoteConfig));
    }

    public void Fail() => End(item => item.Failure?.Invoke());

    public void FetchRemoteConfig() => FetchRemoteConfig(null, null);

    public void FetchRemoteConfig(Action<IReadOnlyDictionary<string, string>>? successCallback, Action? failCallback)
    {
        Fetches++;
        waiting.Add((successCallback, failCallback));
    }

    public Task<IReadOnlyDictionary<string, string>?> FetchRemoteConfigAsync()
    {
        var fetch = new TaskCompletionSource<IReadOnlyDictionary<string, string>?>();
        // A failure becomes a null result, not an exception, so whoever awaits the task has to
        // check for null.
        FetchRemoteConfig(fetch.SetResult, () => fetch.SetResult(null));
        return fetch.Task;
    }

    public string GetCoreDiffKey() => "";

    protected override void Initialize() { }

    protected override void Deinitialize() { }

    private void End(Action<(Action<IReadOnlyDictionary<string, string>>? Success, Action? Failure)> tell)
    {
        // Copied and cleared before the calls, so that a callback may fetch again: its request
        // then waits for the next answer and doesn't disturb this loop.
        var told = waiting.ToArray();
        waiting.Clear();
        foreach (var item in told)
            tell(item);
    }
}
