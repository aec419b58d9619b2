using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Driftrow.Backend.CrossPromotion;

/// <summary>Simulates the store pages at which click redirects end. The client requests them only when it replays a cached click.</summary>
public sealed class StorePageService(BackendOptions options) : BackendService(options, "StorePages", HostName)
{
    private const string HostName = "play.store.example";
    private const string PagePath = "/store/apps/details";

    public static string PageOf(string bundleId) => $"https://{HostName}{PagePath}?id={Uri.EscapeDataString(bundleId)}";

    protected internal override void MapRoutes(IEndpointRouteBuilder routes) =>
        routes.MapGet(
            PagePath,
            context =>
            {
                context.Response.ContentType = "text/plain";
                return context.Response.WriteAsync($"Store page of {context.Request.Query["id"]}");
            }
        );
}
