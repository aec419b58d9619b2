/*
 * Offers small routes that make the backend's frame visible from outside: its clock, request
 * headers, redirects, a database and a folder of files. The name given to the constructor also
 * forms the host, so several of these services can run side by side, and /echo tells which one
 * answered.
 */
using Driftrow.Backend;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Mvc;
using Microsoft.AspNetCore.Routing;

namespace Driftrow.Tests.Backend;

/// <summary>A service with a route for each thing that the backend's frame offers.</summary>
internal sealed class SampleService : BackendService
{
    private readonly Driftrow.Backend.Data.Database database;

    public SampleService(BackendOptions options, string name)
        : base(options, name, $"{name}.example") =>
        database = CreateDatabase("CREATE TABLE IF NOT EXISTS notes (text TEXT NOT NULL UNIQUE)");

    protected override void MapRoutes(IEndpointRouteBuilder routes)
    {
        routes.MapGet("/time", () => $"{Time.GetUtcNow():yyyy-MM-dd}");
        routes.Map("/echo", (HttpRequest request) => $"{Name} {request.Method} {request.Headers.Authorization}".Trim());
        routes.Map("/go", (string to) => Results.Redirect(to));
        // The relative address leads back to this route, so following it never ends.
        routes.Map("/loop", () => Results.Redirect("loop"));
        routes.MapGet("/notes", () => string.Join('|', database.Query($"SELECT text FROM notes", static row => row.GetString(0))));
        // The notes are unique, so a repeated text makes its insert fail inside the transaction
        // that holds all notes of the request.
        routes.MapPost(
            "/notes",
            ([FromQuery] string[] text) =>
                database.InTransaction(() => text.Sum(note => database.Execute($"INSERT INTO notes VALUES ({note})")))
        );
        routes.MapFiles("/files", System.IO.Path.Combine(StorageFolder, "files"));
    }
}
