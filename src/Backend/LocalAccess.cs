using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Security.Cryptography;

namespace Driftrow.Backend;

/// <summary>
/// Keeps out the other users of this computer, who can reach the port too. The app and its browser pages send a cookie with a key that is
/// drawn at each start. The browser gets it for a ticket that works once, because others can read the command line that opens the browser.
/// </summary>
public sealed class LocalAccess
{
    private const string CookieName = "driftrow";
    private const string TicketFolder = "open";

    private readonly string key = NewSecret();
    private readonly ConcurrentDictionary<string, Ticket> tickets = new();

    /// <summary>The Cookie header of the app's own requests.</summary>
    public string Cookie => $"{CookieName}={key}";

    /// <summary>Returns a path that lets one browser in and redirects it to the given path.</summary>
    public string IssueTicket(string path)
    {
        var name = NewSecret();
        tickets[name] = new Ticket(path);
        return $"/{TicketFolder}/{name}";
    }

    internal Task HandleAsync(HttpContext context, RequestDelegate next)
    {
        var response = context.Response;
        var isKnown = HasKey(context.Request);
        // A browser that is in may open the same ticket again.
        if (FindTicket(context.Request.Path) is { } ticket && (ticket.TryUse() || isKnown))
        {
            response.Cookies.Append(CookieName, key, new CookieOptions { HttpOnly = true, SameSite = SameSiteMode.Lax });
            response.Redirect(ticket.Path);
            return Task.CompletedTask;
        }

        if (isKnown)
            return next(context);
        response.StatusCode = StatusCodes.Status403Forbidden;
        return response.WriteAsync("Open this page from the game, in a browser that accepts cookies.");
    }

    private static string NewSecret() => RandomNumberGenerator.GetHexString(32, lowercase: true);

    private Ticket? FindTicket(PathString path) =>
        path.Value?.Split('/') is ["", TicketFolder, var name] ? tickets.GetValueOrDefault(name) : null;

    private bool HasKey(HttpRequest request) =>
        request.Cookies[CookieName] is { } sent
        && CryptographicOperations.FixedTimeEquals(MemoryMarshal.AsBytes(sent.AsSpan()), MemoryMarshal.AsBytes(key.AsSpan()));

    private sealed class Ticket(string path)
    {
        private int isUsed;

        public string Path => path;

        public bool TryUse() => Interlocked.Exchange(ref isUsed, 1) == 0;
    }
}
