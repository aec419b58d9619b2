namespace Driftrow.Engine.Audio;

/// <summary>A sound device without output.</summary>
public sealed class NullSoundDevice : ISoundDevice
{
    public bool Start(AudioCallback feed) => false;

    public void Stop() { }
}
