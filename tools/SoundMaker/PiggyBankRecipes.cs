using Driftrow.SoundMaker.Synth;
using static Driftrow.SoundMaker.Synth.Instruments;
using static Driftrow.SoundMaker.Synth.Noises;

namespace Driftrow.SoundMaker;

/// <summary>The sounds of the piggy bank, tuned to the same scale as all other sounds.</summary>
internal static class PiggyBankRecipes
{
    private static readonly double[] notes = [783.99, 880.00, 1046.50, 1318.51, 1567.98, 1760.00];

    /// <summary>A knock on porcelain and a coin inside; each variant is a step higher.</summary>
    public static Track Crack(Random random, int variant) =>
        new Track(0.4)
            .Add(Knock(random, 0.6 - (0.06 * variant), 0.9), 0, 0.8)
            .Add(Burst(random, 0.03, 2400), 0, 0.3)
            .Add(Chime(notes[variant], 0.5), 0.03, 0.35);

    /// <summary>The porcelain breaks and coins fall.</summary>
    public static Track Shatter(Random random)
    {
        var sound = new Track(1.7)
            .Add(PitchSlide(from: 220, to: 70, seconds: 0.25, fade: 0.08))
            .Add(Burst(random, 0.16, 2000), 0, 0.6)
            .Add(Knock(random, 0.7, 1), 0, 0.8);
        for (var i = 0; i < 16; i++)
            sound.Add(Chime(notes[random.Next(notes.Length)], 0.6), 0.1 + (0.06 * i) + (0.03 * random.NextDouble()), 0.4 - (0.018 * i));
        return sound;
    }
}
