namespace Driftrow.Widgets;

/// <summary>The small pictures of the interface, by the name of their file in assets/icons.</summary>
public static class Icons
{
    private static readonly PerHost<Dictionary<string, Sprite>> Known = new(static () => []);

    /// <summary>The icon of a name; a blank one, with a warning, when there is none.</summary>
    public static Sprite Of(string name)
    {
        if (Known.Value.TryGetValue(name, out var known))
            return known;
        var texture = ResourceStore.Bytes($"icons/{name}") is { } file ? Texture.Decode(file) : null;
        if (texture == null)
            EngineLog.Warning($"There is no icon \"{name}\".");
        return Known.Value[name] = texture == null ? Sprite.Blank : new Sprite(texture) { Name = name };
    }
}
