/*
 * Sends web calls to a server that lives inside the test and checks what each call reports at its
 * end. The constructor registers a handler for one address, which notes every request and answers
 * by path: /slow waits, /missing gives 404, and others succeed. Finish sends a call and runs the
 * app until it is done, so that a test can read the result in one line.
 */
using System.IO;
using System.Net;
using System.Net.Http;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Web;

namespace Driftrow.Tests.Web;

public sealed class WebTests : IDisposable
{
    private readonly HeadlessApp app = new();
    private readonly List<string> asked = [];

    public WebTests() =>
        app
            .Host.Get<WebService>()
            .Serve(
                "https://server.test/",
                async (request, cancel) =>
                {
                    // One entry per request, such as "PATCH /me X-Id=7 application/json". Single
                    // throws if a header has more than one value.
                    asked.Add(
                        $"{request.Method} {request.RequestUri!.PathAndQuery} "
                            + string.Join('|', request.Headers.Select(static h => $"{h.Key}={h.Value.Single()}"))
                            + $" {request.Content?.Headers.ContentType}"
                    );
                    // The wait ends early when the call's token is cancelled.
                    if (request.RequestUri.AbsolutePath == "/slow")
                        await Clock.Delay(TimeSpan.FromSeconds(5), cancel);
                    var status = request.RequestUri.AbsolutePath == "/missing" ? HttpStatusCode.NotFound : HttpStatusCode.OK;
                    // The request's own body comes back as the answer, and "hello" stands in when
                    // there is none. This is how a test sees that a body arrived.
                    return new HttpResponseMessage(status) { Content = request.Content ?? new StringContent("hello") };
                }
            );

    public void Dispose() => app.Dispose();

    [Theory]
    [InlineData("https://server.test/page", WebResult.Success, 200, "hello")]
    [InlineData("https://server.test/missing", WebResult.ProtocolError, 404, "hello")]
    [InlineData("https://elsewhere.test/", WebResult.ConnectionError, 0, "")]
    [InlineData("ftp://server.test/", WebResult.ConnectionError, 0, "")]
    [InlineData("file:///etc/hostname", WebResult.DataError, 0, "")]
    public void Every_outcome_is_told(string address, WebResult result, int status, string body)
    {
        var call = Finish(WebCall.Get(address));
        // A call that got no answer has status 0 and an empty text, while a 404 keeps the body
        // that came with it.
        Assert.Equal((result, status, body), (call.Result, call.Status, call.Text));
        Assert.Equal(result == WebResult.Success, call.Error.Length == 0);
    }

    [Fact]
    public void Body_method_and_headers_reach_the_server()
    {
        var call = new WebCall("https://server.test/me", "PATCH")
        {
            Body = "{}"u8.ToArray(),
            ContentType = "application/json",
            Headers = { ["X-Id"] = "7" },
        };
        Assert.Equal("{}", Finish(call).Text);
        Assert.Equal(["PATCH /me X-Id=7 application/json"], asked);
    }

    [Fact]
    public void Time_out_and_cancel_end_a_call()
    {
        // Its 2 seconds run out before the server's 5, but not within the 1.5 that are run first.
        var slow = new WebCall("https://server.test/slow") { Timeout = TimeSpan.FromSeconds(2) };
        slow.Send();
        app.Run(1.5);
        Assert.False(slow.IsDone);
        Finish(slow);
        Assert.True(slow.IsTimedOut);
        var left = WebCall.Get("https://server.test/slow");
        left.Send();
        // One step lets the call get under way before it is cancelled.
        app.Step();
        left.Cancel();
        // Finish calls Send again here, and the call must still count as cancelled.
        Assert.True(Finish(left).IsCancelled);
        // Without a limit of its own, a call outlasts the 5 seconds.
        Assert.Equal(WebResult.Success, Finish(WebCall.Get("https://server.test/slow")).Result);
    }

    [Fact]
    public void A_download_replaces_its_file_only_when_whole()
    {
        // The test does not make the folder "sub", so the download has to.
        var path = Path.Combine(AppInfo.PersistentDataPath, "sub", "file.txt");
        Assert.Equal(WebResult.Success, Finish(WebCall.Download("https://server.test/page", path)).Result);
        Assert.Equal(WebResult.ProtocolError, Finish(WebCall.Download("https://server.test/missing", path)).Result);
        Assert.Equal("hello", File.ReadAllText(path));
        // Only the file itself may be left in the folder, with no remains of the failed download.
        Assert.Single(Directory.GetFiles(Path.GetDirectoryName(path)!));
        Assert.Equal("hello", Finish(WebCall.Get(new Uri(path).AbsoluteUri)).Text);
    }

    private WebCall Finish(WebCall call)
    {
        call.Send();
        // RunUntil gives false if the call is not done in its time, which fails the test here.
        Assert.True(app.RunUntil(() => call.IsDone));
        return call;
    }
}
