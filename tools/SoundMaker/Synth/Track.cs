namespace Driftrow.SoundMaker.Synth;

/// <summary>A mono sample buffer. Most operations modify it in place and return it, so that calls can be chained.</summary>
internal sealed class Track(int length)
{
    public const int SampleRate = 32000;

    public Track(double seconds)
        : this((int)(seconds * SampleRate)) { }

    public float[] Samples { get; } = new float[length];

    public double Seconds => (double)Samples.Length / SampleRate;

    /// <summary>Mixes in another track at a time in seconds. Samples past the end are dropped.</summary>
    public Track Add(Track other, double at = 0, double gain = 1)
    {
        var start = (int)(at * SampleRate);
        var count = Math.Min(other.Samples.Length, Samples.Length - start);
        for (var i = 0; i < count; i++)
            Samples[start + i] += other.Samples[i] * (float)gain;
        return this;
    }

    /// <summary>Mixes another track into a loop. Samples past the end wrap around to the start.</summary>
    public Track AddWrapped(Track other, double at, double gain = 1)
    {
        var start = (int)(at * SampleRate);
        for (var i = 0; i < other.Samples.Length; i++)
            Samples[(start + i) % Samples.Length] += other.Samples[i] * (float)gain;
        return this;
    }

    /// <summary>Multiplies each sample by a function of its time in seconds.</summary>
    public Track ApplyEnvelope(Func<double, double> gain)
    {
        for (var i = 0; i < Samples.Length; i++)
            Samples[i] *= (float)gain((double)i / SampleRate);
        return this;
    }

    public Track Gain(double gain) => ApplyEnvelope(_ => gain);

    /// <summary>Fades the start in and the end out, to avoid clicks.</summary>
    public Track FadeInOut(double attack, double release = 0.01) => ApplyEnvelope(t => Ease(t / attack) * Ease((Seconds - t) / release));

    public Track Filter(Filter filter)
    {
        for (var i = 0; i < Samples.Length; i++)
            Samples[i] = filter.Process(Samples[i]);
        return this;
    }

    /// <summary>Returns a seamless loop of the given length, by crossfading the samples beyond that length into the start.</summary>
    public Track ToSeamlessLoop(double seconds)
    {
        var loop = new Track(seconds);
        var overlap = Samples.Length - loop.Samples.Length;
        Array.Copy(Samples, loop.Samples, loop.Samples.Length);
        for (var i = 0; i < overlap; i++)
        {
            var angle = Math.PI / 2 * i / overlap;
            loop.Samples[i] = (float)((Samples[i] * Math.Sin(angle)) + (Samples[loop.Samples.Length + i] * Math.Cos(angle)));
        }

        return loop;
    }

    private static double Ease(double x) =>
        x >= 1 ? 1
        : x <= 0 ? 0
        : 0.5 - (0.5 * Math.Cos(Math.PI * x));
}
