using System.IO;
using System.Threading.Tasks;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Video;

/// <summary>Decodes one video file into a texture. At most one job runs on a worker; the main thread polls it and never waits.</summary>
internal sealed class VideoPlayback : IDisposable
{
    private readonly Texture target;
    private readonly uint[] buffer;
    private VideoFile? file;
    private Task job;
    private string? failure;
    private int decodedFrame = -1;
    private int shownFrame = -1;

    public VideoPlayback(string path, Texture target)
    {
        this.target = target;
        buffer = new uint[target.Width * target.Height];
        job = Start(() => Decode(file = VideoFile.Open(path), 0));
    }

    /// <summary>The duration in seconds; null until the first frame is shown.</summary>
    public double? Duration { get; private set; }

    public string? Error { get; private set; }

    /// <summary>Shows the last decoded frame and starts decoding the frame for the given time.</summary>
    public void Update(double seconds)
    {
        if (!job.IsCompleted)
            return;
        Error = failure;
        if (Error != null || file == null)
            return;
        if (shownFrame != decodedFrame)
        {
            buffer.CopyTo(target.Pixels);
            target.Apply();
            shownFrame = decodedFrame;
            Duration = file.Duration;
        }

        var wanted = file.FrameAt(seconds);
        if (wanted != shownFrame)
            job = Start(() => Decode(file, wanted));
    }

    public void Dispose() => job.ContinueWith(_ => file?.Dispose(), TaskScheduler.Default);

    private void Decode(VideoFile source, int frame) => decodedFrame = source.Decode(frame, buffer, target.Width, target.Height);

    private Task Start(Action work) =>
        Background.Run(() =>
        {
            try
            {
                work();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
            {
                failure = error.Message;
            }
        });
}
