/*
 * Answers a posted report of installed modules with one status entry per module. RespondToReport
 * reads the body under strict JSON rules, then StatusOf compares each module with the releases
 * from the data file to find its known issues and newer public versions.
 */
using System.Text.Json;
using System.Threading.Tasks;
using Driftrow.Backend.Data;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;

namespace Driftrow.Backend.Installer;

/// <summary>The publisher's installer backend. It returns the known issues and newer releases of each reported SDK module.</summary>
public sealed class InstallerService : BackendService
{
    /// <summary>
    /// Without these settings a null or absent version would get through and fail at Split in
    /// StatusOf. With them deserializing throws, ReadJson returns null and the client gets a 400.
    /// </summary>
    private static readonly JsonSerializerOptions strict = new(JsonSerializerDefaults.Web)
    {
        RespectNullableAnnotations = true,
        RespectRequiredConstructorParameters = true,
    };

    public InstallerService(BackendOptions options)
        : base(options, "Installer", "installer.norvella.example") =>
        Releases = DataFile<ModuleRelease[]>(
            "releases.json",
            static (releases, check) => check.RequireUnique(releases.Select(static release => $"{release.ModuleId} {release.Version}"))
        );

    public DataFile<ModuleRelease[]> Releases { get; }

    protected internal override void MapRoutes(IEndpointRouteBuilder routes) =>
        routes.MapPost("/api/v2/modules/version-report", RespondToReport);

    private async Task RespondToReport(HttpContext context)
    {
        if (await context.Request.ReadJson<Report>(strict) is not { } report)
        {
            context.Response.StatusCode = StatusCodes.Status400BadRequest;
            return;
        }

        // The nullable rule does not reach array elements, so a null entry still arrives here.
        // OfType drops it.
        await context.Response.WriteAsJsonAsync(new { entries = report.Entries.OfType<Module>().Select(StatusOf).ToList() });
    }

    private object StatusOf(Module module)
    {
        // "2.1.0/rc" is compared as 2.1.0. A version that cannot be parsed counts as 0.0.0, so
        // public releases above that are newer.
        var version = Version.TryParse(module.Version.Split('/')[0], out var parsed) ? parsed : new Version(0, 0, 0);
        var releases = Releases.Value.Where(release => release.ModuleId == module.ModuleId).ToList();
        var installed = releases.Find(release => release.Version == version);
        var newer = releases.FindAll(release => release.Stream == "public" && release.Version > version);
        // With nothing newer this is the installed release. If that is unknown too, the answer
        // repeats the reported version with the minimum date.
        var latest = newer.MaxBy(static release => release.Version) ?? installed;
        return new
        {
            moduleId = module.ModuleId,
            currentStream = module.Stream,
            currentVersion = module.Version,
            currentVersionReleaseDate = (installed ?? latest)?.Date ?? DateTime.MinValue,
            latestNewerPublicVersion = latest?.Version.ToString() ?? module.Version,
            latestNewerPublicVersionReleaseDate = latest?.Date ?? DateTime.MinValue,
            newerPublicVersionsCount = newer.Count,
            status = installed?.Status ?? 0,
            statusDetails = installed?.Details ?? "",
        };
    }

    private sealed record Report(Module?[] Entries);

    private sealed record Module(string ModuleId, string Version, string Stream);
}
