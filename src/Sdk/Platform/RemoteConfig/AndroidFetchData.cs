/*
 * Copies a Java result object into managed lists, so that later code needs no bridge calls to read
 * it. Parse walks the changed and removed entries through ItemsOf and releases the Java lists
 * before it returns.
 */
using Driftrow.Engine.Native;

namespace Norvella.Firebase;

/// <summary>One fetch or update result from the native remote configuration.</summary>
public sealed class AndroidFetchData
{
    /// <summary>Whether the values were newly fetched rather than cached.</summary>
    public bool Fetched { get; private init; }

    public List<KeyValuePair<string, string>> ChangedEntries { get; } = [];

    public List<string> RemovedKeys { get; } = [];

    /// <summary>
    /// Holds the key of each item in ChangedEntries, in the same order.
    /// </summary>
    public List<string> ChangedKeys { get; } = [];

    public static AndroidFetchData Parse(NativeObject result)
    {
        var data = new AndroidFetchData { Fetched = result.Get<bool>("fetched") };
        using var changed = result.Call<NativeObject>("getChangedEntries")!;
        foreach (var entry in ItemsOf<NativeObject>(changed))
        {
            using (entry)
            {
                var key = entry.Get<string>("key")!;
                data.ChangedEntries.Add(new(key, entry.Get<string>("value") ?? ""));
                data.ChangedKeys.Add(key);
            }
        }

        // The removed list may be null, which leaves RemovedKeys empty.
        using var removed = result.Call<NativeObject>("getRemovedEntries");
        if (removed != null)
            data.RemovedKeys.AddRange(ItemsOf<string>(removed));
        return data;
    }

    /// <summary>
    /// Items are read lazily, one bridge call each, so the list must stay open until the
    /// enumeration ends.
    /// </summary>
    private static IEnumerable<T> ItemsOf<T>(NativeObject list)
    {
        for (int i = 0, size = list.Call<int>("size"); i < size; i++)
            yield return list.Call<T>("get", i)!;
    }
}
