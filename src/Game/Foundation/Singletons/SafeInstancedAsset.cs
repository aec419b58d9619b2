/// <summary>A singleton settings asset, loaded by its type name.</summary>
public abstract class SafeInstancedAsset<T> : DataAsset
    where T : SafeInstancedAsset<T>
{
    /// <summary>
    /// Each closed generic type has its own static field, so every T caches separately.
    /// </summary>
    private static readonly PerHost<T?> loaded = new();

    public static T? instance
    {
        get
        {
            // A failed load leaves null here, so the next access tries again and may log again.
            if (loaded.Value.IsAlive())
                return loaded.Value;
            loaded.Value = ResourceStore.Record<T>(typeof(T).Name);
            if (loaded.Value == null)
                EngineLog.Error($"No asset {typeof(T).Name} of type {typeof(T).Name} was found among the resources.");
            return loaded.Value;
        }
    }
}
