namespace Driftrow.Engine.Audio;

/// <summary>A machine without sound.</summary>
public sealed class NullSoundDevice : ISoundDevice
{
    public bool Start(AudioCallback feed) => false;

    public void Stop() { }
}
