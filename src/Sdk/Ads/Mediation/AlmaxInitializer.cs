using Driftrow.Engine;

namespace Norvella.Advertisements.AlMax;

/// <summary>
/// Starts the mediation once, as soon as it is known whether the player allows it to use their data and where they came from.
/// </summary>
public static class AlmaxInitializer
{
    /// <summary>The mediation's identifier on the consent platform.</summary>
    public const string UsercentricsTemplateId = "fHczTMzX8";

    private static readonly PerHost<AlmaxGate> Gate = new(() => new AlmaxGate());

    /// <summary>The advertisement that brought the player; none when they came by themselves, or when nobody asked.</summary>
    public static string? mediaSource => Gate.Value.MediaSource;

    /// <summary>
    /// Calls back when ads can be loaded. The caller that begins the start is called twice: when it was asked for, and when the
    /// mediation tells that it has finished, which banners need.
    /// </summary>
    public static void EnsureInitialization(Action? onCompleted) => Gate.Value.EnsureInitialization(onCompleted);
}
