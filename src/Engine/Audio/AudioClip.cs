using Driftrow.Engine.Resources;

namespace Driftrow.Engine.Audio;

/// <summary>A recorded sound as plain samples; the frames of a stereo clip hold left, then right.</summary>
public sealed class AudioClip(string name, int rate, int channels, short[] samples)
{
    public string Name => name;

    /// <summary>Frames in a second.</summary>
    public int Rate => rate;

    /// <summary>1 or 2.</summary>
    public int Channels => channels;

    public int FrameCount => samples.Length / channels;

    public float Seconds => (float)FrameCount / rate;

    public ReadOnlySpan<short> Samples => samples;

    /// <summary>A clip that comes with the app, such as "sounds/coin-1"; a silent one when there is none.</summary>
    public static AudioClip Load(string name)
    {
        if (ResourceStore.Bytes(name) is { } file) return WavFile.Read(name, file);
        EngineLog.Warning($"There is no sound \"{name}\".");
        return new AudioClip(name, 8000, 1, new short[80]);
    }

    public override string ToString() => name;
}
