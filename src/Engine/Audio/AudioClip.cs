using Driftrow.Engine.Resources;

namespace Driftrow.Engine.Audio;

/// <summary>A recorded sound as plain samples; the frames of a stereo clip hold left, then right.</summary>
public sealed class AudioClip
{
    private readonly string name;
    private readonly int rate;
    private readonly int channels;
    private readonly Lazy<short[]> samples;

    public AudioClip(string name, int rate, int channels, short[] samples)
        : this(name, rate, channels, samples.Length / channels, () => samples) { }

    /// <param name="unpack">Gives the samples when they are first heard, since long clips take a while to unpack.</param>
    internal AudioClip(string name, int rate, int channels, int frameCount, Func<short[]> unpack)
    {
        this.name = name;
        this.rate = rate;
        this.channels = channels;
        FrameCount = frameCount;
        samples = new Lazy<short[]>(unpack);
    }

    public string Name => name;

    /// <summary>Frames in a second.</summary>
    public int Rate => rate;

    /// <summary>1 or 2.</summary>
    public int Channels => channels;

    public int FrameCount { get; }

    public ReadOnlySpan<short> Samples => Unpacked;

    internal short[] Unpacked => samples.Value;

    /// <summary>A clip that comes with the app, such as "sounds/coin-1"; a silent one when there is none.</summary>
    public static AudioClip Load(string name)
    {
        if (ResourceStore.Bytes(name) is { } file)
            return WavFile.Read(name, file);
        EngineLog.Warning($"There is no sound \"{name}\".");
        return new AudioClip(name, 8000, 1, new short[80]);
    }

    public override string ToString() => name;
}
