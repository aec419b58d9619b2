using System.Net;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Storage;
using Norvella.Assets;
using static Driftrow.Tests.SdkServices.ServicesApp;

namespace Driftrow.Tests.SdkServices;

public sealed class TemporaryResourceTests : IDisposable
{
    private const string Url = "http://127.0.0.1:8080/a.png";
    private const string BasePath = "Temp/a_1485984842";

    private readonly ServicesApp app = new();
    private readonly List<(string Path, string Body)> requests;
    private byte[] body = new Texture(2, 3).EncodePng();
    private HttpStatusCode status = HttpStatusCode.OK;

    public TemporaryResourceTests() => requests = Serve(Url, () => body, "image/png", () => status);

    private static IAssetsService Assets => Core.Assets!;

    private static string[] CachedFiles =>
        Directory.Exists(DataPath("Temp")) ? [.. Directory.GetFiles(DataPath("Temp"), "a_*").Select(Path.GetFileName).Order()!] : [];

    public void Dispose() => app.Dispose();

    [Fact]
    public void Each_version_is_downloaded_once_under_the_same_name()
    {
        Assert.Null(Assets.GetCachedTemporaryResourcePath(Url));
        foreach (var (version, expectedRequests) in new (uint, int)[] { (1, 1), (1, 1), (2, 2), (2, 2), (1, 2) })
        {
            body = [(byte)version];
            var result = Download(version);
            Assert.Equal(
                (true, DataPath(BasePath + ".png"), expectedRequests),
                (result.IsSuccessful, result.DestinationPath, requests.Count)
            );
            Assert.Equal(["a_1485984842.meta", "a_1485984842.png"], CachedFiles);
        }

        Assert.Equal([2], File.ReadAllBytes(Assets.GetCachedTemporaryResourcePath(Url)!));
        Assets.DeleteTemporaryResource(Url);
        Assert.Empty(CachedFiles);
    }

    [Theory]
    [InlineData("image/jpeg", ".jpg")]
    [InlineData("image/png; charset=utf-8", "")]
    [InlineData("application/octet-stream", "")]
    public void A_new_content_type_replaces_the_file_of_the_old_one(string contentType, string extension)
    {
        Download(1);
        Serve(Url, () => body, contentType);
        Assert.Equal(DataPath(BasePath + extension), Download(2).DestinationPath);
        Assert.Equal(2, CachedFiles.Length);
        Assert.True(Assets.IsTemporaryResourceUpToDate(Url, 2));
    }

    [Fact]
    public void Two_downloads_of_one_address_at_once_both_succeed()
    {
        ITextureRequest[] both =
        [
            Assets.LoadTemporaryTexture(Url, 1),
            Assets.LoadTemporaryTexture(Url, 1, TextureFormat.ASTC, 1, linear: true),
        ];
        app.Run(0.3);
        Assert.All(both, request => Assert.Equal((2, 3), (request.LoadedTexture!.Width, request.LoadedTexture.Height)));
        Assert.Single(app.Lines, line => line.Contains("does not support this format"));
    }

    [Fact]
    public void A_cancelled_download_leaves_the_older_copy_and_other_downloads()
    {
        Download(1);
        var cancelled = Assets.LoadTemporaryTexture(Url, 2);
        cancelled.CancelDownload();
        app.Run(0.3);
        Assert.True(Assets.IsTemporaryResourceUpToDate(Url, 1));

        var other = Assets.LoadTemporaryTexture(Url, 2);
        cancelled = Assets.LoadTemporaryTexture(Url, 2);
        cancelled.CancelDownload();
        app.Run(0.3);
        Assert.Equal((true, false), (other.IsSuccessful, cancelled.IsSuccessful));
        Assert.True(Assets.IsTemporaryResourceUpToDate(Url, 2));
    }

    [Theory]
    [InlineData(HttpStatusCode.ServiceUnavailable, 500)]
    [InlineData(HttpStatusCode.NotFound, 400)]
    public void A_failed_download_reports_its_status_and_removes_the_older_copy(HttpStatusCode answer, int code)
    {
        Download(1);
        status = answer;
        var result = Download(2);
        Assert.Equal((false, code), (result.IsSuccessful, result.StatusCode));
        Assert.Empty(CachedFiles);
    }

    [Fact]
    [ExpectsError("Requested texture cannot be loaded", "Invalid url", "Could not create meta file")]
    public void Failures_are_never_reported_as_success()
    {
        body = "<html>"u8.ToArray();
        var picture = Assets.LoadTemporaryTexture(Url, 1);
        app.Run(0.3);
        Assert.Equal((true, false, 200), (picture.IsDone, picture.IsSuccessful, picture.StatusCode));
        Assert.Equal("Request failed during processing.", Download(1, url: "").Error);

        Assets.DeleteTemporaryResource(Url);
        Directory.CreateDirectory(DataPath(BasePath + ".meta"));
        var unsaved = Download(1);
        Assert.Equal((false, 100), (unsaved.IsSuccessful, unsaved.StatusCode));
        Assert.False(Assets.IsTemporaryResourceUpToDate(Url, 1));
    }

    [Theory]
    [InlineData("html")]
    [InlineData("empty")]
    [InlineData("half")]
    [ExpectsError("Requested texture cannot be loaded")]
    public void A_picture_that_cannot_be_decoded_whole_fails_and_is_asked_for_again(string answer)
    {
        var whole = new Texture(64, 64, [.. Enumerable.Range(0, 64 * 64).Select(static i => (uint)i * 2654435761)]).EncodePng();
        body = answer switch
        {
            "html" => "<html>"u8.ToArray(),
            "half" => whole[..(whole.Length / 2)],
            _ => [],
        };
        if (answer == "empty")
            status = HttpStatusCode.NoContent;
        var broken = Assets.LoadTemporaryTexture(Url, 1);
        app.Run(0.3);
        Assert.Equal((true, false), (broken.IsDone, broken.IsSuccessful));
        Assert.Empty(CachedFiles);

        body = whole;
        status = HttpStatusCode.OK;
        var next = Assets.LoadTemporaryTexture(Url, 1);
        app.Run(0.3);
        Assert.True(next.IsSuccessful);
    }

    [Theory]
    [InlineData("garbage")]
    [InlineData("[1,2]")]
    [InlineData("""{"fileVersion":"x"}""")]
    [InlineData("""{"fileVersion":1,"fileExtension":"/../../lastPatch.json"}""")]
    public void A_damaged_meta_file_is_deleted_and_the_sdk_starts(string text)
    {
        Download(1);
        File.WriteAllText(DataPath(BasePath + ".meta"), text);
        app.Restart();
        Assert.Empty(CachedFiles);
        Assert.False(Assets.IsTemporaryResourceUpToDate(Url, 0));
    }

    [Fact]
    public void A_file_expires_a_week_after_its_last_use()
    {
        Download(1);
        app.Restart(away: TimeSpan.FromDays(6));
        Assert.True(Download(1).IsSuccessful);
        app.Restart(away: TimeSpan.FromDays(6));
        Assert.NotEmpty(CachedFiles);
        app.Restart(away: TimeSpan.FromDays(2));
        Assert.Empty(CachedFiles);
    }

    [Fact]
    public void A_run_that_ends_before_the_meta_file_is_written_leaves_nothing_cached()
    {
        Assets.DownloadTemporaryResource(Url, 1, null, null, null);
        app.Restart();
        Assert.False(Assets.IsTemporaryResourceUpToDate(Url, 1));
    }

    [Fact]
    public void The_start_deletes_the_unfinished_download_of_a_killed_run_but_not_one_under_way()
    {
        using var underWay = new SafeFile(ServicesApp.DataPath("Temp/b_2"));
        var leftover = ServicesApp.DataPath($"Temp/a_1.7.{Guid.Empty:N}.part");
        File.WriteAllText(leftover, "half a film");
        app.Restart();
        Assert.False(File.Exists(leftover));
        Assert.True(File.Exists(underWay.Content.Name));
    }

    private IAssetFileDownloadRequest Download(uint version, string url = Url)
    {
        var results = new List<IAssetFileDownloadRequest>();
        Assets.DownloadTemporaryResource(url, version, null, results.Add, results.Add);
        app.Run(0.3);
        return Assert.Single(results);
    }
}
