using System.Collections;

/// <summary>Plays sounds by event type, picking a random clip of that type each time.</summary>
public sealed class SoundManager : Component
{
    private const float UnmutedVolume = -10;

    /// <summary>The clips of all event types.</summary>
    public List<SoundEvent> soundEvents = [];

    /// <summary>The mixer that all looping sources output to.</summary>
    public Mixer audioMixerGroup = new();

    /// <summary>The ambient loop.</summary>
    public AudioSource? bgm;
    public float musicVolume = 1;
    public AudioSource? footsteps;
    public float rollingVolume = 1;

    private readonly HashSet<SoundEventType> typesWithoutClip = [];
    private readonly Dictionary<string, AudioClip> clipsByName = [];
    private long lastClickFrame = -1;
    private Routine? fade;

    public enum SoundEventType
    {
        BUILD_RAFT = 0,
        CHOP_TREE = 1,
        COIN_COUNT = 2,
        HIT_SHARK = 3,
        CLICK = 4,
        WINDOW_SHOW = 5,
        WINDOW_HIDE = 6,
        SELL = 7,
        SELL_WOOD = 8,
        SHARK_BITE = 9,
        SHARK_POOF = 10,
        TREE_FULLY_GROWN = 11,
        HARVEST = 12,
        AMBIENT = 13,
        FOOTSTEPS = 14,
    }

    public static SoundManager? instance => SceneSingleton<SoundManager>.Current;

    private static Vector3 ListenerPosition => (Camera.Main?.Transform ?? Player.instance?.Transform)?.Position ?? Vector3.Zero;

    public static void PlaySound(SoundEventType soundEventType) => PlaySound(soundEventType, ListenerPosition);

    public static void PlaySound(SoundEventType soundEventType, Vector3 position)
    {
        // One-shot sounds bypass the mixer, so the mute setting is checked here.
        if (instance is not { } manager || !IsSoundEnabled() || manager.IsRepeatedClick(soundEventType))
            return;
        if (manager.PickClip(soundEventType) is { } picked)
            AudioSource.PlayAt(picked.sound, position, picked.volume);
    }

    /// <summary>Plays a file of assets/sounds once, at full volume wherever the camera is.</summary>
    public static void PlayClip(string name)
    {
        if (instance is not { } manager || !IsSoundEnabled())
            return;
        if (!manager.clipsByName.TryGetValue(name, out var clip))
        {
            clip = AudioClip.Load("sounds/" + name);
            manager.clipsByName[name] = clip;
        }
        AudioSource.PlayAt(clip, ListenerPosition);
    }

    public static bool IsSoundEnabled() =>
        instance?.audioMixerGroup.TryGet(Mixer.MasterVolume, out var volume) == true && volume > Mixer.SilenceDecibels;

    public static void ToggleSound(bool enabled) =>
        instance?.audioMixerGroup.Set(Mixer.MasterVolume, enabled ? UnmutedVolume : Mixer.SilenceDecibels);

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
        var start = bgm.Volume;
        Fade(bgm, duration, progress => start * (1 - progress));
    }

    protected override void OnCreated()
    {
        // The manager survives scene loads, and a reloaded scene creates another, so destroy the old one.
        Scenes.Destroy(instance?.Object);
        SceneSingleton<SoundManager>.Current = this;
        Scenes.KeepAcrossScenes(Object);
        Host.Current.Get<UiSystem>().ButtonClicked = static _ => PlaySound(SoundEventType.CLICK);
    }

    protected override void OnStarted()
    {
        CreateLoopingSound(SoundEventType.AMBIENT);
        FadeInBGM(1.5f);
    }

    /// <summary>
    /// Whether this is a repeated click sound in the same step. Every button plays one, and some screens play their own too.
    /// </summary>
    private bool IsRepeatedClick(SoundEventType kind)
    {
        if (kind != SoundEventType.CLICK)
            return false;
        var isRepeated = lastClickFrame == Clock.Frame;
        lastClickFrame = Clock.Frame;
        return isRepeated;
    }

    /// <summary>A random clip of an event type. Returns null, with a one-time warning, if the type has none.</summary>
    private SoundEvent? PickClip(SoundEventType kind)
    {
        var variants = soundEvents.FindAll(item => item.soundEventType == kind);
        if (variants.Count > 0)
            return Chance.Pick(variants);
        if (typesWithoutClip.Add(kind))
            EngineLog.Warning($"There is no sound for {kind}.");
        return null;
    }

    private void Fade(AudioSource source, float duration, Func<float, float> volumeAt)
    {
        StopRoutine(fade);
        fade = StartRoutine(Steps());

        IEnumerator Steps()
        {
            for (var elapsed = 0f; elapsed < duration; )
            {
                elapsed += Clock.Delta;
                source.Volume = volumeAt(Math.Clamp(elapsed / duration, 0, 1));
                yield return null;
            }
        }
    }

    /// <summary>A clip for an event type; a type may have several.</summary>
    public sealed class SoundEvent
    {
        public SoundEventType soundEventType;
        public AudioClip sound = null!;
        public float volume = 1;
    }
}
