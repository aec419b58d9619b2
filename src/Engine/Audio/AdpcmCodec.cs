namespace Driftrow.Engine.Audio;

/// <summary>
/// IMA ADPCM encoder and decoder for one channel. Each sample is a 4-bit difference from the previous one, with an adaptive step size.
/// </summary>
public struct AdpcmCodec(short sample, int stepIndex)
{
    private static readonly short[] stepSizes =
    [
        7,
        8,
        9,
        10,
        11,
        12,
        13,
        14,
        16,
        17,
        19,
        21,
        23,
        25,
        28,
        31,
        34,
        37,
        41,
        45,
        50,
        55,
        60,
        66,
        73,
        80,
        88,
        97,
        107,
        118,
        130,
        143,
        157,
        173,
        190,
        209,
        230,
        253,
        279,
        307,
        337,
        371,
        408,
        449,
        494,
        544,
        598,
        658,
        724,
        796,
        876,
        963,
        1060,
        1166,
        1282,
        1411,
        1552,
        1707,
        1878,
        2066,
        2272,
        2499,
        2749,
        3024,
        3327,
        3660,
        4026,
        4428,
        4871,
        5358,
        5894,
        6484,
        7132,
        7845,
        8630,
        9493,
        10442,
        11487,
        12635,
        13899,
        15289,
        16818,
        18500,
        20350,
        22385,
        24623,
        27086,
        29794,
        32767,
    ];

    private static readonly int[] stepIndexChanges = [-1, -1, -1, -1, 2, 4, 6, 8];

    public short Sample { get; private set; } = sample;

    public int StepIndex { get; private set; } = Math.Clamp(stepIndex, 0, stepSizes.Length - 1);

    /// <summary>Decodes a 4-bit code and returns the next sample.</summary>
    public short Decode(int code)
    {
        var size = stepSizes[StepIndex];
        var step = (size >> 3) + ((code & 4) != 0 ? size : 0) + ((code & 2) != 0 ? size >> 1 : 0) + ((code & 1) != 0 ? size >> 2 : 0);
        Sample = (short)Math.Clamp((code & 8) != 0 ? Sample - step : Sample + step, short.MinValue, short.MaxValue);
        StepIndex = Math.Clamp(StepIndex + stepIndexChanges[code & 7], 0, stepSizes.Length - 1);
        return Sample;
    }

    /// <summary>Encodes a sample as the nearest 4-bit code and advances the state as the decoder would.</summary>
    public int Encode(short target)
    {
        var difference = target - Sample;
        var code = Math.Min(7, Math.Abs(difference) * 4 / stepSizes[StepIndex]) | (difference < 0 ? 8 : 0);
        Decode(code);
        return code;
    }
}
