namespace Driftrow.Content.Models;

/// <summary>Caches shared meshes, so that each is built and uploaded once.</summary>
internal sealed class MeshCache
{
    private readonly Dictionary<object, object> meshes = [];

    /// <summary>Returns the value cached under the key, building it on first use.</summary>
    public static T Get<T>(object key, Func<T> build)
        where T : class
    {
        var meshes = Host.Current.Get<MeshCache>().meshes;
        if (meshes.TryGetValue(key, out var cached))
            return (T)cached;
        var built = build();
        meshes.Add(key, built);
        return built;
    }
}
