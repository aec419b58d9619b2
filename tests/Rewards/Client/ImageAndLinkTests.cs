/*
 * Covers the image downloader and the link handler of the rewards client. The constructor serves
 * pictures by the last part of their address, good or damaged, and logs each request, so a missing
 * entry in the log means the client refused the address or used its cache. The base class has
 * started the app by then, and the tests move it forward with App.Run or Until. Link tests compare
 * what was called inside the app with what the device was asked to open.
 */
using System.Net.Http;
using Driftrow.Engine.Graphics;
using Driftrow.Engine.Ui;
using Driftrow.Engine.Web;

namespace Driftrow.Tests;

public sealed class ImageAndLinkTests : RewardsApp
{
    private const string Server = "https://pictures.example/";

    /// <summary>
    /// Names in the order the requests reached the server.
    /// </summary>
    private readonly List<string> downloads = [];

    public ImageAndLinkTests() =>
        Host
            .Current.Get<WebService>()
            .Serve(
                Server,
                async (request, cancel) =>
                {
                    var name = request.RequestUri!.Segments[^1];
                    downloads.Add(name);
                    // Waits an hour on the engine's clock, so in a short run only the client's
                    // cancellation ends the request.
                    if (name == "silent")
                        await Clock.Delay(TimeSpan.FromHours(1), cancel);
                    return new HttpResponseMessage
                    {
                        Content = new ByteArrayContent(
                            name switch
                            {
                                "html" => "<html>Not found</html>"u8.ToArray(),
                                "huge" => Gif(1, side: 60000),
                                "half-png" => new Texture(64, 64).EncodePng()[..^30],
                                "half-gif" => Gif(3)[..^4],
                                "gif" => Gif(150),
                                _ => new Texture(2, 2).EncodePng(),
                            }
                        ),
                    };
                }
            );

    [Fact]
    public void Bad_pictures_are_neither_delivered_nor_cached_and_later_ones_still_load()
    {
        var delivered = new List<ImageDownloader.ImageData>();
        // The empty and the file address never reach the server. "html" is asked for twice because
        // a failure is not cached, while the second "png" gets the very object delivered for the
        // first. "silent" has to time out within the 22 seconds without blocking those after it.
        string[] addresses =
        [
            "",
            Server + "html",
            Server + "silent",
            "file:///etc/hostname",
            Server + "huge",
            Server + "html",
            Server + "png",
            Server + "png",
        ];
        foreach (var address in addresses)
            _ = ImageDownloader.DownloadIconImage(address, delivered.Add);
        App.Run(22);
        Assert.Equal(["html", "silent", "huge", "html", "png"], downloads);
        Assert.Equal(2, delivered.Count);
        Assert.Same(delivered[0], delivered[1]);
    }

    /// <summary>
    /// The beginning of each picture is intact and just the end is missing, 30 bytes of the PNG or
    /// 4 of the GIF. Nothing is delivered, and the second call goes to the server again.
    /// </summary>
    [Theory]
    [InlineData("half-png")]
    [InlineData("half-gif")]
    public void A_picture_that_is_cut_off_is_asked_for_again(string name)
    {
        var delivered = new List<ImageDownloader.ImageData>();
        for (var i = 0; i < 2; i++)
            _ = ImageDownloader.DownloadIconImage(Server + name, delivered.Add);
        App.Run(1);
        Assert.Equal((0, 2), (delivered.Count, downloads.Count));
    }

    /// <summary>
    /// The file has 150 frames: the limit cuts them to 100, and without it all are kept. An
    /// animation fills frames and leaves texture null.
    /// </summary>
    [Theory]
    [InlineData(true, 100)]
    [InlineData(false, 150)]
    public void An_animation_is_limited_and_starts_with_its_second_frame(bool limit, int frames)
    {
        ImageDownloader.ImageData? gif = null;
        _ = ImageDownloader.DownloadIconImage(Server + "gif", image => gif = image, limit);
        Until(() => gif != null);
        Assert.Equal((frames, null), (gif!.frames.Length, gif.texture));
        var view = UiBuilder.Make<RawImage>();
        view.DisplayImageData(gif);
        Until(() => view.Texture != null);
        // The view begins with index 1, not 0.
        Assert.Same(gif.frames[1], view.Texture);
    }

    /// <summary>
    /// What follows the function name becomes its parameter, slashes included: "app/tab/a/b" passes
    /// "a/b", and "app/tab" passes an empty text. A name that is not listed calls nothing. A full
    /// web address is opened even if it ends in app/tab, and a file address does neither.
    /// </summary>
    [Theory]
    [InlineData("app/tab", "", null)]
    [InlineData("app/tab/a/b", "a/b", null)]
    [InlineData("app/Destroy", null, null)]
    [InlineData("https://shop.example/app/tab", null, "https://shop.example/app/tab")]
    [InlineData("file:///bin/sh", null, null)]
    public void A_link_calls_a_listed_function_or_opens_a_web_address(string link, string? parameter, string? opened)
    {
        string? called = null;
        var function = new InternalURLFunction { functionName = "tab" };
        function.function.Add(text => called = text);
        // HandleUrl is static and is not given the handler, so one has to be in the scene before
        // the call.
        new SceneObject("Links").Add<UrlHandler>(handler => handler.internalFunctions = [function]);
        UrlHandler.HandleUrl(link);
        // SingleOrDefault also throws if more than one address was opened.
        Assert.Equal((parameter, opened), (called, Device.Opened.SingleOrDefault()?.AbsoluteUri));
    }

    /// <summary>An animation of one-pixel frames, 0.1 s each.</summary>
    private static byte[] Gif(int frames, ushort side = 1) =>
        [
            .. "GIF89a"u8,
            .. BitConverter.GetBytes(side),
            .. BitConverter.GetBytes(side),
            0x80,
            0,
            0,
            0,
            0,
            0,
            255,
            255,
            255,
            .. Enumerable
                .Repeat(Convert.FromHexString("21F904000A0000002C0000000001000100000202440100"), frames)
                .SelectMany(static frame => frame),
            0x3B,
        ];
}
