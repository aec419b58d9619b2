/// <summary>Plays sounds by what happened; each play picks one of the clips for it.</summary>
public sealed partial class SoundManager : Component
{
    public List<SoundEvent> soundEvents = [];

    /// <summary>Where every looping source is heard through.</summary>
    public Mixer audioMixerGroup = new();

    public AudioSource? bgm;
    public float musicVolume = 1;
    public AudioSource? footsteps;
    public float rollingVolume = 1;

    public static SoundManager? instance => SceneSingle<SoundManager>.Current;

    public static void PlaySound(SoundEventType soundEventType) { } // TODO

    public static void PlaySound(SoundEventType soundEventType, Vector3 position) { } // TODO

    /// <summary>A new source that repeats its clip; it does not play yet.</summary>
    public static AudioSource? CreateLoopingSound(SoundEventType soundEventType) => null; // TODO

    public static bool IsSoundEnabled() => true; // TODO

    public static void ToggleSound(bool enabled) { } // TODO

    public static void UpdateSoundParents() { } // TODO

    public void FadeInBGM(float duration) { } // TODO

    public void FadeOutBGM(float duration) { } // TODO

    protected override void OnCreated() => SceneSingle<SoundManager>.Current = this; // TODO

    /// <summary>One clip; several may share a kind.</summary>
    public sealed class SoundEvent
    {
        public SoundEventType soundEventType;
        public AudioClip sound = null!;
        public float volume = 1;
    }
}
