using System.Numerics;

namespace Driftrow.Engine.Audio;

/// <summary>Plays a clip as loud wherever its object is. It falls silent for good when its object is switched off.</summary>
public sealed class AudioSource : Component
{
    private Voice? voice;
    private float volume = 1;
    private float pitch = 1;

    /// <summary>Heard from the next <see cref="Play"/> on.</summary>
    public AudioClip? Clip { get; set; }

    /// <summary>Heard from the next <see cref="Play"/> on.</summary>
    public Mixer? Output { get; set; }

    /// <summary>Heard from the next <see cref="Play"/> on.</summary>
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

    /// <summary>Plays a clip once at a place of the world, past every mixer.</summary>
    public static void PlayAt(AudioClip clip, Vector3 position, float volume = 1, float pitch = 1) =>
        Host.Current.Get<AudioEngine>().PlayOnce(clip, position, volume, pitch);

    /// <summary>Goes on after a pause, else begins at the start.</summary>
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
