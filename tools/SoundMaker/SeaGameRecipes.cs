using Driftrow.SoundMaker.Synth;
using static Driftrow.SoundMaker.Synth.Instruments;
using static Driftrow.SoundMaker.Synth.Noises;

namespace Driftrow.SoundMaker;

/// <summary>The sounds of diving and fishing, some of which the other mini-games use too.</summary>
internal static class SeaGameRecipes
{
    private const double C5 = 523.25,
        E5 = 659.26,
        G5 = 783.99,
        A5 = 880.00,
        C6 = 1046.50,
        E6 = 1318.51;

    /// <summary>The fishing rod swings through the air.</summary>
    public static Track Cast(Random random) =>
        new Track(0.7)
            .Add(Whoosh(random, seconds: 0.55, from: 500, to: 2000, peak: 0.3))
            .Add(PitchSlide(from: 330, to: 660, seconds: 0.25, fade: 0.1), 0.05, 0.12);

    /// <summary>The ratchet of a reel that gathers speed.</summary>
    public static Track Reel(Random random)
    {
        var sound = new Track(1.3);
        for (double at = 0, pause = 0.09; at < 1.15; at += pause, pause = Math.Max(0.04, pause * 0.92))
            sound.Add(Knock(random, 0.35, 0.6), at, 1 - (at * 0.6));
        return sound;
    }

    public static Track Plunge(Random random) =>
        new Track(1.1).Add(Splash(random, 1.3)).Add(PitchSlide(from: 260, to: 90, seconds: 0.18, fade: 0.07), 0, 0.5);

    public static Track Bubbles(Random random)
    {
        var sound = new Track(1.3);
        for (var i = 0; i < 14; i++)
            sound.Add(Bubble(random, 1.6 - (0.07 * i)), (0.07 * i) + (0.04 * random.NextDouble()), 1 - (0.05 * i));
        return sound;
    }

    /// <summary>A pop and a note; catches in a row climb the scale.</summary>
    public static Track Catch(Random random, int variant) =>
        new Track(0.45).Add(Bubble(random, 0.9), 0, 0.7).Add(Kalimba(new[] { E5, G5, A5 }[variant], 0.5), 0.02, 0.6);

    public static Track Win(Random random)
    {
        var sound = new Track(1.6);
        double[] notes = [C5, E5, G5, C6];
        for (var i = 0; i < notes.Length; i++)
            sound.Add(Marimba(notes[i]), 0.09 * i, 0.5);
        return Reverb.Apply(sound.Add(Chime(C6, 1.6), 0.4, 0.35).Add(Chime(E6, 1.6), 0.4, 0.3), 0.3).FadeInOut(0.002, 0.2);
    }
}
