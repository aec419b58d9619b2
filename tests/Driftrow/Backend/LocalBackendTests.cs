/*
 * Exercises the local backend with two sample services, through web calls made inside a headless
 * app. StartBackend registers the services and keeps the first in one, whose state, delay and
 * folder the tests change. Send steps the app once, which is enough for a call without delay to
 * finish, so most results can be read at once. Tests that replace the app must call StartBackend
 * again, since the new app starts without these services.
 */
using System.IO;
using System.Net;
using System.Net.Http;
using System.Threading.Tasks;
using Driftrow.Backend;
using Driftrow.Engine;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Storage;
using Driftrow.Engine.Web;

namespace Driftrow.Tests.Backend;

public sealed class LocalBackendTests : IDisposable
{
    private HeadlessApp app = new();
    private SampleService one = null!;

    public LocalBackendTests() => StartBackend();

    public void Dispose() => app.Dispose();

    /// <summary>
    /// The echo text lists the service, the method and the Authorization header. A redirect turns
    /// POST into GET, and one to another host also drops the header, hence "two GET" without the
    /// key. A doubled slash in the path stays a path on the first host.
    /// </summary>
    [Theory]
    [InlineData("https://one.example/echo", WebResult.Success, "one POST key")]
    [InlineData("https://one.example/go?to=/echo", WebResult.Success, "one GET key")]
    [InlineData("https://one.example/go?to=https://two.example/echo", WebResult.Success, "two GET")]
    [InlineData("https://one.example/go?to=/loop", WebResult.ConnectionError, "")]
    [InlineData("https://one.example//two.example/echo", WebResult.ProtocolError, "")]
    [InlineData("https://three.example/echo", WebResult.ConnectionError, "")]
    public void Fixed_addresses_reach_their_service_within_one_step(string address, WebResult result, string text)
    {
        var call = Send(new WebCall(address, "POST") { Headers = { ["Authorization"] = "key" } });
        Assert.Equal((result, text), (call.Result, call.Text));
    }

    /// <summary>
    /// The file and plain http targets are not followed even though following is switched on.
    /// </summary>
    [Theory]
    [InlineData("/echo", false, "https://one.example/echo")]
    [InlineData("file:///etc/hostname", true, "file:///etc/hostname")]
    [InlineData("http://two.example/echo", true, "http://two.example/echo")]
    public void Unwanted_and_unsafe_redirects_are_reported_instead_of_followed(string target, bool follows, string reported)
    {
        var call = Send(new WebCall($"https://one.example/go?to={target}") { FollowsRedirects = follows });
        // A relative target is reported as an absolute address on the host that sent it.
        Assert.Equal((302, reported), (call.Status, call.RedirectAddress?.AbsoluteUri));
    }

    [Fact]
    public void Switches_make_one_service_absent_failing_or_slow()
    {
        // An absent service looks like a failed connection, while a failing one answers with
        // status 500.
        one.State = ServiceState.Absent;
        Assert.Equal(WebResult.ConnectionError, Get("https://one.example/echo").Result);
        Assert.Equal(200, Get("https://two.example/echo").Status);
        one.State = ServiceState.Failing;
        Assert.Equal(500, Get("https://one.example/echo").Status);
        one.State = ServiceState.Up;
        one.Delay = TimeSpan.FromSeconds(5);
        var slow = Get("https://one.example/echo");
        app.Run(4.8);
        // One step and 4.8 seconds stay below the delay of 5 seconds; the next 0.3 seconds pass
        // it.
        Assert.False(slow.IsDone);
        app.Run(0.3);
        Assert.Equal(200, slow.Status);
    }

    [Fact]
    public void A_call_sent_at_quit_is_stored_and_the_clock_follows_the_app()
    {
        _ = new WebCall("https://one.example/notes?text=it's", "POST").Send();
        Assert.Equal(200, Get("https://one.example/time").Status);
        // No step follows, so this call is still under way when the app restarts.
        _ = new WebCall("https://one.example/notes?text=last", "POST").Send();
        // The restart moves the app's clock by three days. The fixed date expected below holds
        // because the service takes its time from the app and not from the machine.
        app = app.Restart(TimeSpan.FromDays(3));
        StartBackend();
        Assert.Equal("it's|last", Get("https://one.example/notes").Text);
        Assert.Equal("2026-06-04", Get("https://one.example/time").Text);
    }

    [Theory]
    [InlineData("a.html", 200)]
    [InlineData("..%2Fsecret.txt", 404)]
    [InlineData("..%5Csecret.txt", 404)]
    [InlineData("/etc/hostname", 404)]
    public void Files_are_served_only_from_their_folder(string path, int status)
    {
        // The file really exists one level above the served folder, so a path that climbed out
        // would find it and return 200 instead of 404.
        File.WriteAllText(Path.Combine(one.StorageFolder, "secret.txt"), "secret");
        File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(one.StorageFolder, "files")).FullName, "a.html"), "page");
        var call = Get($"https://one.example/files/{path}");
        Assert.Equal(status, call.Status);
        if (status == 200)
            Assert.Equal(("page", "text/html"), (call.Text, call.ResponseHeaders["Content-Type"]));
    }

    /// <summary>
    /// The answer "one GET" is 7 bytes long: a limit of 7 still lets it through, and 6 fails the
    /// call.
    /// </summary>
    [Theory]
    [InlineData(7, WebResult.Success)]
    [InlineData(6, WebResult.DataError)]
    public void A_body_above_the_limit_fails_the_call(int limit, WebResult result) =>
        Assert.Equal(result, Send(new WebCall("https://one.example/echo") { MaxBodyBytes = limit }).Result);

    [Fact]
    public void Only_the_browser_that_the_app_opened_gets_in()
    {
        // Inside a frame, as in the game: the test runner's own context would resume the opening on another thread.
        MainThread.Post(static () => Links.Open("https://one.example/go?to=https://two.example/echo"));
        app.Step(3);
        // The recording device notes the opened link, so the test can play the browser itself.
        var link = Assert.Single(((RecordingDevice)app.Host.Platform.Device).Opened);
        // The local address carries the service's host as the first part of its path.
        var page = new Uri(link, "/two.example/echo");
        // Each handler has its own cookie container, so the two clients behave like separate
        // browsers.
        using var browser = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        Assert.Equal((HttpStatusCode.OK, "two GET"), Browse(browser, link));
        Assert.Equal((HttpStatusCode.OK, "two GET"), Browse(browser, page));
        // The first browser may use the link again, yet the same link is refused to the second
        // client below.
        Assert.Equal((HttpStatusCode.OK, "two GET"), Browse(browser, link));
        using var neighbour = new HttpClient(new SocketsHttpHandler { UseProxy = false });
        Assert.Equal(HttpStatusCode.Forbidden, Browse(neighbour, link).Status);
        Assert.Equal(HttpStatusCode.Forbidden, Browse(neighbour, page).Status);
        // Even the admitted browser is turned away when its Host header names another host.
        browser.DefaultRequestHeaders.Host = "attacker.test";
        Assert.Equal(HttpStatusCode.MisdirectedRequest, Browse(browser, page).Status);
    }

    [Fact]
    public void Calls_fail_at_once_when_the_backend_cannot_start()
    {
        var root = Folders.Temporary().Cache;
        File.WriteAllText(
            Path.Combine(Directory.CreateDirectory(Path.Combine(root, "Backend")).FullName, "switches.json"),
            "{\n\"nine\": {}}"
        );
        app.Dispose();
        app = new HeadlessApp(null, new HostPlatform { Folders = new Folders(root, root) });
        StartBackend();
        var lines = new List<string>();
        // Attached after StartBackend has returned, so the line caught here was logged later, and
        // just once for two failing calls.
        app.Host.Log.Logged += (text, _, _) => lines.Add(text);
        Assert.Equal(WebResult.ConnectionError, Get("https://one.example/echo").Result);
        Assert.Equal(WebResult.ConnectionError, Get("https://two.example/echo").Result);
        Assert.EndsWith("switches.json:2: unknown service 'nine'", Assert.Single(lines));
    }

    /// <summary>
    /// Runs on the thread pool, so that blocking on Result does not hold up the continuations of
    /// the awaits.
    /// </summary>
    private static (HttpStatusCode Status, string Text) Browse(HttpClient browser, Uri link) =>
        Task.Run(async () =>
        {
            using var response = await browser.GetAsync(link);
            return (response.StatusCode, await response.Content.ReadAsStringAsync());
        }).Result;

    /// <summary>
    /// Creates new service objects on each call, so one must not be kept from before a restart.
    /// </summary>
    private void StartBackend() =>
        LocalBackend.Start(options => [one = new SampleService(options, "one"), new SampleService(options, "two")]);

    private WebCall Get(string address) => Send(WebCall.Get(address));

    /// <summary>
    /// A call to a delayed service is returned unfinished; the caller then has to run the app on.
    /// </summary>
    private WebCall Send(WebCall call)
    {
        call.Send();
        app.Step();
        return call;
    }
}
