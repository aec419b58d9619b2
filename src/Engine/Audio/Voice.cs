namespace Driftrow.Engine.Audio;

/// <summary>
/// One playing instance of a clip. The audio thread advances it; the main thread only sets single values, so no lock is needed.
/// </summary>
internal sealed class Voice(AudioClip clip)
{
    private double position;
    private float leftGain;
    private float rightGain;
    private bool hasBegun;
    private short[] samples = [];

    public AudioClip Clip => clip;

    public bool Loops { get; init; }

    public Mixer? Mixer { get; init; }

    /// <summary>From -1, left, to 1, right.</summary>
    public float Pan { get; init; }

    public float Volume { get; set; } = 1;

    public float Pitch { get; set; } = 1;

    public bool IsPaused { get; set; }

    /// <summary>Set to fade the voice out over the next buffer and end it.</summary>
    public bool IsStopped { get; set; }

    public bool HasEnded { get; private set; }

    private float Gain => IsPaused || IsStopped ? 0 : Volume * (Mixer?.Gain ?? 1);

    /// <summary>Mixes the next block into the buffer. Volume changes are ramped across it to avoid clicks.</summary>
    public void MixInto(Span<float> stereo, int rate)
    {
        var gain = Gain;
        var targetLeftGain = gain * Math.Min(1, 1 - Pan);
        var targetRightGain = gain * Math.Min(1, 1 + Pan);
        if (!hasBegun)
        {
            leftGain = targetLeftGain;
            rightGain = targetRightGain;
            hasBegun = true;
        }
        if ((IsPaused || IsStopped) && leftGain == 0 && rightGain == 0)
        {
            HasEnded |= IsStopped;
            return;
        }

        samples = clip.DecodedSamples;
        var frames = stereo.Length / 2;
        var leftStep = (targetLeftGain - leftGain) / frames;
        var rightStep = (targetRightGain - rightGain) / frames;
        var step = Step(rate);
        for (var i = 0; i < stereo.Length && !HasEnded; i += 2)
        {
            leftGain += leftStep;
            rightGain += rightStep;
            stereo[i] += leftGain * Sample(0);
            stereo[i + 1] += rightGain * Sample(clip.Channels - 1);
            MoveBy(step);
        }

        (leftGain, rightGain) = (targetLeftGain, targetRightGain);
        HasEnded |= IsStopped;
    }

    /// <summary>Advances playback without producing sound.</summary>
    public void Skip(double seconds)
    {
        HasEnded |= IsStopped;
        if (!IsPaused && !HasEnded)
            MoveBy(seconds * Step(1));
    }

    private double Step(int rate) => (double)clip.Rate / rate * Math.Max(0.01f, Pitch);

    private void MoveBy(double frames)
    {
        position += frames;
        if (position < clip.FrameCount)
            return;
        if (Loops)
            position %= clip.FrameCount;
        else
            HasEnded = true;
    }

    private float Sample(int channel)
    {
        var frame = (int)position;
        var next =
            frame + 1 < clip.FrameCount ? frame + 1
            : Loops ? 0
            : frame;
        float a = samples[(frame * clip.Channels) + channel];
        float b = samples[(next * clip.Channels) + channel];
        return (a + ((b - a) * (float)(position - frame))) / 32768f;
    }
}
