/*
 * Registers a handler with the host's web service and answers from a table of request lines. A
 * request is recorded first and then gets the override, the answer for its line, or an empty
 * object, in that order. Because the constructor uses the current host, it must run once the host
 * exists and before the client sends anything.
 */
using System.Net;
using System.Net.Http;
using System.Threading;
using Driftrow.Engine.Web;

namespace Driftrow.Tests;

/// <summary>Answers the rewards API in place of the backend, and remembers what was sent.</summary>
public sealed class ScriptedApi
{
    public const string Tokens = """{"accessToken":"access-1","refreshToken":"refresh-1"}""";

    private readonly List<Sent> sent = [];
    private readonly Dictionary<string, Func<CancellationToken, Task<HttpResponseMessage>>> answers = [];

    /// <param name="start">The addresses to answer; the whole API unless given.</param>
    public ScriptedApi(string? start = null)
    {
        var root = KyrraSettings.baseUrl;
        // Gives the client a user, without which a login would not complete.
        Answer("GET Users/Me", """{"id":"u1","role":"GUEST","balance":10}""");
        Host.Current.Get<WebService>()
            .Serve(
                start ?? root,
                async (request, cancel) =>
                {
                    // Only the root is cut off, so a query stays part of the line and must be in
                    // the key too.
                    var line = $"{request.Method} {request.RequestUri!.AbsoluteUri.Replace(root, "")}";
                    var body = request.Content == null ? "" : await request.Content.ReadAsStringAsync(cancel);
                    // Recorded before the reply, so requests that hang or fail count as well. The
                    // lock guards against requests that overlap.
                    lock (sent)
                        sent.Add(new Sent(line, body, request.Headers.Authorization?.Parameter, Clock.Realtime));
                    return await (Override ?? answers.GetValueOrDefault(line) ?? Reply("{}"))(cancel);
                }
            );
    }

    /// <summary>Answers every request, whatever its path.</summary>
    public Func<CancellationToken, Task<HttpResponseMessage>>? Override { get; set; }

    public List<Sent> All
    {
        // Hands out a copy, which later requests do not change while a test reads it.
        get
        {
            lock (sent)
                return [.. sent];
        }
    }

    /// <summary>
    /// Builds a new response for each request, since a caller may dispose of the one it gets.
    /// </summary>
    public static Func<CancellationToken, Task<HttpResponseMessage>> Reply(string body, int status = 200, double delay = 0) =>
        async cancel =>
        {
            if (delay > 0)
                await Clock.Delay(TimeSpan.FromSeconds(delay), cancel);
            return new HttpResponseMessage((HttpStatusCode)status) { Content = new StringContent(body) };
        };

    /// <param name="line">Verb and path, as in "GET shop".</param>
    public void Answer(string line, string body, int status = 200, double delay = 0) => answers[line] = Reply(body, status, delay);

    public List<Sent> To(string line) => All.FindAll(request => request.Line == line);

    public sealed record Sent(string Line, string Body, string? Token, double Time);
}
