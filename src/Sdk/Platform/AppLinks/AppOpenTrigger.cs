namespace Norvella.AppLinks;

public enum AppOpenTrigger
{
    /// <summary>The link launched the app.</summary>
    Launch = 0,

    /// <summary>The link arrived while the app was running or suspended.</summary>
    BackFromBackground = 1,
}
