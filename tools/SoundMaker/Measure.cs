using Driftrow.SoundMaker.Synth;

namespace Driftrow.SoundMaker;

/// <summary>Loudness and spectrum measurements of a sound.</summary>
/// <param name="Loudness">The frequency-weighted RMS level of the loudest 200 ms, in decibels.</param>
/// <param name="Peak">The highest sample, in decibels.</param>
/// <param name="Brightness">The RMS frequency in hertz.</param>
/// <param name="Sharpness">The percentage of the power above 5 kHz. High values sound harsh.</param>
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

    /// <summary>Estimates the RMS frequency from the differences between consecutive samples.</summary>
    private static double MiddleFrequency(Track sound)
    {
        double changes = 0;
        for (var i = 1; i < sound.Samples.Length; i++)
            changes += Math.Pow(sound.Samples[i] - sound.Samples[i - 1], 2);
        return Math.Sqrt(changes / Power(sound)) * Track.Rate / Math.Tau;
    }
}
