/*
 * Keeps one list of voices that game code adds to and that the sound device's callback mixes and
 * prunes. Start adds any voice, while PlayOnce fixes a sound's loudness and pan at the moment of
 * the call and may drop it. With an output device, Mix advances the voices; without one,
 * OnFrameEnd does, so that they still end. The lock guards the list because the callback runs on
 * the audio thread.
 */
using System.Numerics;
using System.Threading;
using Driftrow.Engine.Graphics;

namespace Driftrow.Engine.Audio;

/// <summary>Mixes all playing voices for the sound device.</summary>
internal sealed class AudioEngine : IHostService
{
    /// <summary>Limit on simultaneous voices of one clip; more would only be louder.</summary>
    private const int MaxVoicesPerClip = 4;

    /// <summary>Sounds within this distance of the camera play at full volume.</summary>
    private const float NearDistance = 24;

    private readonly Lock syncRoot = new();
    private readonly List<Voice> voices = [];
    private readonly ISoundDevice device = Host.Current.Platform.Sound;
    private readonly bool hasOutput;
    private bool isPaused;
    private float masterGain = 1;

    /// <summary>
    /// Field initializers run before this body, so the lock and the list exist by the time the
    /// device first calls Mix.
    /// </summary>
    public AudioEngine() => hasOutput = device.Start(Mix);

    public Voice Start(Voice voice)
    {
        lock (syncRoot)
            voices.Add(voice);
        return voice;
    }

    public void PlayOnce(AudioClip clip, Vector3 position, float volume, float pitch)
    {
        // At full volume, the test below drops sounds farther away than 240 units, where 24² /
        // 240² reaches 0.01.
        var (loudness, pan) = Spatialize(position);
        if (loudness * volume < 0.01f)
            return;
        lock (syncRoot)
        {
            var voicesOfClip = 0;
            foreach (var voice in voices)
                voicesOfClip += voice.Clip == clip ? 1 : 0;
            if (voicesOfClip < MaxVoicesPerClip)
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
        if (hasOutput)
            return;
        lock (syncRoot)
        {
            foreach (var voice in voices)
                voice.Skip(Host.Current.Clock.UnscaledDelta);
            RemoveEnded();
        }
    }

    void IHostService.OnPause(bool paused) => isPaused = paused;

    void IHostService.OnQuit() => device.Stop();

    /// <summary>The attenuation and stereo pan of a world position, relative to the main camera.</summary>
    private static (float Loudness, float Pan) Spatialize(Vector3 position)
    {
        if (Camera.Main is not { } camera)
            return (1, 0);
        var offset = position - camera.Transform.Position;
        // The floor caps loudness at 1 and draws the pan to the middle up close: 12 units to the
        // right gives 12 / 24 = 0.5.
        var distance = Math.Max(offset.Length(), NearDistance);
        var side = Vector3.Dot(offset, camera.Transform.Right) / distance;
        return (NearDistance * NearDistance / (distance * distance), side);
    }

    private void Mix(Span<float> stereo, int rate)
    {
        // The first block after a pause still mixes, fading to zero; later ones return here, so
        // voices hold their position meanwhile.
        if (isPaused && masterGain == 0)
            return;
        lock (syncRoot)
        {
            foreach (var voice in voices)
                voice.MixInto(stereo, rate);
            RemoveEnded();
        }

        var change = ((isPaused ? 0 : 1) - masterGain) / stereo.Length;
        foreach (ref var sample in stereo)
            sample = SoftClip(sample) * (masterGain += change);
        // Storing the exact target discards the ramp's rounding error, which the test for 0 above
        // relies on.
        masterGain = isPaused ? 0 : 1;
    }

    private void RemoveEnded() => voices.RemoveAll(static v => v.HasEnded);

    /// <summary>Compresses loud samples smoothly; hard clipping would crackle.</summary>
    private static float SoftClip(float sample)
    {
        const float Threshold = 0.7f;
        // An input of 1 gives 0.7 + 0.3 * tanh(1), about 0.93; louder input only approaches 1.
        var over = MathF.Abs(sample) - Threshold;
        return over <= 0 ? sample : MathF.CopySign(Threshold + ((1 - Threshold) * MathF.Tanh(over / (1 - Threshold))), sample);
    }
}
