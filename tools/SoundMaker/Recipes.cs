using Driftrow.SoundMaker.Synth;
using static Driftrow.SoundMaker.Synth.Instruments;
using static Driftrow.SoundMaker.Synth.Noises;

namespace Driftrow.SoundMaker;

/// <summary>
/// The main game's sound effects. All use one pentatonic scale (C, D, E, G, A), so that they harmonise with each other and the music.
/// </summary>
internal static class Recipes
{
    private const double C4 = 261.63,
        G4 = 392.00,
        A4 = 440.00,
        C5 = 523.25,
        D5 = 587.33,
        E5 = 659.26,
        G5 = 783.99;
    private const double A5 = 880.00,
        C6 = 1046.50,
        D6 = 1174.66,
        E6 = 1318.51,
        G6 = 1567.98,
        A6 = 1760.00;

    /// <summary>A tile is built: two knocks, a splash and a rising C major arpeggio.</summary>
    public static Track BuildRaft(Random random) =>
        new Track(1.5)
            .Add(Knock(random, 1.3), 0, 0.8)
            .Add(Knock(random, 1.0), 0.11, 0.7)
            .Add(Splash(random), 0.1, 0.35)
            .Add(Marimba(C5), 0.16, 0.40)
            .Add(Marimba(E5), 0.24, 0.36)
            .Add(Marimba(G5), 0.32, 0.36)
            .Add(Marimba(C6), 0.42, 0.26);

    /// <summary>An axe hit. It plays very often, so it is short and dull, with a faint note.</summary>
    public static Track ChopTree(Random random, int variant) =>
        new Track(0.35)
            .Add(Knock(random, 0.85 + (0.12 * variant), 0.45))
            .Add(Marimba(new[] { C4, G4, A4, C5 }[variant], 0.4), 0.004, 0.22)
            .Add(Rustle(random, 0.2, 8), 0.02, 0.10);

    /// <summary>One step of a payment. Each variant is a different note of the scale.</summary>
    public static Track CoinCount(int variant) => new Track(0.4).Add(Chime(new[] { C6, D6, E6, G6, A6 }[variant], 0.7));

    public static Track HitShark(Random random, int variant) =>
        new Track(0.4)
            .Add(PitchSlide(230 - (25 * variant), to: 85, seconds: 0.2, fade: 0.06))
            .Add(Burst(random, 0.05, 1500 - (150 * variant)), 0, 0.5)
            .Add(Splash(random, 0.6), 0.02, 0.25);

    public static Track Click(Random random) =>
        new Track(0.12).Add(PitchSlide(from: 520, to: 830, seconds: 0.05, fade: 0.018)).Add(Knock(random, 0.5, 0.3), 0, 0.25);

    public static Track WindowShow(Random random) =>
        new Track(0.6)
            .Add(Whoosh(random, seconds: 0.28, from: 350, to: 1500), 0, 0.5)
            .Add(Marimba(G4, 0.7), 0.03, 0.5)
            .Add(Marimba(C5, 0.8), 0.10, 0.5);

    public static Track WindowHide(Random random) =>
        new Track(0.5)
            .Add(Whoosh(random, seconds: 0.24, from: 1300, to: 300), 0, 0.5)
            .Add(Marimba(C5, 0.6), 0.01, 0.4)
            .Add(Marimba(G4, 0.7), 0.08, 0.5);

    /// <summary>A sale: coin chimes that rise up the scale.</summary>
    public static Track Sell(Random random)
    {
        var sound = new Track(1.1);
        double[] notes = [G5, A5, C6, E6, G6];
        for (var i = 0; i < notes.Length; i++)
            sound.Add(Chime(notes[i], 1 + (0.25 * i)), 0.055 * i + (0.008 * random.NextDouble()), 0.5);
        return Reverb.Apply(sound.Add(Kalimba(C5), 0.05, 0.4), 0.3).FadeInOut(0.002, 0.2);
    }

    /// <summary>Goods are put on the counter: two knocks and a plucked note.</summary>
    public static Track SellWood(Random random, int variant) =>
        new Track(0.5)
            .Add(Knock(random, 1.2 - (0.1 * variant), 0.4))
            .Add(Knock(random, 0.9 - (0.1 * variant), 0.4), 0.07, 0.7)
            .Add(Pluck(variant == 0 ? G4 : A4, 0.4), 0.06, 0.3);

    /// <summary>A loop of the shark biting the planks: two quick bites, then a third.</summary>
    public static Track SharkBite(Random random)
    {
        var sound = new Track(1.6);
        double[] bites = [0.02, 0.22, 0.95];
        foreach (var at in bites)
        {
            sound.Add(Knock(random, 1.5, 0.3), at);
            for (var i = 0; i < 5; i++)
                sound.Add(Burst(random, 0.03, 1300), at + 0.01 + (0.1 * random.NextDouble()), 0.25);
            sound.Add(Splash(random, 0.6), at + 0.04, 0.2);
        }

        return sound;
    }

    public static Track SharkPoof(Random random)
    {
        var sound = new Track(1.1)
            .Add(Whoosh(random, seconds: 0.5, from: 900, to: 250, peak: 0.12))
            .Add(PitchSlide(from: 170, to: 70, seconds: 0.2, fade: 0.07), 0, 0.5);
        for (var i = 0; i < 6; i++)
            sound.Add(Bubble(random, 0.9 - (0.08 * i)), 0.12 + (0.07 * i), 0.3);
        return sound.Add(Marimba(G4), 0.18, 0.3).Add(Marimba(C5), 0.28, 0.3).Add(Marimba(E5), 0.38, 0.3).FadeInOut(0.002, 0.2);
    }

    /// <summary>The shark leaps out of the water.</summary>
    public static Track SharkLeap(Random random) =>
        new Track(1.2)
            .Add(PitchSlide(from: 90, to: 260, seconds: 0.16, fade: 0.08), 0, 0.6)
            .Add(Splash(random, 1.6), 0.02, 0.9)
            .Add(Knock(random, 1.6, 0.3), 0.42, 0.7);

    /// <summary>The loot bird: two calls, then jingling coins.</summary>
    public static Track LootAnimal(Random random)
    {
        var sound = new Track(1.3);
        foreach (var at in new[] { 0.0, 0.19 })
        {
            sound
                .Add(PitchSlide(from: 620, to: 980, seconds: 0.07, fade: 0.06), at, 0.5)
                .Add(PitchSlide(from: 980, to: 560, seconds: 0.1, fade: 0.06), at + 0.06, 0.5);
            sound.Add(PitchSlide(from: 1240, to: 1960, seconds: 0.07, fade: 0.05), at, 0.12);
        }

        double[] coins = [E6, C6, G6, D6, A6];
        for (var i = 0; i < coins.Length; i++)
            sound.Add(Chime(coins[i], 0.7), 0.42 + (0.07 * i) + (0.02 * random.NextDouble()), 0.35);
        return Reverb.Apply(sound, 0.2).FadeInOut(0.002, 0.2);
    }

    /// <summary>A golden tool appears: rising chimes over a whoosh.</summary>
    public static Track GoldenTool(Random random)
    {
        var sound = new Track(1.5);
        double[] notes = [C5, G5, D6, A5, E6, G6];
        for (var i = 0; i < notes.Length; i++)
            sound.Add(Chime(notes[i], 1.4), (0.09 * i) + (0.01 * random.NextDouble()), 0.4);
        return Reverb.Apply(sound.Add(Whoosh(random, seconds: 0.6, from: 500, to: 2600), 0, 0.15), 0.35).FadeInOut(0.01, 0.3);
    }

    public static Track TreeFullyGrown(Random random) =>
        Reverb
            .Apply(
                new Track(1.4)
                    .Add(Rustle(random, 0.5, 40), 0, 0.25)
                    .Add(Kalimba(G4), 0.04, 0.45)
                    .Add(Kalimba(C5), 0.15, 0.45)
                    .Add(Kalimba(D5), 0.26, 0.4)
                    .Add(Kalimba(G5), 0.37, 0.35),
                0.3
            )
            .FadeInOut(0.002, 0.2);

    public static Track Harvest(Random random, int variant) =>
        new Track(0.6)
            .Add(Rustle(random, 0.25, 22), 0, 0.30)
            .Add(PitchSlide(from: 300 + (40 * variant), to: 620 + (60 * variant), seconds: 0.07, fade: 0.03), 0.03, 0.5)
            .Add(Pluck(new[] { C5, D5, E5 }[variant], 0.5), 0.06, 0.40);

    /// <summary>A loop of eight soft steps on planks, no two alike.</summary>
    public static Track Footsteps(Random random, double stepSeconds)
    {
        const int Steps = 8;
        var loop = new Track(Steps * stepSeconds);
        for (var i = 0; i < Steps; i++)
        {
            var at = (i * stepSeconds) + 0.01 + (0.008 * random.NextDouble());
            var size = (i % 2 == 0 ? 1.35 : 1.5) + (0.15 * random.NextDouble());
            loop.AddWrapped(Knock(random, size, 0.12), at, 0.85 + (0.15 * random.NextDouble()));
            loop.AddWrapped(Burst(random, 0.05, 500), at + 0.012, 0.5);
        }

        return loop;
    }
}
