using Driftrow.SoundMaker.Synth;

namespace Driftrow.SoundMaker;

/// <summary>Loudness and spectrum measurements of a sound.</summary>
/// <param name="Loudness">The frequency-weighted RMS level of the loudest 200 ms, in decibels.</param>
/// <param name="Peak">The highest sample, in decibels.</param>
/// <param name="Frequency">The RMS frequency in hertz.</param>
/// <param name="HighFrequencyPercent">The percentage of the power above 5 kHz. High values sound harsh.</param>
internal readonly record struct SoundMetrics(double Loudness, double Peak, double Frequency, double HighFrequencyPercent)
{
    private const double WindowSeconds = 0.2;

    public static SoundMetrics Of(Track sound)
    {
        var peak = sound.Samples.Max(Math.Abs);
        var weighted = new Track(sound.Seconds).Add(sound).Filter(Filter.HighShelf(1682, 4)).Filter(Filter.HighPass(38, 0.5));
        var high = new Track(sound.Seconds).Add(sound).Filter(Filter.HighPass(5000)).Filter(Filter.HighPass(5000));
        var totalPower = Power(sound);
        var highPower = Power(high);
        return new(Decibels(Math.Sqrt(MaxWindowPower(weighted))), Decibels(peak), RmsFrequency(sound), 100 * highPower / totalPower);
    }

    private static double Decibels(double value) => 20 * Math.Log10(Math.Max(value, 1e-6));

    private static double Power(Track sound) => sound.Samples.Sum(s => (double)s * s);

    private static double MaxWindowPower(Track sound)
    {
        var window = (int)(WindowSeconds * Track.SampleRate);
        double sum = 0,
            max = 0;
        for (var i = 0; i < sound.Samples.Length; i++)
        {
            sum += sound.Samples[i] * sound.Samples[i];
            if (i >= window)
                sum -= sound.Samples[i - window] * sound.Samples[i - window];
            max = Math.Max(max, sum);
        }

        return max / window;
    }

    /// <summary>Estimates the RMS frequency from the differences between consecutive samples.</summary>
    private static double RmsFrequency(Track sound)
    {
        double changes = 0;
        for (var i = 1; i < sound.Samples.Length; i++)
            changes += Math.Pow(sound.Samples[i] - sound.Samples[i - 1], 2);
        return Math.Sqrt(changes / Power(sound)) * Track.SampleRate / Math.Tau;
    }
}
