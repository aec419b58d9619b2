using System.Net;
using System.Net.Http;
using System.Threading;
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Web;

namespace Driftrow.Tests.Sdk;

/// <summary>
/// Answers the requests to <see cref="Address"/> by a script with one word for each: a status, "302>address" for a redirect,
/// "down" for no connection, "silent" for no answer. The last word repeats.
/// </summary>
internal sealed class ScriptedServer
{
    public const string Address = "https://scripted.example";

    private readonly string[] script;
    private readonly List<(double Time, string Path)> requests = [];

    public ScriptedServer(string script)
    {
        this.script = script.Split(' ');
        Host.Current.Get<WebService>().Serve(Address, Answer);
    }

    public string Body { get; set; } = "body";

    public List<string> Paths => requests.ConvertAll(request => request.Path);

    /// <summary>When each request came, in whole seconds after the first.</summary>
    public string Times => string.Join(' ', requests.Select(request => (int)(request.Time - requests[0].Time)));

    private async Task<HttpResponseMessage> Answer(HttpRequestMessage request, CancellationToken cancel)
    {
        string[] step;
        lock (requests)
        {
            step = script[Math.Min(requests.Count, script.Length - 1)].Split('>');
            requests.Add((Clock.Realtime, request.RequestUri!.PathAndQuery));
        }

        if (step[0] == "silent")
            await Clock.Delay(Timeout.InfiniteTimeSpan, cancel);
        if (!int.TryParse(step[0], out var status))
            throw new HttpRequestException(HttpRequestError.ConnectionError, "down");
        var response = new HttpResponseMessage((HttpStatusCode)status) { Content = new StringContent(Body) };
        if (step is [_, var location])
            response.Headers.TryAddWithoutValidation("Location", location);
        return response;
    }
}
