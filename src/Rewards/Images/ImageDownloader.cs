using System.IO;
using Driftrow.Engine.Web;

/// <summary>Downloads the images of server records, one at a time, and caches them for the rest of the run.</summary>
public static class ImageDownloader
{
    private const int FrameLimit = 100;
    private const int MaxBytes = 8 * 1024 * 1024;
    private const int GifSignatureSearchBytes = 50;

    private static readonly TimeSpan timeout = TimeSpan.FromSeconds(20);
    private static readonly PerHost<Dictionary<string, ImageData>> imageCache = new(static () => []);
    private static readonly PerHost<Queue<ImageFetch>> currentFetches = new(static () => new());
    private static readonly PerHost<bool> fetching = new();

    /// <summary>
    /// Passes the image at an http or https URL to the callback; a cached image synchronously, unless a download is running. The callback
    /// is not called for an empty URL, a failed download or data that is not an image.
    /// </summary>
    /// <param name="limit">Whether to limit an animation to its first 100 frames.</param>
    /// <returns>A task that completes when the image is delivered or the request queued, and fails if this call's download fails.</returns>
    public static Task DownloadIconImage(string? url, Action<ImageData>? onComplete, bool limit = true)
    {
        if (string.IsNullOrEmpty(url))
            return Task.CompletedTask;
        var fetch = new ImageFetch(url, onComplete, limit);
        if (!fetching.Value)
            return Start(fetch);
        currentFetches.Value.Enqueue(fetch);
        return Task.CompletedTask;
    }

    /// <summary>Processes the queued requests, oldest first, until one starts a download.</summary>
    public static void DoNextFetch()
    {
        while (!fetching.Value && currentFetches.Value.TryDequeue(out var next))
            Start(next);
    }

    private static Task Start(ImageFetch fetch)
    {
        if (imageCache.Value.TryGetValue(fetch.url, out var cached))
        {
            Guard.Raise(fetch.callback, cached);
            return Task.CompletedTask;
        }

        var download = DownloadAndDeliver(fetch);
        // Observe the exception: it is already logged, and most callers do not await the task.
        download.ContinueWith(static ended => ended.Exception, TaskScheduler.Default);
        return download;
    }

    private static async Task DownloadAndDeliver(ImageFetch fetch)
    {
        fetching.Value = true;
        try
        {
            var image = imageCache.Value[fetch.url] = await Download(fetch);
            image.SetIsReady();
            fetching.Value = false;
            Guard.Raise(fetch.callback, image);
        }
        catch (Exception error)
        {
            fetching.Value = false;
            EngineLog.Warning($"Could not load the picture {fetch.url}: {error.Message}");
            throw;
        }
        finally
        {
            DoNextFetch();
        }
    }

    private static async Task<ImageData> Download(ImageFetch fetch)
    {
        // Yielding prevents deep recursion when many invalid URLs are queued.
        await Task.Yield();
        if (!Uri.TryCreate(fetch.url, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            throw new IOException("It is not a web address.");
        var call = new WebCall(uri.AbsoluteUri) { Timeout = timeout, MaxBodyBytes = MaxBytes };
        await call.Send();
        if (call.Result != WebResult.Success)
            throw new IOException(call.Error);
        ImageData? image = null;
        await Background.Run(() => image = Decode(call.Bytes, fetch));
        return image ?? throw new InvalidDataException("It is not a picture, or too large.");
    }

    private static ImageData? Decode(byte[] bytes, ImageFetch fetch)
    {
        if (bytes.AsSpan(0, Math.Min(bytes.Length, GifSignatureSearchBytes)).IndexOf("GIF"u8) < 0)
        {
            return Texture.Decode(bytes) is { } still ? new ImageData { URL = fetch.url, texture = still } : null;
        }

        var frames = AnimatedImage.Decode(bytes, fetch.limit ? FrameLimit : int.MaxValue);
        return frames.Count == 0
            ? null
            : new ImageData
            {
                URL = fetch.url,
                frames = [.. frames.Select(static f => f.Item1)],
                frameDelays = [.. frames.Select(static f => f.Seconds)],
            };
    }

    /// <summary>A downloaded image: either one texture or the frames of an animation.</summary>
    public sealed class ImageData
    {
        public string URL = "";
        public Texture? texture;
        public Texture[] frames = [];

        /// <summary>Seconds for each frame.</summary>
        public float[] frameDelays = [];

        public bool IsGif => frames.Length > 0;

        public bool Ready { get; private set; }

        public void SetIsReady() => Ready = true;
    }

    private sealed record ImageFetch(string url, Action<ImageData>? callback, bool limit);
}
