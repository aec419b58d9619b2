/*
 * Answers four POST routes through two shared helpers: both diff routes end in RespondWithDiff and
 * differ only in the test they pass to it, and both upload routes end in SaveUpload. The accepted
 * configuration ids and the diffs come from Diffs, a checked data file that is reloaded after an
 * edit. Requests may run in parallel, so uploads are written under one lock, and an accepted
 * upload replaces the previous one of its kind.
 */
using System.Globalization;
using System.Text.Json;

namespace Driftrow.Backend.Configuration;

/// <summary>Serves the SDK's configuration diffs, and keeps the last upload of each test tool in its storage folder.</summary>
public sealed class ConfigurationService : BackendService
{
    public const string PatchFileName = "lastPatch.json";
    public const string TimeReportFileName = "lastTimeDiff.json";

    private readonly Lock uploadLock = new();

    public ConfigurationService(BackendOptions options)
        : base(options, "Configuration", "config.norvella.example") => Diffs = DataFile<DiffCatalog>("diffs.json", Check);

    public DataFile<DiffCatalog> Diffs { get; }

    protected internal override void MapRoutes(IEndpointRouteBuilder routes)
    {
        routes.MapPost(
            "/api/v1/runtime/get-diff",
            context => RespondWithDiff(context, query => query.VersionConfigUuid is { Length: > 0 } uuid ? IsVersionConfig(uuid) : null)
        );
        // Platform and version only have to be non-empty; just the application id is compared. A
        // missing field gives 400, a different application id 404.
        routes.MapPost(
            "/api/v1/runtime/get-diff-by-name",
            context =>
                RespondWithDiff(
                    context,
                    query =>
                        query is { ApplicationId: { } id, PlatformId.Length: > 0, Version.Length: > 0 }
                            ? id == Diffs.Value.ApplicationId
                            : null
                )
        );
        routes.MapPost("/api/v1/test/upload-config-diff/{uuid}", context => SaveUpload(context, PatchFileName, IsVersionConfig));
        // A device may report a diff that has been replaced since, so any well-formed id is accepted.
        routes.MapPost("/api/v1/test/upload-time-diff/{uuid}", context => SaveUpload(context, TimeReportFileName, IsWellFormedId));
    }

    /// <summary>
    /// The id is only tested; it does not become part of the saved file's name.
    /// </summary>
    private static bool IsWellFormedId(string id) =>
        id.Length <= 64 && id.All(character => char.IsAsciiLetterOrDigit(character) || character == '-');

    /// <summary>
    /// Runs at each load of the file, so after a bad edit the requests that need the catalogue
    /// throw instead of serving it. An empty testerExperiment passes, and testers then get the
    /// group diff.
    /// </summary>
    private static void Check(DiffCatalog catalog, DataCheck check)
    {
        check.RequireUnique(catalog.VersionConfigUuids);
        check.Require(catalog.GroupDiff.ValueKind == JsonValueKind.Object, "a diff must be an object", "groupDiff");
        check.Require(
            catalog.TesterExperiment.All(diff => diff.ValueKind == JsonValueKind.Object),
            "a diff must be an object",
            "testerExperiment"
        );
    }

    private bool IsVersionConfig(string uuid) => Diffs.Value.VersionConfigUuids.Contains(uuid);

    /// <param name="context">The HTTP request and response.</param>
    /// <param name="isKnown">
    /// Returns whether the queried app or configuration exists, or null when the query lacks the required fields.
    /// </param>
    private async Task RespondWithDiff(HttpContext context, Func<DiffQuery, bool?> isKnown)
    {
        var query = await DiffQuery.Read(context);
        var known = query == null ? null : isKnown(query);
        if (known != true)
        {
            context.Response.StatusCode = known == null ? StatusCodes.Status400BadRequest : StatusCodes.Status404NotFound;
            return;
        }

        // Read once, so that header and diff come from the same catalogue even if the file is
        // edited meanwhile.
        var catalog = Diffs.Value;
        // The invariant culture keeps the slashes and colons, which other cultures may replace
        // with their own separators.
        context.Response.Headers["ModificationTimeStamp"] = catalog.ModifiedAt.ToString(
            "MM/dd/yyyy HH:mm:ss",
            CultureInfo.InvariantCulture
        );
        // The query cannot be null here, because known is true only for a parsed one. A tester
        // with seed 0.5 and three groups gets index 1, as 1.5 is truncated; a seed below 1 keeps
        // the index in range.
        await context.Response.WriteAsJsonAsync(catalog.Choose(query!));
    }

    private async Task SaveUpload(HttpContext context, string fileName, Func<string, bool> isKnown)
    {
        var body = (await context.Request.ReadJson<JsonElement?>())?.GetRawText();
        // An unaccepted id gives 404 even when the body is missing too.
        if (!isKnown((string)context.GetRouteValue("uuid")!))
            context.Response.StatusCode = StatusCodes.Status404NotFound;
        else if (body == null)
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
        else
            lock (uploadLock)
                File.WriteAllText(Path.Combine(StorageFolder, fileName), body);
    }
}
