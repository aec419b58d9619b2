/*
 * Runs the data sources concurrently, merges their key-value pairs into one dictionary and hands
 * it to a callback on the main thread. GetSources finds the sources by reflection and caches them;
 * Gather starts one Retrieve per source and a single deadline that they share. That deadline binds
 * just the sources with a timeout, which supply fallback data when they fail; the others are
 * awaited for as long as they take. A failed source is logged, and the callback still gets what
 * the rest delivered.
 */
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Norvella.Utility;

namespace Norvella.Attribution.AppsFlyer;

/// <summary>
/// Collects additional data from other modules before attribution starts. A failing source does not prevent the start, but a source without
/// a timeout can delay it.
/// </summary>
public sealed class AppsFlyerAdditionalDataController(float timeout = 3)
{
    /// <summary>
    /// Null until the first GetSources call, then reused for the life of this controller.
    /// </summary>
    private List<IAttributionAdditionalDataSource>? attributionDataSources;

    /// <summary>
    /// Does the reflection work ahead of time, so that a later GetAdditionalData finds the list
    /// ready.
    /// </summary>
    public void CreateDataSources() => _ = GetSources();

    /// <param name="callback">Called once, on the main thread, with all collected data.</param>
    public void GetAdditionalData(Action<IReadOnlyDictionary<string, string>> callback) => GetAdditionalData(GetSources(), callback);

    /// <inheritdoc cref="GetAdditionalData(Action{IReadOnlyDictionary{string, string}})"/>
    public void GetAdditionalData(
        IReadOnlyList<IAttributionAdditionalDataSource> sources,
        Action<IReadOnlyDictionary<string, string>> callback
    )
    {
        Log.InfoFormat("{0} :: {1}", nameof(AppsFlyerAdditionalDataController), nameof(GetAdditionalData));
        // The task is discarded: the caller gets the result through the callback alone, and errors
        // of the sources are logged in Gather.
        _ = Gather(sources, callback);
    }

    /// <summary>
    /// The first pair with a key wins. If two sources both deliver "a", the value added second is
    /// logged and dropped.
    /// </summary>
    private static void Add(Dictionary<string, string> data, List<(string key, string value)> pairs)
    {
        foreach (var (key, value) in pairs)
        {
            if (data.TryAdd(key, value))
                continue;
            Log.WarningFormat(
                "{0} failed to add additional data key '{1}' with value '{2}' to dictionary because key was already added",
                nameof(AppsFlyerAdditionalDataController),
                key,
                value
            );
        }
    }

    private static async Task Retrieve(IAttributionAdditionalDataSource source, CancellationToken deadline, Dictionary<string, string> data)
    {
        var sourceWithTimeout = source as IAttributionAdditionalDataSourceWithTimeout;
        try
        {
            // Initialize runs inside the try block, so an error in it is handled like a failed
            // retrieval.
            source.Initialize();
            var retrieval = source.GetAdditionalDataAsync();
            // WaitAsync ends the waiting, not the retrieval itself, which may go on in the
            // background with its late result ignored.
            var pairs = await (sourceWithTimeout == null ? retrieval : retrieval.WaitAsync(deadline));
            Log.InfoFormat("{0} additional data retrieved successfully from '{1}'", nameof(AppsFlyerAdditionalDataController), source);
            Add(data, pairs);
        }
        catch (Exception error) when (sourceWithTimeout != null)
        {
            // Reached on any exception from a source with a timeout, not just when the deadline
            // passes, so the fallback data also covers a source that throws at once.
            Log.WarningFormat("Additional data source '{0}' failed by time-out: {1}", source.GetType().Name, error.Message);
            Add(data, sourceWithTimeout.GetAdditionalDataAfterTimeout());
        }
        catch (Exception error)
        {
            Log.ErrorFormat("Exception when getting additional data from data source '{0}':'{1}'", source.GetType().Name, error);
            // Rethrown so that Gather sees the failure; there is no fallback data for a source
            // without a timeout.
            throw;
        }
    }

    private List<IAttributionAdditionalDataSource> GetSources()
    {
        if (attributionDataSources != null)
            return attributionDataSources;
        // Enabled is an instance property, so each source is created before it can be filtered
        // out. It is read just this once: a source enabled later is not picked up.
        attributionDataSources = ReflectionUtility
            .GetInheritingTypes(typeof(IAttributionAdditionalDataSource))
            .Select(type => (IAttributionAdditionalDataSource)ReflectionUtility.CreateInstance(type)!)
            .Where(source => source.Enabled)
            .ToList();
        Log.InfoFormat(
            "{0} :: {1} :: Created '{2}' data sources",
            nameof(AppsFlyerAdditionalDataController),
            nameof(CreateDataSources),
            attributionDataSources.Count
        );
        return attributionDataSources;
    }

    private async Task CancelAfterTimeout(CancellationTokenSource deadline)
    {
        await Clock.Delay(TimeSpan.FromSeconds(timeout));
        deadline.Cancel();
    }

    private async Task Gather(IReadOnlyList<IAttributionAdditionalDataSource> sources, Action<IReadOnlyDictionary<string, string>> callback)
    {
        var data = new Dictionary<string, string>(StringComparer.Ordinal);
        var deadline = new CancellationTokenSource();
        // Started before the sources, so time spent in their Initialize calls counts against the
        // same deadline, 3 seconds by default.
        _ = CancelAfterTimeout(deadline);
        try
        {
            // WhenAll completes when every source has finished, even if one has failed, so the
            // data of the others is already in the dictionary when the error is caught. Awaiting
            // it rethrows just the first of several errors.
            await Task.WhenAll(sources.Select(source => Retrieve(source, deadline.Token, data)).ToList());
        }
        catch (Exception error)
        {
            Log.ErrorFormat(
                "Failed to fetch additional data from attribution data source: {0}. "
                    + "Calling callback with whatever data was successfully fetched",
                error
            );
        }

        // Dispatch from a worker thread, so that the callback never runs synchronously.
        await Background.Run(() => ThreadUtility.ExecuteOnMainThread(() => InvokeCallback(callback, data)));
    }

    private static void InvokeCallback(Action<IReadOnlyDictionary<string, string>> callback, Dictionary<string, string> data)
    {
        Log.InfoFormat("{0} :: {1} :: Running callback", nameof(AppsFlyerAdditionalDataController), nameof(GetAdditionalData));
        try
        {
            callback(data);
        }
        catch (Exception error)
        {
            Log.ErrorFormat(
                "{0} exception while executing callback of {1}: {2}",
                nameof(AppsFlyerAdditionalDataController),
                nameof(GetAdditionalData),
                error
            );
            // Logged here and then passed on to whatever runs the main thread work.
            throw;
        }
    }
}
