/*
 * Collects callbacks from the phone's services as plain texts in Heard, in order of arrival, so
 * that tests can compare them. Most callbacks go through Note, which also checks the thread, and
 * Read turns a result object into one line of text.
 */
using Driftrow.Engine;
using Driftrow.Engine.Native;

namespace Driftrow.Tests;

/// <summary>Writes down what the phone's services answer, and that they do it from a thread of their own.</summary>
public sealed class Ear() : NativeListener("test")
{
    public List<string> Heard { get; } = [];

    public string? Last => Heard.LastOrDefault();

    public void ResponseReceived(string json) => Note(json);

    public void ResponseFailed(string error) => Note($"failed {error}");

    public void AdvertisingIdInfoReceived(bool limits, string id, string error) => Note($"{limits} {id} {error}");

    public void AppInstanceIdReceived(string id) => Note(id);

    public void InitializeSucceeded() => Note("ready");

    public void FetchFailed() => Note("failed");

    public void FetchSucceeded(NativeObject result) => Note($"{result.Get<bool>("fetched")} {Read(result)}");

    public void UpdateValues(NativeObject result) => Note($"pushed {Read(result)}");

    /// <summary>
    /// Added directly instead of through Note, so this callback and the next may also arrive on the
    /// main thread.
    /// </summary>
    public void OnConversionDataSuccess(string json) => Heard.Add(json);

    public void OnDeepLinking(string json) => Heard.Add(json);

    /// <summary>
    /// Lists the changed entries first and then the removed ones with a minus sign, for example
    /// "a=1 b=2 -c". Without entries the text is empty.
    /// </summary>
    private static string Read(NativeObject result)
    {
        var texts = new List<string>();
        using var changed = result.Call<NativeObject>("getChangedEntries")!;
        for (var i = 0; i < changed.Call<int>("size"); i++)
        {
            var entry = changed.Call<NativeObject>("get", i)!;
            texts.Add($"{entry.Get<string>("key")}={entry.Get<string>("value")}");
        }

        using var removed = result.Call<NativeObject>("getRemovedEntries")!;
        for (var i = 0; i < removed.Call<int>("size"); i++)
            texts.Add($"-{removed.Call<string>("get", i)}");
        return string.Join(' ', texts);
    }

    private void Note(string text)
    {
        // Checked before the text is added, so a call on the main thread fails and leaves no
        // entry.
        Assert.False(MainThread.IsCurrent);
        Heard.Add(text);
    }
}
