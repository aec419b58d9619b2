namespace Driftrow.Engine.Audio;

/// <summary>The loudspeakers.</summary>
public interface ISoundDevice
{
    /// <summary>Begins to ask for sound, from a thread of its own; false when there is no way to be heard.</summary>
    bool Start(AudioCallback feed);

    /// <summary>Asks no more.</summary>
    void Stop();
}
