/*
 * Creates the looping sound sources, keeps them at the listener and fades the ambient one.
 * CreateLoopingSound must come first, since it stores the ambient and footsteps sources that the
 * other methods work on; without a living source, those do nothing. The sources stay where they
 * were put until UpdateSoundParents is called again. Both fades share one routine, so a new fade
 * replaces the one in progress.
 */
using System.Collections;

// Looping sounds: ambience, footsteps and shark bites.
public sealed partial class SoundManager
{
    /// <summary>The ambient loop.</summary>
    public AudioSource? bgm;
    /// <summary>
    /// Volume that a fade-in ends at, taken from the ambient clip that was picked.
    /// </summary>
    public float musicVolume = 1;
    public AudioSource? footsteps;
    public float rollingVolume = 1;

    private Routine? fade;

    /// <summary>Creates a looping audio source without starting it.</summary>
    public static AudioSource? CreateLoopingSound(SoundEventType soundEventType)
    {
        if (instance is not { } manager || manager.PickClip(soundEventType) is not { } picked)
            return null;
        var source = new SceneObject("Audio-" + soundEventType, manager.Transform).Add<AudioSource>();
        source.Transform.Position = ListenerPosition;
        source.Output = manager.audioMixerGroup;
        source.Clip = picked.sound;
        source.Volume = picked.volume;
        source.Loops = true;
        if (soundEventType == SoundEventType.AMBIENT)
        {
            manager.bgm = source;
            manager.musicVolume = picked.volume;
        }
        if (soundEventType == SoundEventType.FOOTSTEPS)
        {
            manager.footsteps = source;
            manager.rollingVolume = picked.volume;
        }
        // Sources of other types are not remembered, so the caller has to keep the reference.
        return source;
    }

    public static void UpdateSoundParents()
    {
        if (instance is not { } manager)
            return;
        if (manager.bgm.IsAlive())
            manager.bgm.Transform.Position = ListenerPosition;
        if (manager.footsteps.IsAlive())
            manager.footsteps.Transform.Position = ListenerPosition;
    }

    /// <param name="duration">Seconds of game time.</param>
    public void FadeInBGM(float duration)
    {
        if (!bgm.IsAlive())
            return;
        // With no duration the fade takes no step, so a volume set to 0 here would stay there.
        if (duration > 0)
            bgm.Volume = 0;
        if (!bgm.IsPlaying)
            bgm.Play();
        Fade(bgm, duration, progress => musicVolume * progress);
    }

    /// <summary>Fades the ambient loop to silence without stopping it.</summary>
    public void FadeOutBGM(float duration)
    {
        if (!bgm.IsAlive())
            return;
        // Starting from the current volume avoids a jump when a fade-in is cut short: from 0.4,
        // the halfway point is 0.2.
        var start = bgm.Volume;
        Fade(bgm, duration, progress => start * (1 - progress));
    }

    private void Fade(AudioSource source, float duration, Func<float, float> volumeAt)
    {
        // Two running fades would both write the volume in each frame.
        StopRoutine(fade);
        fade = StartRoutine(Steps());

        IEnumerator Steps()
        {
            for (var elapsed = 0f; elapsed < duration; )
            {
                elapsed += Clock.Delta;
                // The last step usually overshoots: 1.6 of 1.5 seconds is clamped to 1, so the
                // fade ends exactly on its target.
                source.Volume = volumeAt(Math.Clamp(elapsed / duration, 0, 1));
                yield return null;
            }
        }
    }
}
