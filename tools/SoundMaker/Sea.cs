using Driftrow.SoundMaker.Synth;

namespace Driftrow.SoundMaker;

/// <summary>The sea round a raft in good weather, one side of the ear at a time: far surf, near waves, lapping planks.</summary>
internal static class Sea
{
    private const double Overlap = 3;

    public static Track Make(Random chance, double seconds)
    {
        var far = Noises.White(chance, seconds + Overlap).Filter(Filter.Low(520)).Filter(Filter.High(150)).CloseLoop(seconds);
        var near = Noises.White(chance, seconds + Overlap).Filter(Filter.Band(1300, 0.35)).Filter(Filter.Low(5200)).CloseLoop(seconds);
        // Whole waves must fit into the loop; two lengths that share no measure keep it from sounding like a pump.
        var slow = Waves(seconds, 11.3, chance);
        var quick = Waves(seconds, 6.7, chance);
        far.Shape(t => 0.55 + (0.25 * slow(t)));
        near.Shape(t => 0.07 + (0.45 * Math.Pow(Math.Max(0, (0.55 * slow(t)) + (0.45 * quick(t)) + 0.15), 2)));
        var sea = far.Add(near);
        for (var at = 1.0; at < seconds - 1; at += 1.5 + (4 * chance.NextDouble()))
            Lap(sea, chance, at);
        return sea;
    }

    /// <summary>From -1 to 1, about so many seconds from crest to crest, and the same at both ends of the loop.</summary>
    private static Func<double, double> Waves(double loop, double length, Random chance)
    {
        var count = Math.Round(loop / length);
        var start = chance.NextDouble();
        return t => Math.Sin(Math.Tau * ((t / loop * count) + start + (0.12 * Math.Sin(Math.Tau * 3 * t / loop))));
    }

    /// <summary>A small wave under the planks.</summary>
    private static void Lap(Track sea, Random chance, double at)
    {
        for (var i = 0; i < 3; i++)
            sea.AddRound(Noises.Bubble(chance, 1.5), at + (0.13 * i) + (0.06 * chance.NextDouble()), 0.018 + (0.02 * chance.NextDouble()));
    }
}
