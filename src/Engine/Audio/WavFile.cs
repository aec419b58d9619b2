using System.Buffers.Binary;
using System.IO;

namespace Driftrow.Engine.Audio;

/// <summary>Reads sound files of the plainest kind: whole samples of 16 bits, one channel or two.</summary>
public static class WavFile
{
    private const int PlainSamples = 1;

    public static AudioClip Read(string name, ReadOnlySpan<byte> file)
    {
        var format = Chunk(name, file, "fmt "u8);
        var data = Chunk(name, file, "data"u8);
        if (format.Length < 16) throw Bad(name, "its format is cut short");
        var kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
        var channels = BinaryPrimitives.ReadUInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        var bits = BinaryPrimitives.ReadUInt16LittleEndian(format[14..]);
        if (kind != PlainSamples || bits != 16 || channels is not (1 or 2) || rate <= 0)
        {
            throw Bad(name, "only plain 16-bit samples in one or two channels can be played");
        }

        var samples = new short[data.Length / 2 / channels * channels];
        for (var i = 0; i < samples.Length; i++) samples[i] = BinaryPrimitives.ReadInt16LittleEndian(data[(i * 2)..]);
        return new AudioClip(name, rate, channels, samples);
    }

    private static ReadOnlySpan<byte> Chunk(string name, ReadOnlySpan<byte> file, ReadOnlySpan<byte> id)
    {
        if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8)) throw Bad(name, "it is no wave file");
        var rest = file[12..];
        while (rest.Length >= 8)
        {
            var length = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]), (uint)rest.Length - 8);
            if (rest.StartsWith(id)) return rest.Slice(8, length);
            // Chunks begin at even places.
            rest = rest[Math.Min(rest.Length, 8 + length + (length & 1))..];
        }

        throw Bad(name, "a part is missing");
    }

    private static InvalidDataException Bad(string name, string why) => new($"The sound \"{name}\" can't be read: {why}.");
}
