using Driftrow.Content.Scenes;
using Driftrow.StandIns;

namespace Driftrow;

/// <summary>How <see cref="AppStart"/> starts the app. The defaults are the player's start.</summary>
public sealed record AppOptions
{
    /// <summary>For runs that nobody watches: the phone's settings file answers the consent question.</summary>
    public static AppOptions Unattended { get; } = new() { ShowsConsentDialog = false };

    /// <summary>The scene to load; null when the caller builds its own.</summary>
    public string? FirstScene { get; init; } = SceneCatalog.First;

    public bool ShowsConsentDialog { get; init; } = true;

    /// <summary>The link that opens the app; null for an ordinary start.</summary>
    public string? Link { get; init; }

    /// <summary>Runs before the SDK and the first scene: the place to change the phone's settings or stored values.</summary>
    public Action<Phone>? Prepare { get; init; }
}
