namespace Driftrow.Widgets;

/// <summary>UI icons, loaded by file name from assets/icons.</summary>
public static class Icons
{
    private static readonly PerHost<Dictionary<string, Sprite>> cache = new(static () => []);

    /// <summary>Returns the named icon. If it is missing, logs a warning and returns a blank sprite.</summary>
    public static Sprite Of(string name)
    {
        if (cache.Value.TryGetValue(name, out var cached))
            return cached;
        var texture = ResourceStore.Bytes($"icons/{name}") is { } file ? Texture.Decode(file) : null;
        if (texture == null)
            EngineLog.Warning($"There is no icon \"{name}\".");
        return cache.Value[name] = texture == null ? Sprite.Blank : new Sprite(texture) { Name = name };
    }
}
