namespace Norvella.WebConfigurator;

/// <summary>Identifies the configuration that was uploaded to the service for one platform and app version.</summary>
public sealed class PlatformVersionConfig
{
    public string? platformName;
    public string? versionName;
    public string? platformVersionConfigUuid;
}
