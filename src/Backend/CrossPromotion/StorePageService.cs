using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Driftrow.Backend.CrossPromotion;

/// <summary>The store's web address, where click redirects end. Only the replay of a cached click follows them this far.</summary>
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
