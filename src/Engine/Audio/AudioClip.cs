using Driftrow.Engine.Resources;

namespace Driftrow.Engine.Audio;

/// <summary>A sound as 16-bit PCM samples; stereo clips are interleaved left, right.</summary>
public sealed class AudioClip
{
    private readonly string name;
    private readonly int rate;
    private readonly int channels;
    private readonly Lazy<short[]> samples;

    public AudioClip(string name, int rate, int channels, short[] samples)
        : this(name, rate, channels, samples.Length / channels, () => samples) { }

    /// <param name="decode">Decodes the samples on first use, since long clips are slow to decode.</param>
    internal AudioClip(string name, int rate, int channels, int frameCount, Func<short[]> decode)
    {
        this.name = name;
        this.rate = rate;
        this.channels = channels;
        FrameCount = frameCount;
        samples = new Lazy<short[]>(decode);
    }

    public string Name => name;

    /// <summary>The sample rate in frames per second.</summary>
    public int Rate => rate;

    /// <summary>The number of channels: 1 or 2.</summary>
    public int Channels => channels;

    public int FrameCount { get; }

    public ReadOnlySpan<short> Samples => DecodedSamples;

    internal short[] DecodedSamples => samples.Value;

    /// <summary>Loads a clip from the app's resources, such as "sounds/coin-1". Returns a silent clip when it is missing.</summary>
    public static AudioClip Load(string name)
    {
        if (ResourceStore.Bytes(name) is { } file)
            return WavFile.Read(name, file);
        EngineLog.Warning($"There is no sound \"{name}\".");
        return new AudioClip(name, 8000, 1, new short[80]);
    }

    public override string ToString() => name;
}
