namespace Driftrow.Backend.Creatives;

/// <summary>The publisher's asset host, which serves the pages, images and videos of the promoted games.</summary>
public sealed class CreativesService(BackendOptions options) : BackendService(options, "Creatives", "creatives.norvella.example")
{
    protected internal override void MapRoutes(IEndpointRouteBuilder routes) => routes.MapFiles("", AssetsFolder);
}
