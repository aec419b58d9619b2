using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Video;

/// <summary>
/// Plays a <see cref="VideoFile"/> into a texture, without sound. It runs on real time, skips frames when it falls behind,
/// and pauses while the component is disabled.
/// </summary>
public sealed class VideoPlayer : Component
{
    private VideoPlayback? playback;
    private double position;

    /// <summary>Raised at the end of the video, also of each loop. A still image never ends.</summary>
    public event Action? Ended;

    /// <summary>Raised with the reason when the file cannot be played. The texture keeps its last frame.</summary>
    public event Action<string>? Failed;

    /// <summary>Receives the frames, scaled to its size. Set it before <see cref="Play"/>.</summary>
    public Texture? Target { get; set; }

    public bool IsLooping { get; set; }

    public void Play(string path)
    {
        Stop();
        playback = new VideoPlayback(path, Target ?? throw new InvalidOperationException("The video player has no target."));
        position = 0;
    }

    public void Stop()
    {
        playback?.Dispose();
        playback = null;
    }

    protected internal override void OnFrame()
    {
        if (playback == null)
            return;
        if (playback.Duration != null)
            position += Clock.UnscaledDelta;
        if (position >= playback.Duration)
        {
            if (IsLooping)
                position %= playback.Duration.Value;
            else
                Stop();
            Ended?.Invoke();
        }

        playback?.Update(position);
        if (playback?.Error is not { } reason)
            return;
        Stop();
        Failed?.Invoke(reason);
    }

    protected internal override void OnDestroyed() => Stop();
}
