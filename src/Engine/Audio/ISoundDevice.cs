namespace Driftrow.Engine.Audio;

/// <summary>The audio output device.</summary>
public interface ISoundDevice
{
    /// <summary>Starts invoking the callback on the audio thread. Returns false when no audio output is available.</summary>
    bool Start(AudioCallback feed);

    /// <summary>Stops invoking the callback.</summary>
    void Stop();
}
