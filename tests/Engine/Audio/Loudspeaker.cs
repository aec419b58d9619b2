using Driftrow.Engine.Audio;

namespace Driftrow.Tests.Audio;

/// <summary>A device that is asked for its sound by hand.</summary>
internal sealed class Loudspeaker : ISoundDevice
{
    private const int Rate = 1000;
    private AudioCallback? feed;

    public bool Start(AudioCallback newFeed)
    {
        feed = newFeed;
        return true;
    }

    public void Stop() => feed = null;

    /// <summary>The left side of the next tenth of a second.</summary>
    public float[] Hear()
    {
        var stereo = new float[Rate / 10 * 2];
        feed?.Invoke(stereo, Rate);
        return stereo.Where((_, i) => i % 2 == 0).ToArray();
    }
}
