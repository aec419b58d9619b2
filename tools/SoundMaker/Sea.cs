using Driftrow.SoundMaker.Synth;

namespace Driftrow.SoundMaker;

/// <summary>Synthesises one stereo channel of calm sea: distant surf, nearby waves and water lapping at the planks.</summary>
internal static class Sea
{
    private const double Overlap = 3;

    public static Track Make(Random chance, double seconds)
    {
        var far = Noises.White(chance, seconds + Overlap).Filter(Filter.Low(520)).Filter(Filter.High(150)).CloseLoop(seconds);
        var near = Noises.White(chance, seconds + Overlap).Filter(Filter.Band(1300, 0.35)).Filter(Filter.Low(5200)).CloseLoop(seconds);
        // Two unrelated periods keep the swell from sounding mechanical.
        var slow = Waves(seconds, 11.3, chance);
        var quick = Waves(seconds, 6.7, chance);
        far.Shape(t => 0.55 + (0.25 * slow(t)));
        near.Shape(t => 0.07 + (0.45 * Math.Pow(Math.Max(0, (0.55 * slow(t)) + (0.45 * quick(t)) + 0.15), 2)));
        var sea = far.Add(near);
        for (var at = 1.0; at < seconds - 1; at += 1.5 + (4 * chance.NextDouble()))
            Lap(sea, chance, at);
        return sea;
    }

    /// <summary>Returns a wave function from -1 to 1. Its period is rounded so that a whole number of waves fits into the loop.</summary>
    private static Func<double, double> Waves(double loop, double length, Random chance)
    {
        var count = Math.Round(loop / length);
        var start = chance.NextDouble();
        return t => Math.Sin(Math.Tau * ((t / loop * count) + start + (0.12 * Math.Sin(Math.Tau * 3 * t / loop))));
    }

    /// <summary>Adds the sound of a small wave under the planks.</summary>
    private static void Lap(Track sea, Random chance, double at)
    {
        for (var i = 0; i < 3; i++)
            sea.AddRound(Noises.Bubble(chance, 1.5), at + (0.13 * i) + (0.06 * chance.NextDouble()), 0.018 + (0.02 * chance.NextDouble()));
    }
}
