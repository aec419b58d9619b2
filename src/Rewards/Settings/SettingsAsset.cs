using System.IO;
using System.Runtime.CompilerServices;

namespace KyrraSDK.Settings;

/// <summary>Settings that ship as a JSON resource and are loaded once per run.</summary>
public abstract class SettingsAsset<T>
    where T : SettingsAsset<T>
{
    private static readonly PerHost<T?> stored = new();

    public static T? storedRef => stored.Value;

    /// <summary>Identifies the loaded asset; 0 before it was loaded.</summary>
    public static int savedID => RuntimeHelpers.GetHashCode(storedRef);

    /// <summary>Runs once, right after the asset was loaded.</summary>
    public virtual void SetContainers() { }

    /// <summary>Loads and caches the asset. Returns null, after logging an error, when the resource is missing.</summary>
    /// <exception cref="InvalidDataException">The file has an unknown field or a value that is not allowed.</exception>
    protected static T? Load(string resource)
    {
        if (storedRef != null)
            return storedRef;
        if (ResourceStore.Record<T>(resource) is not { } asset)
        {
            EngineLog.Error($"No {typeof(T).Name} found at the resources path \"{resource}\". Create assets/{resource}.json.");
            return null;
        }

        var unknown = UnknownField(JsonNode.Parse(ResourceStore.Text(resource) ?? ""), RecordJson.ToNode(asset));
        if ((unknown == null ? asset.FindProblem() : $"unknown field '{unknown}'") is { } problem)
            throw new InvalidDataException($"{resource}.json: {problem}");
        stored.Value = asset;
        asset.SetContainers();
        return asset;
    }

    /// <summary>Validates the values. Returns an error message, or null when they are valid.</summary>
    protected virtual string? FindProblem() => null;

    private static string? UnknownField(JsonNode? file, JsonNode? known) =>
        file
            ?.Keys.Select(key => known?.Has(key) == true ? UnknownField(file[key], known[key]) : key)
            .FirstOrDefault(static key => key != null);
}
