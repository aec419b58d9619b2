namespace Driftrow.Backend.RemoteAssets;

/// <summary>Serves the remote resource files listed in the SDK's configuration.</summary>
public sealed class RemoteAssetsService(BackendOptions options) : BackendService(options, "RemoteAssets", "assets.norvella.example")
{
    protected internal override void MapRoutes(IEndpointRouteBuilder routes) => routes.MapFiles("/assets", AssetsFolder);
}
