using System.Numerics;

namespace Driftrow.Engine.Audio;

/// <summary>Plays a clip without positional attenuation. Playback stops when the component is disabled and does not resume.</summary>
public sealed class AudioSource : Component
{
    private Voice? voice;
    private float volume = 1;
    private float pitch = 1;

    /// <summary>A change takes effect with the next <see cref="Play"/>.</summary>
    public AudioClip? Clip { get; set; }

    /// <summary>A change takes effect with the next <see cref="Play"/>.</summary>
    public Mixer? Output { get; set; }

    /// <summary>A change takes effect with the next <see cref="Play"/>.</summary>
    public bool Loops { get; set; }

    public float Volume
    {
        get => volume;
        set
        {
            volume = value;
            if (voice != null)
                voice.Volume = value;
        }
    }

    /// <summary>1 plays as recorded, 2 twice as fast and an octave higher.</summary>
    public float Pitch
    {
        get => pitch;
        set
        {
            pitch = value;
            if (voice != null)
                voice.Pitch = value;
        }
    }

    public bool IsPlaying => voice is { HasEnded: false, IsPaused: false };

    /// <summary>Plays a clip once at a world position, bypassing all mixers.</summary>
    public static void PlayAt(AudioClip clip, Vector3 position, float volume = 1, float pitch = 1) =>
        Host.Current.Get<AudioEngine>().PlayOnce(clip, position, volume, pitch);

    /// <summary>Resumes paused playback, or else plays the clip from its start.</summary>
    public void Play()
    {
        if (voice is { IsPaused: true, HasEnded: false })
        {
            voice.IsPaused = false;
            return;
        }

        Stop();
        if (Clip == null || !IsActiveAndEnabled)
            return;
        voice = Host
            .Current.Get<AudioEngine>()
            .Start(
                new Voice(Clip)
                {
                    Loops = Loops,
                    Mixer = Output,
                    Volume = volume,
                    Pitch = pitch,
                }
            );
    }

    public void Pause()
    {
        if (voice != null)
            voice.IsPaused = true;
    }

    public void Stop()
    {
        if (voice != null)
            voice.IsStopped = true;
        voice = null;
    }

    protected internal override void OnDisabled() => Stop();
}
