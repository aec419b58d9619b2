namespace Driftrow.SoundMaker.Synth;

/// <summary>Sounds of air, water and leaves, made from filtered noise.</summary>
internal static class Noises
{
    public static Track WhiteNoise(Random random, double seconds)
    {
        var sound = new Track(seconds);
        for (var i = 0; i < sound.Samples.Length; i++)
            sound.Samples[i] = (float)((random.NextDouble() * 2) - 1);
        return sound;
    }

    /// <summary>A short burst of low-pass noise, for impacts.</summary>
    public static Track Burst(Random random, double seconds, double hertz) =>
        WhiteNoise(random, seconds)
            .ApplyEnvelope(t => Math.Exp(-t / seconds * 5))
            .Filter(Filter.LowPass(hertz))
            .FadeInOut(0.001, seconds / 3);

    /// <summary>Rushing air: the pitch glides from one frequency to another while the loudness rises and falls.</summary>
    /// <param name="peak">The time of the loudest point, as a fraction of the duration.</param>
    public static Track Whoosh(Random random, double seconds, double from, double to, double peak = 0.4)
    {
        var noise = WhiteNoise(random, seconds);
        var result = new Track(seconds);
        // The glide is a crossfade between fixed band-pass filters.
        const int Bands = 8;
        for (var band = 0; band < Bands; band++)
        {
            var bandPosition = (band + 0.5) / Bands;
            var part = new Track(seconds).Add(noise).Filter(Filter.BandPass(from * Math.Pow(to / from, bandPosition), 1.6));
            result.Add(part.ApplyEnvelope(t => Math.Exp(-Math.Pow(((t / seconds) - bandPosition) * 6, 2))));
        }

        return result.ApplyEnvelope(t => Envelope(t / seconds, peak)).FadeInOut(0.01, 0.02);
    }

    /// <summary>Rustling leaves: many short noise bursts.</summary>
    public static Track Rustle(Random random, double seconds, int ticks)
    {
        var sound = new Track(seconds);
        for (var i = 0; i < ticks; i++)
        {
            var at = seconds * 0.8 * Math.Pow(random.NextDouble(), 1.3);
            sound.Add(Burst(random, 0.012 + (0.02 * random.NextDouble()), 3500), at, 0.3 + (0.7 * random.NextDouble()));
        }

        return sound.Filter(Filter.HighPass(700)).FadeInOut(0.004, 0.05);
    }

    /// <summary>A splash: a soft wash of noise, then falling drops.</summary>
    public static Track Splash(Random random, double size = 1)
    {
        var sound = new Track(0.7 * size);
        sound.Add(
            WhiteNoise(random, 0.5 * size)
                .Filter(Filter.BandPass(900 / size, 0.5))
                .Filter(Filter.LowPass(3000))
                .ApplyEnvelope(t => Envelope(t / (0.5 * size), 0.12)),
            0,
            0.8
        );
        for (var i = 0; i < 7; i++)
            sound.Add(Bubble(random, size), 0.04 + (0.4 * size * random.NextDouble()), 0.12 + (0.2 * random.NextDouble()));
        return sound.FadeInOut(0.008, 0.1);
    }

    public static Track Bubble(Random random, double size = 1)
    {
        var hertz = (380 + (620 * random.NextDouble())) / size;
        return Instruments.PitchSlide(hertz, hertz * 1.7, seconds: 0.07, fade: 0.022);
    }

    /// <summary>An envelope over x from 0 to 1 that rises to 1 at the peak and falls back to 0.</summary>
    private static double Envelope(double x, double peak) =>
        x <= 0 || x >= 1 ? 0 : Math.Pow(Math.Sin(Math.PI / 2 * (x < peak ? x / peak : (1 - x) / (1 - peak))), 2);
}
