/*
 * Runs web requests and file downloads inside an SdkApp, with the answers made in the process
 * instead of on a network. A test creates its SdkApp first and then calls Serve, which registers
 * an answer with the WebService of the current Host. Nothing completes by itself: the test steps
 * the app, or runs it until a flag turns true, and then checks the outcome. The download tests
 * also look at the cache folder, because a failed download must leave no file of its own there.
 * Answer maps a page name to a response, and SilentStream supplies the body that never ends.
 */
using System.IO;
using System.Net;
using System.Net.Http;
using System.Threading.Tasks;
using Driftrow.Engine;
using Driftrow.Engine.Web;
using Norvella.Serialization.Json;
using Norvella.Utility;
using Norvella.Web;
using WebRequest = Norvella.Web.WebRequest;

namespace Driftrow.Tests.Sdk;

public sealed class WebTests
{
    private const string Server = "https://files.example/";

    [Fact]
    [ExpectsError("Remote Config failed", "Remote configuration has not been started", "OnFetchFailed")]
    public void A_request_tells_its_outcome_on_the_main_thread()
    {
        using var app = new SdkApp();
        Assert.True(Norvella.Core.IsInitialized);
        var seen = "";
        Serve(async request =>
        {
            seen = $"{request.Method} {request.RequestUri} {request.Headers.UserAgent} {await request.Content!.ReadAsStringAsync()}";
            return new HttpResponseMessage(HttpStatusCode.NotFound) { Content = new StringContent("no such page") };
        });
        // The Dictionary is sent as a JSON body, which also makes the request a POST: the server
        // sees {"a":1}.
        var request = new WebRequest(Server + "page", JsonPayload.CreatePostFromObject(new Dictionary<string, int> { ["a"] = 1 }))
        {
            DispatchEventsInMainThread = true,
        };
        request.SetRequestHeader("User-Agent", "Driftrow");
        var steps = new List<string>();
        request.Failed += () => steps.Add($"failed {ThreadUtility.IsMainThread}");
        request.Executed += () => steps.Add("executed");
        request.Send(() => steps.Add("called"));
        app.Step(2);

        // The order is part of the check: Failed comes first, then Executed, then the callback
        // given to Send. A 404 raises Failed, and Executed is still raised after it.
        Assert.Equal(["failed True", "executed", "called"], steps);
        Assert.Equal("POST https://files.example/page Driftrow {\"a\":1}", seen);
        // An error status still yields a Response with its code and text; only success tells it
        // from a good answer.
        Assert.Equal((404, "no such page", false), (request.Response!.code, request.Response.Text, request.Response.success));
        // FullUrl escapes the values, so the space becomes %20, and it keeps a parameter with an
        // empty value as "b=".
        Assert.Equal(
            "https://x/?a=x%20y&b=",
            new WebRequest("https://x/", new Dictionary<string, string> { ["a"] = "x y", ["b"] = "" }).FullUrl
        );
    }

    [Fact]
    [ExpectsError("InvalidDataException")]
    public void An_answer_that_cannot_be_unpacked_is_a_failure()
    {
        using var app = new SdkApp();
        // The header promises gzip but the body is plain text, so the status arrives well and
        // unpacking fails afterwards. That is why the expected response has code 200 together with
        // success false and no text.
        var content = new StringContent("not packed") { Headers = { ContentEncoding = { "gzip" } } };
        Serve(_ => Task.FromResult(new HttpResponseMessage { Content = content }));
        var request = new WebRequest(Server, parameters: null);
        var isOver = false;
        request.Send(() => isOver = true);

        Assert.True(app.RunUntil(() => isOver));
        Assert.Equal((false, 200, null), (request.Response!.success, request.Response.code, request.Response.Text));
    }

    /// <summary>
    /// The content column is what the file holds at the end, and null means that there is no file.
    /// The "good" page appears twice: without a file it is saved as "whole", and with one the
    /// download ends as FileAlreadyExist and "old" stays. The last two addresses lie outside
    /// Server, by host or by scheme.
    /// </summary>
    [Theory]
    [InlineData(Server + "good", false, FileDownloaderStatusCode.Success, "whole")]
    [InlineData(Server + "good", true, FileDownloaderStatusCode.FileAlreadyExist, "old")]
    [InlineData(Server + "broken", false, FileDownloaderStatusCode.UnknownError, null)]
    [InlineData(Server + "busy", false, FileDownloaderStatusCode.ServerError, null)]
    [InlineData(Server + "silent", false, FileDownloaderStatusCode.Timeout, null)]
    [InlineData("http://nowhere.example/x", false, FileDownloaderStatusCode.BadWebRequest, null)]
    [InlineData("ftp://files.example/x", false, FileDownloaderStatusCode.BadWebRequest, null)]
    public void A_download_leaves_a_whole_file_or_none(string address, bool isThere, int status, string? content)
    {
        using var app = new SdkApp();
        Serve(request => Task.FromResult(Answer(request.RequestUri!.Segments[^1])));
        if (isThere)
            FileUtility.WriteTextFile("old", "file", TargetDirectory.Cache);
        var download = new FileDownloadRequest(address, "file", TargetDirectory.Cache, timeout: 2000);
        var ends = 0;
        // Counts the calls instead of setting a flag, so that a second Executed for the same
        // download would fail the test.
        download.Executed += () => ends++;

        download.StartDownload();
        Assert.True(app.RunUntil(() => download.Completed));

        Assert.Equal((status, 1), (download.StatusCode, ends));
        Assert.Equal(content, FileUtility.ReadTextFile("file", TargetDirectory.Cache));
        // Counts the files because a partial file left beside the target would not show up when
        // only "file" is read.
        Assert.Equal(content == null ? 0 : 1, Directory.GetFiles(AppInfo.CachePath).Length);
    }

    /// <summary>
    /// Each row ends without a new file for a different reason: a 304, a 302 whose response names
    /// no Location, and a file name that is too long.
    /// </summary>
    [Theory]
    [InlineData("unchanged", "file", 400)]
    [InlineData("moved", "file", 400)]
    [InlineData("good", "", 100)]
    public void A_download_without_a_new_file_keeps_the_old_one(string page, string name, int status)
    {
        using var app = new SdkApp();
        Serve(_ => Task.FromResult(Answer(page)));
        // The longest name that a disk takes leaves no room for the name of the partial file beside it.
        if (name == "")
            name = new string('x', 250);
        // An error names the path, which must not pass for a full disk.
        var path = Path.Combine(Directory.CreateDirectory(Path.Combine(AppInfo.CachePath, "space left")).FullName, name);
        File.WriteAllText(path, "old");
        // Without OverwriteIfExists the existing file could end the download before the server is
        // asked, and the test would not reach the failure it is about.
        var download = new FileDownloadRequest(Server + page, path) { OverwriteIfExists = true };

        download.StartDownload();

        Assert.True(app.RunUntil(() => download.Completed));
        Assert.Equal((status, "old"), (download.StatusCode, File.ReadAllText(path)));
    }

    [Fact]
    public void A_download_can_be_cancelled()
    {
        using var app = new SdkApp();
        Serve(_ => Task.FromResult(Answer("silent")));
        var download = new FileDownloadRequest(Server + "silent", TargetDirectory.Cache);
        download.StartDownload();
        // One step lets the download begin. It cannot complete, since the body of "silent" never
        // delivers anything.
        app.Step();
        Assert.False(download.Completed);

        download.CancelDownload();

        // The cancellation is not expected to take effect within the call, so the app runs on
        // until the download reports its end.
        Assert.True(app.RunUntil(() => download.Completed));
        Assert.Equal((FileDownloaderStatusCode.WebRequestCanceled, "Request has been cancelled."), (download.StatusCode, download.Error));
        Assert.Empty(Directory.GetFiles(AppInfo.CachePath));
    }

    [Fact]
    public void Names_from_a_server_stay_in_their_folder()
    {
        using var app = new SdkApp();
        // The name of the file comes from the address here, so ".." would lead out of the cache
        // folder. The constructor throws, before any download starts.
        Assert.Throws<UnauthorizedAccessException>(() => new FileDownloadRequest(Server + "..", TargetDirectory.Cache));
        // Writing reports a bad path by returning false, where the download request throws. What
        // counts is where the path ends: "a/../b/inside" passes because it resolves to "b/inside",
        // still within the folder.
        Assert.False(FileUtility.WriteTextFile("x", "../outside", TargetDirectory.Cache));
        Assert.False(FileUtility.WriteTextFile("x", "/outside", TargetDirectory.Cache));
        Assert.True(FileUtility.WriteTextFile("x", "a/../b/inside", TargetDirectory.Cache));
        Assert.Equal("x", FileUtility.ReadTextFile("b/inside", TargetDirectory.Cache));
    }

    /// <summary>
    /// Covers the addresses under Server and drops the second argument, so an answer made here does
    /// not see the cancellation itself.
    /// </summary>
    private static void Serve(Func<HttpRequestMessage, Task<HttpResponseMessage>> answer) =>
        Host.Current.Get<WebService>().Serve(Server, (request, _) => answer(request));

    /// <summary>
    /// A response built without a status is a 200. The default arm announces 5 bytes and delivers
    /// 2, so the body breaks off 3 bytes short after a good status.
    /// </summary>
    private static HttpResponseMessage Answer(string page) =>
        page switch
        {
            "good" => new HttpResponseMessage { Content = new StringContent("whole") },
            "unchanged" => new HttpResponseMessage(HttpStatusCode.NotModified),
            "moved" => new HttpResponseMessage(HttpStatusCode.Found) { Content = new StringContent("elsewhere") },
            "busy" => new HttpResponseMessage(HttpStatusCode.ServiceUnavailable) { Content = new StringContent("busy") },
            "silent" => new HttpResponseMessage { Content = new StreamContent(new SilentStream()) },
            _ => new HttpResponseMessage { Content = new StreamContent(new MemoryStream([1, 2])) { Headers = { ContentLength = 5 } } },
        };

    /// <summary>An answer that has begun and never goes on.</summary>
    private sealed class SilentStream : MemoryStream
    {
        /// <summary>
        /// Waits a day on the Clock, so in a test only the cancellation token ends the read.
        /// Returning 0 at once would mean the end of the stream, and the answer would count as
        /// complete.
        /// </summary>
        public override async ValueTask<int> ReadAsync(Memory<byte> buffer, System.Threading.CancellationToken cancellationToken = default)
        {
            await Clock.Delay(TimeSpan.FromDays(1), cancellationToken);
            return 0;
        }
    }
}
