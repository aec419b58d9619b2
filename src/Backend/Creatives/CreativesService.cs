namespace Driftrow.Backend.Creatives;

/// <summary>The publisher's asset host: the pages, pictures and films of the promoted games.</summary>
public sealed class CreativesService(BackendOptions options) : BackendService(options, "Creatives", "creatives.norvella.example")
{
    protected internal override void MapRoutes(IEndpointRouteBuilder routes) => routes.MapFiles("", AssetsFolder);
}
