using System.Collections;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella;

/// <summary>
/// Updates a settings object in place, because services keep references to it and to the lists and records in it. Nested objects are
/// notified before their parents.
/// </summary>
internal static class ObjectUpdater
{
    /// <summary>
    /// Copies the values that differ between two versions of the settings. All others stay, as the app may have changed them itself.
    /// </summary>
    public static void Update(object target, object former, object latest)
    {
        if (target is IExternalUpdateController { WantsExternalUpdates: false })
            return;
        foreach (var field in JsonField.GetFields(target.GetType()))
        {
            var (formerValue, latestValue) = (field.Get(former), field.Get(latest));
            if (!AreEqual(formerValue, latestValue))
                field.Set(target, Merge(field.Get(target), formerValue, latestValue));
        }

        (target as IExternalUpdateNotifier)?.UpdatedExternally();
    }

    /// <returns>The current object with the latest content; the latest value itself where the current one can't be updated.</returns>
    private static object? Merge(object? current, object? former, object? latest)
    {
        if (current is null or ValueType or string or PropertyTree or Array || current.GetType() != latest?.GetType())
            return latest;
        if (current is IList list)
            ReplaceElements(list, (IList)latest);
        else if (current is IDictionary dictionary)
            ReplaceEntries(dictionary, (IDictionary)latest);
        else if (former?.GetType() == latest.GetType())
            Update(current, former, latest);
        else
            Update(current, former: current, latest);
        return current;
    }

    /// <summary>As <see cref="Merge"/>, but values that the app has changed do not stay either.</summary>
    private static object? Replace(object? current, object? latest) => Merge(current, former: current, latest);

    private static void ReplaceElements(IList list, IList latest)
    {
        var current = list.Cast<object?>().ToList();
        list.Clear();
        for (var i = 0; i < latest.Count; i++)
            list.Add(i < current.Count ? Replace(current[i], latest[i]) : latest[i]);
    }

    private static void ReplaceEntries(IDictionary dictionary, IDictionary latest)
    {
        foreach (var key in dictionary.Keys.Cast<object>().Where(key => !latest.Contains(key)).ToList())
            dictionary.Remove(key);
        foreach (DictionaryEntry entry in latest)
            dictionary[entry.Key] = Replace(dictionary[entry.Key], entry.Value);
    }

    private static bool AreEqual(object? first, object? second)
    {
        if (first == null || second == null || first.GetType() != second.GetType())
            return first == second;
        return first switch
        {
            _ when JsonConversion.IsScalar(first.GetType()) => first.Equals(second),
            PropertyTree tree => Json.GetJsonFromPropertyTree(tree) == Json.GetJsonFromPropertyTree((PropertyTree)second),
            IDictionary entries => AreEqual(entries, (IDictionary)second),
            IList list => list.Count == ((IList)second).Count
                && list.Cast<object?>().Zip(((IList)second).Cast<object?>(), AreEqual).All(e => e),
            _ => Array.TrueForAll(JsonField.GetFields(first.GetType()), field => AreEqual(field.Get(first), field.Get(second))),
        };
    }

    private static bool AreEqual(IDictionary first, IDictionary second) =>
        first.Count == second.Count && first.Keys.Cast<object>().All(key => second.Contains(key) && AreEqual(first[key], second[key]));
}
