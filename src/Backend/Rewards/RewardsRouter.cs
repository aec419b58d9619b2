/*
 * Turns a route registration into an ASP.NET Core endpoint around a plain synchronous handler.
 * Each call reads the body, enters a database transaction, runs the handler against new
 * RewardsDatabase tables, saves the changed players and only then sends the result. A handler
 * refuses by throwing RequestRefusedException, which skips the save; API routes answer it with a
 * JSON message, pages and forms with an HTML page.
 */
using System.IO;
using System.Text.Json;
using System.Threading.Tasks;
using Driftrow.Backend.Data;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Driftrow.Backend.Rewards;

/// <summary>
/// Maps paths to handlers. Handlers run one at a time, each in one transaction. API paths are relative to the API's base path unless they
/// begin with "/", and their handlers' results are sent as JSON.
/// </summary>
internal sealed class RewardsRouter(IEndpointRouteBuilder routes, RewardsService service, Database database)
{
    /// <summary>
    /// Lives as long as the router, so what one request leaves here a later one can find. The
    /// tables, by contrast, are created anew in Run for each request.
    /// </summary>
    private readonly Mailbox mailbox = new();
    private readonly Passcodes passcodes = new();

    public void Get(string path, Func<RewardsRequest, object> handler) => MapApi(HttpMethods.Get, path, r => Json(handler(r)));

    public void Post(string path, Func<RewardsRequest, object> handler) => MapApi(HttpMethods.Post, path, r => Json(handler(r)));

    public void Patch(string path, Func<RewardsRequest, object> handler) => MapApi(HttpMethods.Patch, path, r => Json(handler(r)));

    /// <summary>
    /// The handler has no result to serialise, so success is status 204 without a body.
    /// </summary>
    public void Delete(string path, Action<RewardsRequest> handler) =>
        MapApi(
            HttpMethods.Delete,
            path,
            request =>
            {
                handler(request);
                return Results.NoContent();
            }
        );

    /// <summary>Maps the GET handler of an HTML page.</summary>
    public void Page(string name, Func<RewardsRequest, IResult> handler) =>
        Map(HttpMethods.Get, RewardsAddresses.PagesPath + name, handler, ErrorPage);

    /// <summary>Maps the POST handler of a page's form.</summary>
    public void Form(string name, Func<RewardsRequest, IResult> handler) =>
        Map(HttpMethods.Post, RewardsAddresses.PagesPath + name, handler, ErrorPage);

    // Serialised immediately, so that lazy sequences are enumerated inside the transaction.
    private static IResult Json(object response, int status = StatusCodes.Status200OK) =>
        Results.Text(JsonSerializer.SerializeToUtf8Bytes(response), "application/json", status);

    private static IResult ErrorPage(RequestRefusedException refusal) =>
        Html.Page("That did not work", Html.Of($"<p>{refusal.Message}</p>"), refusal.Status);

    /// <summary>
    /// A request with no Content-Length, or a length of 0, gives the default JsonElement, whose
    /// ValueKind is Undefined, so handlers of GET requests still receive a value.
    /// </summary>
    private static async Task<JsonElement> ReadBody(HttpRequest request)
    {
        if (request.ContentLength is null or 0)
            return default;
        var body = request.HasFormContentType ? await ReadForm(request) : await request.ReadJson<JsonElement?>();
        return body ?? throw RequestRefusedException.Invalid("The body can't be read.");
    }

    /// <summary>
    /// Turns the fields into a JSON object of strings, so that handlers read forms and JSON bodies
    /// alike. A repeated field is joined with commas: "a=1&amp;a=2" becomes "1,2".
    /// </summary>
    private static async Task<JsonElement?> ReadForm(HttpRequest request)
    {
        try
        {
            var form = await request.ReadFormAsync();
            return JsonSerializer.SerializeToElement(form.ToDictionary(field => field.Key, field => field.Value.ToString()));
        }
        catch (InvalidDataException)
        {
            // A malformed form becomes null, which ReadBody turns into a refusal instead of a
            // server error.
            return null;
        }
    }

    private void MapApi(string method, string path, Func<RewardsRequest, IResult> handler) =>
        Map(
            method,
            path.StartsWith('/') ? path : RewardsAddresses.ApiPath + path,
            handler,
            refusal => Json(new { message = refusal.Message }, refusal.Status)
        );

    private void Map(string method, string path, Func<RewardsRequest, IResult> handler, Func<RequestRefusedException, IResult> refuse) =>
        routes.MapMethods(
            path,
            [method],
            async context =>
            {
                IResult result;
                try
                {
                    // Read before the transaction starts, so a slow upload does not hold it open;
                    // InTransaction takes a synchronous function, which could not await the body.
                    var body = await ReadBody(context.Request);
                    result = database.InTransaction(() => Run(handler, context.Request, body));
                }
                catch (RequestRefusedException refusal)
                {
                    // Only refusals are turned into answers here; other exceptions pass on to
                    // ASP.NET Core.
                    result = refuse(refusal);
                }

                context.Response.Headers.CacheControl = "no-store";
                await result.ExecuteAsync(context);
            }
        );

    private IResult Run(Func<RewardsRequest, IResult> handler, HttpRequest http, JsonElement body)
    {
        // Read once per request, so that secret expiry, claim times and raffle rounds are all
        // judged at the same moment.
        var now = service.Time.GetUtcNow();
        var tables = new RewardsDatabase(database, now);
        var result = handler(
            new RewardsRequest(http, body)
            {
                Catalog = service.Catalog.Value,
                Database = tables,
                Mailbox = mailbox,
                Passcodes = passcodes,
                Now = now,
            }
        );
        // Handlers change Player objects in memory only. This must come after the handler, as it
        // writes the loaded players whose JSON now differs from what was stored.
        tables.SaveChanges();
        return result;
    }
}
