using Driftrow.SoundMaker.Synth;
using static Driftrow.SoundMaker.Synth.Instruments;
using static Driftrow.SoundMaker.Synth.Noises;

namespace Driftrow.SoundMaker;

/// <summary>The sounds of the net throw, the kitchen and the tree shake.</summary>
internal static class DeckGameRecipes
{
    /// <summary>A loop: the net passes overhead twice.</summary>
    public static Track NetWhirl(Random random) =>
        new Track(1.0)
            .Add(Whoosh(random, seconds: 0.48, from: 300, to: 1100, peak: 0.55))
            .Add(Whoosh(random, seconds: 0.48, from: 330, to: 1200, peak: 0.55), 0.5);

    /// <summary>A crunch, then the blade on the board.</summary>
    public static Track ChopFood(Random random) => new Track(0.25).Add(Rustle(random, 0.07, 9), 0, 0.5).Add(Knock(random, 0.66, 0.7), 0.03);

    /// <summary>The board scrapes over the counter and is lifted.</summary>
    public static Track BoardSlide(Random random) =>
        new Track(0.8).Add(Knock(random, 1.1, 0.2), 0, 0.3).Add(Whoosh(random, seconds: 0.7, from: 260, to: 1000, peak: 0.3));

    /// <summary>A loop of hissing oil with small pops.</summary>
    public static Track Sizzle(Random random)
    {
        const double Seconds = 2;
        var loop = WhiteNoise(random, Seconds + 0.2)
            .Filter(Filter.BandPass(3000, 0.7))
            .Filter(Filter.LowPass(5000))
            .Gain(0.2)
            .ToSeamlessLoop(Seconds);
        for (var pop = 0; pop < 90; pop++)
            loop.AddWrapped(Burst(random, 0.01, 3500), Seconds * random.NextDouble(), 0.2 + (0.6 * random.NextDouble()));
        return loop;
    }

    /// <summary>A loop of bubbles above a low rumble.</summary>
    public static Track Boil(Random random)
    {
        const double Seconds = 2;
        var loop = WhiteNoise(random, Seconds + 0.2).Filter(Filter.LowPass(300)).Gain(0.5).ToSeamlessLoop(Seconds);
        for (var bubble = 0; bubble < 55; bubble++)
        {
            loop.AddWrapped(Bubble(random, 1.2 + random.NextDouble()), Seconds * random.NextDouble(), 0.2 + (0.4 * random.NextDouble()));
        }

        return loop;
    }

    public static Track TreeRustle(Random random) =>
        new Track(0.7).Add(Rustle(random, 0.6, 70), 0, 0.6).Add(Whoosh(random, seconds: 0.55, from: 800, to: 1800), 0, 0.7);

    /// <summary>A soft, heavy object lands on wood.</summary>
    public static Track Thud(Random random) =>
        new Track(0.35).Add(PitchSlide(from: 200, to: 90, seconds: 0.16, fade: 0.05)).Add(Knock(random, 1.5, 0.15), 0, 0.7);
}
