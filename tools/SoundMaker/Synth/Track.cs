namespace Driftrow.SoundMaker.Synth;

/// <summary>A piece of sound on one channel. Operations change it and answer it, so that a recipe reads as one sentence.</summary>
internal sealed class Track(int length)
{
    public const int Rate = 32000;

    public Track(double seconds)
        : this((int)(seconds * Rate)) { }

    public float[] Samples { get; } = new float[length];

    public double Seconds => (double)Samples.Length / Rate;

    /// <summary>Mixes another piece in; what would stand past the end is left out.</summary>
    public Track Add(Track other, double at = 0, double gain = 1)
    {
        var start = (int)(at * Rate);
        var count = Math.Min(other.Samples.Length, Samples.Length - start);
        for (var i = 0; i < count; i++)
            Samples[start + i] += other.Samples[i] * (float)gain;
        return this;
    }

    /// <summary>Mixes another piece into a loop: what stands past the end comes round at the beginning.</summary>
    public Track AddRound(Track other, double at, double gain = 1)
    {
        var start = (int)(at * Rate);
        for (var i = 0; i < other.Samples.Length; i++)
            Samples[(start + i) % Samples.Length] += other.Samples[i] * (float)gain;
        return this;
    }

    /// <summary>Multiplies each sample by a function of its second.</summary>
    public Track Shape(Func<double, double> gain)
    {
        for (var i = 0; i < Samples.Length; i++)
            Samples[i] *= (float)gain((double)i / Rate);
        return this;
    }

    public Track Gain(double gain) => Shape(_ => gain);

    /// <summary>A round start and a round end, so that neither clicks.</summary>
    public Track Round(double attack, double release = 0.01) => Shape(t => Ease(t / attack) * Ease((Seconds - t) / release));

    public Track Filter(Filter filter)
    {
        for (var i = 0; i < Samples.Length; i++)
            Samples[i] = filter.Next(Samples[i]);
        return this;
    }

    /// <summary>Turns the overhang past a length into the beginning of an endless loop of that length.</summary>
    public Track CloseLoop(double seconds)
    {
        var loop = new Track(seconds);
        var overlap = Samples.Length - loop.Samples.Length;
        Array.Copy(Samples, loop.Samples, loop.Samples.Length);
        for (var i = 0; i < overlap; i++)
        {
            var turn = Math.PI / 2 * i / overlap;
            loop.Samples[i] = (float)((Samples[i] * Math.Sin(turn)) + (Samples[loop.Samples.Length + i] * Math.Cos(turn)));
        }

        return loop;
    }

    private static double Ease(double x) =>
        x >= 1 ? 1
        : x <= 0 ? 0
        : 0.5 - (0.5 * Math.Cos(Math.PI * x));
}
