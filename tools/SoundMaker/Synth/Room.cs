namespace Driftrow.SoundMaker.Synth;

/// <summary>A small-room reverb: four parallel comb filters followed by two all-pass filters.</summary>
internal static class Room
{
    private static readonly double[] Echoes = [0.0297, 0.0371, 0.0411, 0.0437];
    private static readonly double[] Smears = [0.0050, 0.0017];

    /// <param name="share">The level of the reverb that is added to the sound.</param>
    /// <param name="side">Seconds added to every delay, so that the left and right channels differ.</param>
    /// <param name="isLoop">Whether the reverb tail wraps around to the start.</param>
    public static Track Reverberate(Track dry, double share, double side = 0, bool isLoop = false)
    {
        var length = dry.Samples.Length;
        var rounds = isLoop ? 2 : 1;
        var wet = new Track(length);
        foreach (var echo in Echoes)
            AddEchoes(dry.Samples, wet.Samples, Frames(echo + side), rounds);
        foreach (var smear in Smears)
            wet = Smear(wet.Samples, Frames(smear + side), rounds);
        for (var i = 0; i < length; i++)
            dry.Samples[i] += wet.Samples[i] * (float)share * 0.25f;
        return dry;
    }

    private static int Frames(double seconds) => (int)(seconds * Track.Rate);

    private static void AddEchoes(float[] dry, float[] wet, int delay, int rounds)
    {
        var line = new float[delay];
        float soft = 0;
        for (var i = 0; i < dry.Length * rounds; i++)
        {
            var back = line[i % delay];
            // A low-pass filter in the feedback path makes high frequencies decay faster.
            soft += (back - soft) * 0.45f;
            line[i % delay] = dry[i % dry.Length] + (soft * 0.78f);
            if (i >= dry.Length * (rounds - 1))
                wet[i % dry.Length] += back;
        }
    }

    private static Track Smear(float[] sound, int delay, int rounds)
    {
        var line = new float[delay];
        var smeared = new Track(sound.Length);
        for (var i = 0; i < sound.Length * rounds; i++)
        {
            var back = line[i % delay];
            var here = sound[i % sound.Length] + (back * 0.5f);
            line[i % delay] = here;
            smeared.Samples[i % sound.Length] = back - (here * 0.5f);
        }

        return smeared;
    }
}
