using Driftrow.SoundMaker.Synth;

namespace Driftrow.SoundMaker;

/// <summary>Synthesises one stereo channel of calm sea: distant surf, nearby waves and water lapping at the planks.</summary>
internal static class SeaAmbience
{
    private const double CrossfadeSeconds = 3;

    public static Track Generate(Random random, double seconds)
    {
        var far = Noises
            .WhiteNoise(random, seconds + CrossfadeSeconds)
            .Filter(Filter.LowPass(520))
            .Filter(Filter.HighPass(150))
            .ToSeamlessLoop(seconds);
        var near = Noises
            .WhiteNoise(random, seconds + CrossfadeSeconds)
            .Filter(Filter.BandPass(1300, 0.35))
            .Filter(Filter.LowPass(5200))
            .ToSeamlessLoop(seconds);
        // Two unrelated periods keep the swell from sounding mechanical.
        var slow = CreateSwell(seconds, 11.3, random);
        var quick = CreateSwell(seconds, 6.7, random);
        far.ApplyEnvelope(t => 0.55 + (0.25 * slow(t)));
        near.ApplyEnvelope(t => 0.07 + (0.45 * Math.Pow(Math.Max(0, (0.55 * slow(t)) + (0.45 * quick(t)) + 0.15), 2)));
        var sea = far.Add(near);
        for (var at = 1.0; at < seconds - 1; at += 1.5 + (4 * random.NextDouble()))
            AddLapping(sea, random, at);
        return sea;
    }

    /// <summary>Returns a wave function from -1 to 1. Its period is rounded so that a whole number of waves fits into the loop.</summary>
    private static Func<double, double> CreateSwell(double loopSeconds, double period, Random random)
    {
        var count = Math.Round(loopSeconds / period);
        var phase = random.NextDouble();
        return t => Math.Sin(Math.Tau * ((t / loopSeconds * count) + phase + (0.12 * Math.Sin(Math.Tau * 3 * t / loopSeconds))));
    }

    /// <summary>Adds the sound of a small wave under the planks.</summary>
    private static void AddLapping(Track sea, Random random, double at)
    {
        for (var i = 0; i < 3; i++)
            sea.AddWrapped(
                Noises.Bubble(random, 1.5),
                at + (0.13 * i) + (0.06 * random.NextDouble()),
                0.018 + (0.02 * random.NextDouble())
            );
    }
}
