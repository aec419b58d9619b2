namespace Driftrow.SoundMaker.Synth;

/// <summary>Struck and plucked instruments, synthesised as sums of decaying sine waves. Higher partials decay faster.</summary>
internal static class Instruments
{
    /// <summary>Sums decaying sine waves, each with a frequency, a gain and a decay time constant in seconds.</summary>
    public static Track DecayingSines(double attack, params (double Hertz, double Gain, double Fade)[] modes)
    {
        var sound = new Track(Math.Min(4, modes.Max(m => m.Fade) * 6));
        foreach (var (hertz, gain, fade) in modes)
        {
            for (var i = 0; i < sound.Samples.Length; i++)
            {
                var t = (double)i / Track.SampleRate;
                sound.Samples[i] += (float)(gain * Math.Sin(Math.Tau * hertz * t) * Math.Exp(-t / fade));
            }
        }

        return sound.FadeInOut(attack, sound.Seconds / 4);
    }

    /// <summary>A wooden bar under a soft mallet.</summary>
    public static Track Marimba(double hertz, double length = 1)
    {
        var fade = length * 0.32 * Math.Sqrt(262 / hertz);
        return DecayingSines(0.004, (hertz, 1, fade), (hertz * 3.93, 0.13, fade * 0.28), (hertz * 9.2, 0.02, fade * 0.1));
    }

    /// <summary>A metal tongue over a small wooden box.</summary>
    public static Track Kalimba(double hertz, double length = 1)
    {
        var fade = length * 0.42 * Math.Sqrt(392 / hertz);
        return DecayingSines(0.003, (hertz, 1, fade), (hertz * 2, 0.10, fade * 0.5), (hertz * 5.42, 0.05, fade * 0.12));
    }

    /// <summary>A small bell with a soft attack.</summary>
    public static Track Chime(double hertz, double length = 1) =>
        DecayingSines(0.003, (hertz, 1, length * 0.16), (hertz * 2.76, 0.16, length * 0.06), (hertz * 0.5, 0.12, length * 0.08));

    /// <summary>A nylon string.</summary>
    public static Track Pluck(double hertz, double length = 1)
    {
        var modes = Enumerable.Range(1, 7).Select(n => (hertz * n, Math.Pow(n, -1.7), length * 0.45 / Math.Pow(n, 0.8)));
        return DecayingSines(0.004, modes.ToArray());
    }

    /// <summary>A knock on wood; size 1 is a plank, more is larger and lower.</summary>
    public static Track Knock(Random random, double size = 1, double hardness = 0.5)
    {
        double Detune(double hertz) => hertz / size * (0.95 + (0.1 * random.NextDouble()));
        var body = DecayingSines(
            0.002,
            (Detune(310), 1, 0.045 * size),
            (Detune(590), 0.7, 0.030 * size),
            (Detune(960), 0.25 + (0.4 * hardness), 0.02),
            (Detune(1620), 0.4 * hardness, 0.01)
        );
        var impact = Noises.Burst(random, 0.02, 900 + (1600 * hardness));
        return body.Add(impact, 0, 0.5 * hardness);
    }

    /// <summary>A decaying tone whose pitch glides between two frequencies, for drops, pops and bubbles.</summary>
    public static Track PitchSlide(double from, double to, double seconds, double fade)
    {
        var sound = new Track(seconds);
        double phase = 0;
        for (var i = 0; i < sound.Samples.Length; i++)
        {
            var t = (double)i / Track.SampleRate;
            phase += Math.Tau * from * Math.Pow(to / from, t / seconds) / Track.SampleRate;
            sound.Samples[i] = (float)(Math.Sin(phase) * Math.Exp(-t / fade));
        }

        return sound.FadeInOut(0.003, seconds / 4);
    }
}
