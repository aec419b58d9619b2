/// <summary>Plays sounds by what happened; each play picks one of the clips for it.</summary>
public sealed partial class SoundManager : Component
{
    public List<SoundEvent> soundEvents = [];
    public float musicVolume = 1;
    public float rollingVolume = 1;

    public static SoundManager? instance => SceneSingle<SoundManager>.Current;

    public static void PlaySound(SoundEventType soundEventType) { } // TODO

    public static void PlaySound(SoundEventType soundEventType, Vector3 position) { } // TODO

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
        public float volume = 1;
    }
}
