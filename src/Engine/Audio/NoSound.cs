namespace Driftrow.Engine.Audio;

/// <summary>A machine without sound.</summary>
public sealed class NoSound : ISoundDevice
{
    public bool Start(SoundFeed feed) => false;

    public void Stop() { }
}
