namespace Norvella.Assets;

public sealed class AssetsServerConfig
{
    /// <summary>The base address of the assets server.</summary>
    public string? url;
}
