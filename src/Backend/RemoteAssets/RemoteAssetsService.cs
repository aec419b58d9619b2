namespace Driftrow.Backend.RemoteAssets;

/// <summary>Serves the files that the SDK's configured resources name.</summary>
public sealed class RemoteAssetsService(BackendOptions options) : BackendService(options, "RemoteAssets", "assets.norvella.example")
{
    protected internal override void MapRoutes(IEndpointRouteBuilder routes) => routes.MapFiles("/assets", AssetsFolder);
}
