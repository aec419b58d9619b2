using Driftrow.Engine;

namespace Norvella.Advertisements.AlMax;

/// <summary>Initialises the mediation once, as soon as the player's consent and install attribution are known.</summary>
public static class AlmaxInitializer
{
    /// <summary>The mediation's identifier on the consent platform.</summary>
    public const string UsercentricsTemplateId = "fHczTMzX8";

    private static readonly PerHost<AlmaxStartup> startup = new(() => new AlmaxStartup());

    /// <summary>The media source of a non-organic install; null for an organic install or when segmentation is off.</summary>
    public static string? mediaSource => startup.Value.MediaSource;

    /// <summary>
    /// Calls back when ads can be loaded. The first caller's callback runs twice: when initialisation is requested from the mediation, and
    /// again when it completes, which banners need.
    /// </summary>
    public static void EnsureInitialization(Action? onCompleted) => startup.Value.EnsureInitialization(onCompleted);
}
