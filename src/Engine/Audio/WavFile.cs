/*
 * Reads wave files in two stages. Read checks the format at once and computes the frame count from
 * chunk sizes alone, then hands AudioClip a function that decodes the samples on first use. That
 * function looks up the data chunk again, because a lambda can't capture a span, and it holds on
 * to the file array, which must not change in between. The frame counts given here must match the
 * lengths that ReadPcm and DecodeAdpcm produce.
 */
using System.Buffers.Binary;
using System.IO;

namespace Driftrow.Engine.Audio;

/// <summary>Reads mono or stereo WAV files: 16-bit PCM, or IMA ADPCM for long loops.</summary>
public static class WavFile
{
    public const int PcmFormat = 1;
    public const int AdpcmFormat = 0x11;

    public static AudioClip Read(string name, byte[] file)
    {
        var format = FindChunk(name, file, "fmt "u8);
        var length = FindChunk(name, file, "data"u8).Length;
        // The fields read below end with the bit depth, at offsets 14 and 15.
        if (format.Length < 16)
            throw InvalidFile(name, "its format is cut short");
        var kind = BinaryPrimitives.ReadUInt16LittleEndian(format);
        var channels = BinaryPrimitives.ReadUInt16LittleEndian(format[2..]);
        var rate = BinaryPrimitives.ReadInt32LittleEndian(format[4..]);
        var blockSize = BinaryPrimitives.ReadUInt16LittleEndian(format[12..]);
        var bits = BinaryPrimitives.ReadUInt16LittleEndian(format[14..]);
        if (channels is not (1 or 2) || rate <= 0)
            throw InvalidFile(name, "it needs one channel or two");
        // An ADPCM block must hold its headers and at least one whole group of codes per channel,
        // which also rules out dividing by a block size of zero.
        return (kind, bits) switch
        {
            (PcmFormat, 16) => new AudioClip(
                name,
                rate,
                channels,
                length / 2 / channels,
                () => ReadPcm(FindChunk(name, file, "data"u8), channels)
            ),
            (AdpcmFormat, 4) when blockSize > channels * 4 && blockSize % (channels * 4) == 0 => new AudioClip(
                name,
                rate,
                channels,
                length / blockSize * FramesPerBlock(blockSize, channels),
                () => DecodeAdpcm(FindChunk(name, file, "data"u8), channels, blockSize)
            ),
            _ => throw InvalidFile(name, "its samples are of another kind"),
        };
    }

    /// <summary>
    /// Past the header, every 4 bytes of a channel hold 8 codes: a mono block of 256 bytes gives 1
    /// + 252 / 4 * 8 = 505 frames.
    /// </summary>
    private static int FramesPerBlock(int blockSize, int channels) => 1 + ((blockSize - (channels * 4)) / (channels * 4) * 8);

    private static short[] ReadPcm(ReadOnlySpan<byte> data, int channels)
    {
        // Rounds down to whole frames: 7 bytes of stereo hold 3 samples, of which 2 are kept.
        var samples = new short[data.Length / 2 / channels * channels];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = BinaryPrimitives.ReadInt16LittleEndian(data[(i * 2)..]);
        return samples;
    }

    /// <summary>
    /// Decodes IMA ADPCM. A block has one header sample per channel, then groups of 8 codes that alternate between the channels.
    /// </summary>
    private static short[] DecodeAdpcm(ReadOnlySpan<byte> data, int channels, int blockSize)
    {
        var header = channels * 4;
        var framesInBlock = FramesPerBlock(blockSize, channels);
        var samples = new short[data.Length / blockSize * framesInBlock * channels];
        for (int start = 0, frame = 0; start + blockSize <= data.Length; start += blockSize, frame += framesInBlock)
        {
            for (var channel = 0; channel < channels; channel++)
            {
                var first = data[(start + (channel * 4))..];
                // Each block restarts the decoder from its own header, so no state carries over
                // from the block before.
                var state = new AdpcmCodec(BinaryPrimitives.ReadInt16LittleEndian(first), first[2]);
                samples[(frame * channels) + channel] = state.Sample;
                for (var i = 1; i < framesInBlock; i++)
                {
                    // The slice begins at this channel's header, so adding the size of all headers
                    // lands on its first group. In stereo, i = 9 opens the second group at 8 + 8 +
                    // 0 = 16. The low half of a byte comes first.
                    var pair = first[header + ((i - 1) / 8 * header) + ((i - 1) % 8 / 2)];
                    samples[((frame + i) * channels) + channel] = state.Decode((i - 1) % 2 == 0 ? pair & 15 : pair >> 4);
                }
            }
        }

        return samples;
    }

    private static ReadOnlySpan<byte> FindChunk(string name, ReadOnlySpan<byte> file, ReadOnlySpan<byte> id)
    {
        if (file.Length < 12 || !file.StartsWith("RIFF"u8) || !file[8..].StartsWith("WAVE"u8))
            throw InvalidFile(name, "it is no wave file");
        var rest = file[12..];
        while (rest.Length >= 8)
        {
            // Clamping to the bytes left means that a file cut short still yields the part of the
            // chunk it has.
            var length = (int)Math.Min(BinaryPrimitives.ReadUInt32LittleEndian(rest[4..]), (uint)rest.Length - 8);
            if (rest.StartsWith(id))
                return rest.Slice(8, length);
            // Chunks start at even offsets.
            rest = rest[Math.Min(rest.Length, 8 + length + (length & 1))..];
        }

        throw InvalidFile(name, "a part is missing");
    }

    private static InvalidDataException InvalidFile(string name, string reason) => new($"The sound \"{name}\" can't be read: {reason}.");
}
