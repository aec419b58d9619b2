namespace Norvella.Assets;

public sealed class AssetsServerConfig
{
    /// <summary>The base URL of the assets server.</summary>
    public string? url;
}
