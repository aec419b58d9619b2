namespace Driftrow.Engine.Audio;

/// <summary>Adds the sound of the next moment to a cleared buffer.</summary>
/// <param name="stereo">Left and right by turns, from -1 to 1.</param>
/// <param name="rate">Pairs in a second.</param>
public delegate void SoundFeed(Span<float> stereo, int rate);

/// <summary>The loudspeakers.</summary>
public interface ISoundDevice
{
    /// <summary>Begins to ask for sound, from a thread of its own; false when there is no way to be heard.</summary>
    bool Start(SoundFeed feed);

    /// <summary>Asks no more.</summary>
    void Stop();
}

/// <summary>A machine without sound.</summary>
public sealed class NoSound : ISoundDevice
{
    public bool Start(SoundFeed feed) => false;

    public void Stop() { }
}
