/*
 * Hands the client queues of promoted games whose tracking URLs lead back to the routes mapped
 * here. The checked campaign file supplies the content and QueueResponses shapes it for JSON. The
 * dispatcher records a request before its route runs, so tracking needs no storage of its own.
 * Impressions are filtered from that record, which holds the last 500 requests of the whole
 * service, so other calls can push them out. Clicks pass through two redirects and end at
 * StorePageService.
 */
using System.Text.Json;
using Driftrow.Backend.Data;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Driftrow.Backend.CrossPromotion;

/// <summary>Serves the queues of promoted games and the More Games catalogue, and records impressions and clicks.</summary>
public sealed class CrossPromotionService : BackendService
{
    /// <summary>
    /// QueueResponses builds its tracking URLs from these three prefixes, so the URLs sent out and
    /// the routes stay in step.
    /// </summary>
    internal const string ImpressionPath = "/track/impression/";
    internal const string ClickPath = "/track/click/";
    internal const string MoreGamesClickPath = "/track/more-games-click/";

    private const string AttributionPath = "/track/attribution/";

    public CrossPromotionService(BackendOptions options)
        : base(options, "CrossPromotion", "crosspromo.vexmoor.example") => Campaign = DataFile<Campaign>("campaign.json", Check);

    public DataFile<Campaign> Campaign { get; }

    /// <summary>The latest impressions, oldest first. Each path ends with the id of the game or split ad that was shown.</summary>
    public IEnumerable<ReceivedRequest> Impressions =>
        Requests.Where(static request => request.Path.StartsWith(ImpressionPath, StringComparison.Ordinal));

    /// <summary>
    /// Built anew at each access, so one response uses one campaign throughout and a later one
    /// picks up an edited file.
    /// </summary>
    private QueueResponses Responses => new(Campaign.Value, Address);

    protected internal override void MapRoutes(IEndpointRouteBuilder routes)
    {
        // A missing queue name or unit list gives 400, and Queues relies on this check. An unknown
        // queue name still gives 200, with an empty list.
        routes.MapPost(
            "/api/runtime/queue",
            context =>
                RespondToQuery(context, query => query is { QueueName: not null, AdUnits: not null } ? Responses.Queues(query) : null)
        );
        // The query's content is not used, but RespondToQuery still demands a non-empty product
        // id.
        routes.MapPost("/api/runtime/MoreGamesQueue", context => RespondToQuery(context, _ => Responses.MoreGames()));
        // The request is already recorded at this point, so an empty 200 is enough.
        routes.MapGet(ImpressionPath + "{id}", static _ => Task.CompletedTask);
        routes.MapGet(MoreGamesClickPath + "{id}", static _ => Task.CompletedTask);
        // A click is redirected through an attribution tracker to the store, as with real ad networks.
        routes.MapGet(ClickPath + "{id}", context => Redirect(context, id => Address + AttributionPath + Uri.EscapeDataString(id)));
        routes.MapGet(AttributionPath + "{id}", static context => Redirect(context, StorePageService.PageOf));
    }

    /// <summary>
    /// The route value arrives decoded, so both target builders escape the id again. The id is not
    /// looked up in the campaign.
    /// </summary>
    private static Task Redirect(HttpContext context, Func<string, string> targetOf)
    {
        context.Response.Redirect(targetOf((string)context.GetRouteValue("id")!));
        return Task.CompletedTask;
    }

    /// <summary>Responds with 400 when the body is not a valid query or <paramref name="respond"/> returns null.</summary>
    private static async Task RespondToQuery(HttpContext context, Func<QueueQuery, object?> respond)
    {
        var query = await context.Request.ReadJson<QueueQuery>(JsonSerializerOptions.Web);
        if (query is { ProductId.Length: > 0 } && respond(query) is { } response)
            await context.Response.WriteAsJsonAsync(response);
        else
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
    }

    private static void Check(Campaign campaign, DataCheck check)
    {
        var games = campaign.Games.Select(game => game.Id).ToList();
        var splitAds = campaign.SplitAds.Select(ad => ad.Id).ToList();
        // Games and split ads share one id space, because a unit's items name either kind by id
        // alone.
        check.RequireUnique(games.Concat(splitAds));
        check.RequireUnique(campaign.Units.Select(unit => unit.AdUnit));
        // Building an item looks up the lead game with First, which would throw in the middle of a
        // response if the game were missing.
        foreach (var ad in campaign.SplitAds)
            check.Require(games.Contains(ad.LeadGame), $"unknown game '{ad.LeadGame}'", ad.LeadGame);
        foreach (var unit in campaign.Units)
        {
            // Building an item also indexes Formats by unit name. Require throws for an unknown
            // name, so formats is set whenever the loop below runs.
            check.Require(
                QueueResponses.Formats.TryGetValue(unit.AdUnit, out var formats),
                $"unknown ad unit '{unit.AdUnit}'",
                unit.AdUnit
            );
            foreach (var id in unit.Items)
            {
                // A split ad needs a unit with a page format, since its own page is sent as that
                // asset: "rewarded" accepts one, "banner" does not.
                check.Require(
                    games.Contains(id) || (splitAds.Contains(id) && formats.Page != null),
                    $"unknown item '{id}' for '{unit.AdUnit}'",
                    id
                );
            }
        }
    }
}
