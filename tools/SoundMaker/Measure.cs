using Driftrow.SoundMaker.Synth;

namespace Driftrow.SoundMaker;

/// <summary>What an ear would say of a sound, in numbers.</summary>
/// <param name="Loudness">Of its loudest fifth of a second, in decibels, with the ear's own weight for each pitch.</param>
/// <param name="Peak">The highest sample, in decibels.</param>
/// <param name="Brightness">The middle of the spectrum in hertz.</param>
/// <param name="Sharpness">How much of it lies above 5 kHz, in percent: what tires an ear.</param>
internal readonly record struct Measure(double Loudness, double Peak, double Brightness, double Sharpness)
{
    private const double Moment = 0.2;

    public static Measure Of(Track sound)
    {
        var peak = sound.Samples.Max(Math.Abs);
        var heard = new Track(sound.Seconds).Add(sound).Filter(Filter.HighShelf(1682, 4)).Filter(Filter.High(38, 0.5));
        var high = new Track(sound.Seconds).Add(sound).Filter(Filter.High(5000)).Filter(Filter.High(5000));
        var all = Power(sound);
        var sharp = Power(high);
        return new(Decibels(Math.Sqrt(LoudestMoment(heard))), Decibels(peak), MiddleFrequency(sound), 100 * sharp / all);
    }

    private static double Decibels(double value) => 20 * Math.Log10(Math.Max(value, 1e-6));

    private static double Power(Track sound) => sound.Samples.Sum(s => (double)s * s);

    private static double LoudestMoment(Track sound)
    {
        var window = (int)(Moment * Track.Rate);
        double sum = 0,
            most = 0;
        for (var i = 0; i < sound.Samples.Length; i++)
        {
            sum += sound.Samples[i] * sound.Samples[i];
            if (i >= window)
                sum -= sound.Samples[i - window] * sound.Samples[i - window];
            most = Math.Max(most, sum);
        }

        return most / window;
    }

    /// <summary>The quicker a sound changes from sample to sample, the higher it is.</summary>
    private static double MiddleFrequency(Track sound)
    {
        double changes = 0;
        for (var i = 1; i < sound.Samples.Length; i++)
            changes += Math.Pow(sound.Samples[i] - sound.Samples[i - 1], 2);
        return Math.Sqrt(changes / Power(sound)) * Track.Rate / Math.Tau;
    }
}
