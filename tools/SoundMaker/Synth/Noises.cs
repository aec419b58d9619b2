namespace Driftrow.SoundMaker.Synth;

/// <summary>Sounds of air, water and leaves, made from filtered noise.</summary>
internal static class Noises
{
    public static Track White(Random chance, double seconds)
    {
        var sound = new Track(seconds);
        for (var i = 0; i < sound.Samples.Length; i++)
            sound.Samples[i] = (float)((chance.NextDouble() * 2) - 1);
        return sound;
    }

    /// <summary>A short burst of low-pass noise, for impacts.</summary>
    public static Track Burst(Random chance, double seconds, double hertz) =>
        White(chance, seconds).Shape(t => Math.Exp(-t / seconds * 5)).Filter(Filter.Low(hertz)).Round(0.001, seconds / 3);

    /// <summary>Rushing air: the pitch glides from one frequency to another while the loudness rises and falls.</summary>
    /// <param name="peak">The time of the loudest point, as a fraction of the duration.</param>
    public static Track Whoosh(Random chance, double seconds, double from, double to, double peak = 0.4)
    {
        var noise = White(chance, seconds);
        var result = new Track(seconds);
        // The glide is a crossfade between fixed band-pass filters.
        const int Bands = 8;
        for (var band = 0; band < Bands; band++)
        {
            var place = (band + 0.5) / Bands;
            var part = new Track(seconds).Add(noise).Filter(Filter.Band(from * Math.Pow(to / from, place), 1.6));
            result.Add(part.Shape(t => Math.Exp(-Math.Pow(((t / seconds) - place) * 6, 2))));
        }

        return result.Shape(t => Hump(t / seconds, peak)).Round(0.01, 0.02);
    }

    /// <summary>Rustling leaves: many short noise bursts.</summary>
    public static Track Rustle(Random chance, double seconds, int ticks)
    {
        var sound = new Track(seconds);
        for (var i = 0; i < ticks; i++)
        {
            var at = seconds * 0.8 * Math.Pow(chance.NextDouble(), 1.3);
            sound.Add(Burst(chance, 0.012 + (0.02 * chance.NextDouble()), 3500), at, 0.3 + (0.7 * chance.NextDouble()));
        }

        return sound.Filter(Filter.High(700)).Round(0.004, 0.05);
    }

    /// <summary>A splash: a soft wash of noise, then falling drops.</summary>
    public static Track Splash(Random chance, double size = 1)
    {
        var sound = new Track(0.7 * size);
        sound.Add(
            White(chance, 0.5 * size)
                .Filter(Filter.Band(900 / size, 0.5))
                .Filter(Filter.Low(3000))
                .Shape(t => Hump(t / (0.5 * size), 0.12)),
            0,
            0.8
        );
        for (var i = 0; i < 7; i++)
            sound.Add(Bubble(chance, size), 0.04 + (0.4 * size * chance.NextDouble()), 0.12 + (0.2 * chance.NextDouble()));
        return sound.Round(0.008, 0.1);
    }

    public static Track Bubble(Random chance, double size = 1)
    {
        var hertz = (380 + (620 * chance.NextDouble())) / size;
        return Instruments.Slide(hertz, hertz * 1.7, seconds: 0.07, fade: 0.022);
    }

    /// <summary>An envelope over x from 0 to 1 that rises to 1 at the peak and falls back to 0.</summary>
    private static double Hump(double x, double peak) =>
        x <= 0 || x >= 1 ? 0 : Math.Pow(Math.Sin(Math.PI / 2 * (x < peak ? x / peak : (1 - x) / (1 - peak))), 2);
}
