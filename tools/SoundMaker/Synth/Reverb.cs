namespace Driftrow.SoundMaker.Synth;

/// <summary>A small-room reverb: four parallel comb filters followed by two all-pass filters.</summary>
internal static class Reverb
{
    private static readonly double[] combDelays = [0.0297, 0.0371, 0.0411, 0.0437];
    private static readonly double[] allPassDelays = [0.0050, 0.0017];

    /// <param name="wetLevel">The level of the reverb that is added to the sound.</param>
    /// <param name="delayOffset">Seconds added to every delay, so that the left and right channels differ.</param>
    /// <param name="isLoop">Whether the reverb tail wraps around to the start.</param>
    public static Track Apply(Track dry, double wetLevel, double delayOffset = 0, bool isLoop = false)
    {
        var length = dry.Samples.Length;
        var passes = isLoop ? 2 : 1;
        var wet = new Track(length);
        foreach (var combDelay in combDelays)
            AddCombFilter(dry.Samples, wet.Samples, ToSamples(combDelay + delayOffset), passes);
        foreach (var allPassDelay in allPassDelays)
            wet = AllPass(wet.Samples, ToSamples(allPassDelay + delayOffset), passes);
        for (var i = 0; i < length; i++)
            dry.Samples[i] += wet.Samples[i] * (float)wetLevel * 0.25f;
        return dry;
    }

    private static int ToSamples(double seconds) => (int)(seconds * Track.SampleRate);

    private static void AddCombFilter(float[] dry, float[] wet, int delay, int passes)
    {
        var delayLine = new float[delay];
        float lowPassed = 0;
        for (var i = 0; i < dry.Length * passes; i++)
        {
            var delayed = delayLine[i % delay];
            // A low-pass filter in the feedback path makes high frequencies decay faster.
            lowPassed += (delayed - lowPassed) * 0.45f;
            delayLine[i % delay] = dry[i % dry.Length] + (lowPassed * 0.78f);
            if (i >= dry.Length * (passes - 1))
                wet[i % dry.Length] += delayed;
        }
    }

    private static Track AllPass(float[] sound, int delay, int passes)
    {
        var delayLine = new float[delay];
        var output = new Track(sound.Length);
        for (var i = 0; i < sound.Length * passes; i++)
        {
            var delayed = delayLine[i % delay];
            var input = sound[i % sound.Length] + (delayed * 0.5f);
            delayLine[i % delay] = input;
            output.Samples[i % sound.Length] = delayed - (input * 0.5f);
        }

        return output;
    }
}
