namespace Driftrow.Backend.Hosting;

/// <summary>Dispatches each request to a service by its host name or, for a browser, by its first path segment.</summary>
internal sealed class ServiceDispatcher(IApplicationBuilder app, IReadOnlyList<BackendService> services, BackendOptions options)
{
    private readonly Dictionary<BackendService, RequestDelegate> pipelines = [];

    public async Task HandleAsync(HttpContext context)
    {
        var service = Find(context);
        if (service == null)
        {
            context.Response.StatusCode = StatusCodes.Status421MisdirectedRequest;
        }
        else if (service.State == ServiceState.Absent)
        {
            context.Abort();
        }
        else if (IsFromForeignPage(context.Request))
        {
            context.Response.StatusCode = StatusCodes.Status403Forbidden;
        }
        else
        {
            service.Record(context.Request);
            if (service.State == ServiceState.Failing)
                context.Response.StatusCode = StatusCodes.Status500InternalServerError;
            else
                await RunAsync(service, context);
        }
    }

    /// <summary>
    /// Detects cross-site requests: any web page can make the player's browser post here. Browsers send an Origin header; the app does not.
    /// </summary>
    private static bool IsFromForeignPage(HttpRequest request) =>
        request.Headers.Origin is { Count: > 0 } origin && origin != $"{request.Scheme}://{request.Host}";

    private BackendService? Find(HttpContext context)
    {
        var request = context.Request;
        if (request.Host.Host != "127.0.0.1")
        {
            return services.FirstOrDefault(service => service.Host.Equals(request.Host.Host, StringComparison.OrdinalIgnoreCase));
        }

        foreach (var service in services)
        {
            if (!request.Path.StartsWithSegments($"/{service.Host}", out var prefix, out var rest))
                continue;
            request.PathBase = prefix;
            request.Path = rest;
            context.Response.OnStarting(() => ConvertRedirect(context));
            return service;
        }

        return null;
    }

    private static Task ConvertRedirect(HttpContext context)
    {
        var headers = context.Response.Headers;
        if (headers.Location is [{ } target])
            headers.Location = context.Request.LinkTo(target);
        return Task.CompletedTask;
    }

    private async Task RunAsync(BackendService service, HttpContext context)
    {
        try
        {
            await PipelineOf(service)(context);
        }
        catch (Exception error) when (error is not BadHttpRequestException && !context.RequestAborted.IsCancellationRequested)
        {
            options.LogError(error, $"{context.Request.Method} {service.Address}{context.Request.Path}");
            // Kestrel responds with status 500.
            throw;
        }
    }

    // Building routes is the slow part of starting up, so it is deferred until a service's first request.
    private RequestDelegate PipelineOf(BackendService service)
    {
        lock (pipelines)
        {
            if (pipelines.TryGetValue(service, out var known))
                return known;
            return pipelines[service] = app.New().UseRouting().UseEndpoints(service.MapRoutes).Build();
        }
    }
}
