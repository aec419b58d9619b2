using System.Numerics;
using System.Threading;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Audio;

/// <summary>Mixes all playing voices for the sound device.</summary>
internal sealed class AudioEngine : IHostService
{
    /// <summary>Limit on simultaneous voices of one clip; more would only be louder.</summary>
    private const int MostOfOneClip = 4;

    /// <summary>Sounds within this distance of the camera play at full volume.</summary>
    private const float NearDistance = 24;

    private readonly Lock guard = new();
    private readonly List<Voice> voices = [];
    private readonly ISoundDevice device = Host.Current.Platform.Sound;
    private readonly bool isHeard;
    private bool isPaused;
    private float level = 1;

    public AudioEngine() => isHeard = device.Start(Feed);

    public Voice Start(Voice voice)
    {
        lock (guard)
            voices.Add(voice);
        return voice;
    }

    public void PlayOnce(AudioClip clip, Vector3 position, float volume, float pitch)
    {
        var (loudness, pan) = Heard(position);
        if (loudness * volume < 0.01f)
            return;
        lock (guard)
        {
            var same = 0;
            foreach (var voice in voices)
                same += voice.Clip == clip ? 1 : 0;
            if (same < MostOfOneClip)
                voices.Add(
                    new Voice(clip)
                    {
                        Volume = volume * loudness,
                        Pitch = pitch,
                        Pan = pan,
                    }
                );
        }
    }

    void IHostService.OnFrameEnd()
    {
        if (isHeard)
            return;
        lock (guard)
        {
            foreach (var voice in voices)
                voice.Skip(Host.Current.Clock.UnscaledDelta);
            RemoveEnded();
        }
    }

    void IHostService.OnPause(bool paused) => isPaused = paused;

    void IHostService.OnQuit() => device.Stop();

    /// <summary>The attenuation and stereo pan of a world position, relative to the main camera.</summary>
    private static (float Loudness, float Pan) Heard(Vector3 position)
    {
        if (Camera.Main is not { } camera)
            return (1, 0);
        var way = position - camera.Transform.Position;
        var distance = Math.Max(way.Length(), NearDistance);
        var side = Vector3.Dot(way, camera.Transform.Right) / distance;
        return (NearDistance * NearDistance / (distance * distance), side);
    }

    private void Feed(Span<float> stereo, int rate)
    {
        if (isPaused && level == 0)
            return;
        lock (guard)
        {
            foreach (var voice in voices)
                voice.AddTo(stereo, rate);
            RemoveEnded();
        }

        var change = ((isPaused ? 0 : 1) - level) / stereo.Length;
        foreach (ref var sample in stereo)
            sample = Soften(sample) * (level += change);
        level = isPaused ? 0 : 1;
    }

    private void RemoveEnded() => voices.RemoveAll(static v => v.HasEnded);

    /// <summary>Compresses loud samples smoothly; hard clipping would crackle.</summary>
    private static float Soften(float sample)
    {
        const float Straight = 0.7f;
        var over = MathF.Abs(sample) - Straight;
        return over <= 0 ? sample : MathF.CopySign(Straight + ((1 - Straight) * MathF.Tanh(over / (1 - Straight))), sample);
    }
}
