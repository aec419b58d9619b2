/*
 * Reads the module list from a JSON resource on first use and serves it as a dictionary keyed by
 * module id. The public lookups all derive from that dictionary.
 */
using System.IO;
using Driftrow.Engine;
using Driftrow.Engine.Resources;
using Norvella.Serialization.Json;
using Norvella.Utility;

namespace Norvella.ModuleInfo;

/// <summary>The SDK modules included in this build.</summary>
public static class CoreModuleInfo
{
    private const string ResourceName = "Core/CoreModuleVersions";

    /// <summary>
    /// Lazy keeps its outcome, even an exception, so a failed Load isn't retried on the next
    /// access.
    /// </summary>
    private static readonly PerHost<Lazy<Dictionary<string, CoreModuleData>>> loaded = new(() => new(Load));

    /// <summary>The full path of the module list among the project's files.</summary>
    public static string FullFilePath => Path.Combine(Application.DataPath, "assets", ResourceName + ".json");

    public static IReadOnlyDictionary<string, CoreModuleData> Modules => loaded.Value.Value;

    /// <summary>
    /// Builds a new dictionary on each access, so keep the result when looking up several versions.
    /// </summary>
    public static IReadOnlyDictionary<string, string> Versions => Modules.ToDictionary(m => m.Key, m => m.Value.version);

    public static IEnumerable<CoreModuleData> ModulesSorted => Modules.Values.OrderBy(m => m.displayName, StringComparer.Ordinal);

    public static bool HasKey(string moduleId) => Modules.ContainsKey(moduleId);

    private static Dictionary<string, CoreModuleData> Load()
    {
        var text = ResourceStore.Text(ResourceName);
        // A missing resource is logged but not fatal: the module list is then empty.
        if (text == null)
            Log.ErrorFormat("[{0}] Could not load resource {1}", nameof(CoreModuleInfo), ResourceName);
        var modules = string.IsNullOrEmpty(text) ? null : Json.DeserializeFromString<List<CoreModuleData>>(text);
        // Ids must be unique, because ToDictionary throws on a duplicate.
        return (modules ?? []).ToDictionary(m => m.id, StringComparer.Ordinal);
    }
}
