using Driftrow.Content.Scenes;
using Driftrow.StandIns;

namespace Driftrow;

/// <summary>Options for <see cref="AppStart"/>. The defaults are those of a normal launch.</summary>
public sealed record AppOptions
{
    /// <summary>Options for unattended runs: consent comes from the phone's settings file instead of a dialog.</summary>
    public static AppOptions Unattended { get; } = new() { ShowsConsentDialog = false };

    /// <summary>The scene to load; null when the caller builds its own.</summary>
    public string? FirstScene { get; init; } = SceneCatalog.First;

    public bool ShowsConsentDialog { get; init; } = true;

    /// <summary>The link that opens the app; null for an ordinary start.</summary>
    public string? Link { get; init; }

    /// <summary>Runs before the SDK and the first scene start; use it to change the phone's settings or stored values.</summary>
    public Action<Phone>? Prepare { get; init; }
}
