namespace Driftrow.Content.MiniGames;

/// <summary>Repeats a sound while a condition holds and its object is active.</summary>
internal sealed class LoopingSound : Component
{
    private AudioSource source = null!;
    private Func<bool> shouldPlay = null!;

    /// <param name="parent">The parent object; the sound stops when it is deactivated.</param>
    /// <param name="name">The file's name under assets/sounds.</param>
    /// <param name="shouldPlay">Returns whether the sound should play; called every frame.</param>
    public static void Add(Transform parent, string name, Func<bool> shouldPlay)
    {
        var sound = new SceneObject(name, parent);
        sound.Add<LoopingSound>(loop =>
        {
            loop.source = sound.Add<AudioSource>();
            loop.shouldPlay = shouldPlay;
        });
    }

    protected override void OnCreated()
    {
        source.Clip = AudioClip.Load("sounds/" + Object.Name);
        source.Output = SoundManager.instance?.audioMixerGroup;
        source.Loops = true;
    }

    protected override void OnFrame()
    {
        if (!shouldPlay())
            source.Pause();
        else if (!source.IsPlaying)
            source.Play();
    }
}
