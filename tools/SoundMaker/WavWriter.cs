/*
 * Turns float samples into 16-bit values and writes them behind a RIFF header, either directly as
 * mono PCM or packed into 4-bit stereo ADPCM blocks. Both paths share WriteHeader, which needs the
 * data size up front because nothing is patched afterwards. For a loop, the duration should come
 * from LoopSeconds before synthesis, since WriteLoop stores whole blocks only.
 */
using System.IO;
using Driftrow.Engine.Audio;
using Driftrow.SoundMaker.Synth;

namespace Driftrow.SoundMaker;

/// <summary>Writes the two WAV formats that the engine reads: 16-bit mono PCM and stereo ADPCM.</summary>
internal static class WavWriter
{
    private const int BlockSize = 2048;
    /// <summary>
    /// Each block starts with 8 bytes of header, 4 per channel, which hold the first frame. The
    /// other 2040 bytes hold one frame each, as two 4-bit codes, giving 2041 frames.
    /// </summary>
    private const int FramesPerBlock = 1 + ((BlockSize - 8) / 8 * 8);

    public static void Write(string path, Track sound)
    {
        using var file = new BinaryWriter(File.Create(path));
        WriteHeader(file, WavFile.PcmFormat, channels: 1, blockSize: 2, bits: 16, Track.SampleRate * 2, sound.Samples.Length * 2);
        foreach (var sample in sound.Samples)
            file.Write(ToPcm16(sample));
    }

    /// <summary>Writes a stereo loop as ADPCM. Its length must be a whole number of blocks; see <see cref="LoopSeconds"/>.</summary>
    public static void WriteLoop(string path, Track left, Track right)
    {
        // Integer division drops frames that do not fill a block. The count comes from the left
        // track, so the right one must be at least as long.
        var blocks = left.Samples.Length / FramesPerBlock;
        using var file = new BinaryWriter(File.Create(path));
        WriteHeader(
            file,
            WavFile.AdpcmFormat,
            channels: 2,
            BlockSize,
            bits: 4,
            Track.SampleRate * BlockSize / FramesPerBlock,
            blocks * BlockSize
        );
        var states = new AdpcmCodec[2];
        for (var block = 0; block < blocks; block++)
            WriteBlock(file, [left.Samples, right.Samples], block * FramesPerBlock, states);
    }

    /// <summary>Rounds a duration to a whole number of ADPCM blocks.</summary>
    public static double LoopSeconds(double wanted) =>
        Math.Round(wanted * Track.SampleRate / FramesPerBlock) * FramesPerBlock / Track.SampleRate;

    private static void WriteBlock(BinaryWriter file, float[][] channels, int start, AdpcmCodec[] states)
    {
        for (var c = 0; c < 2; c++)
        {
            // The block restarts from an exact sample, which stops coding errors from building up
            // across blocks, while the step index carries over so that the step size stays adapted
            // to the signal.
            states[c] = new AdpcmCodec(ToPcm16(channels[c][start]), states[c].StepIndex);
            file.Write(states[c].Sample);
            file.Write((short)states[c].StepIndex);
        }

        // Channels alternate in runs of 8 frames, 4 bytes for left and then 4 for right. Counting
        // starts at 1 because the header already holds frame 0.
        for (var i = 1; i < FramesPerBlock; i += 8)
        {
            for (var c = 0; c < 2; c++)
            {
                for (var pair = 0; pair < 8; pair += 2)
                {
                    // Encode advances the channel's state, so samples must be encoded in time
                    // order; the earlier one goes into the low four bits.
                    var low = states[c].Encode(ToPcm16(channels[c][start + i + pair]));
                    file.Write((byte)(low | (states[c].Encode(ToPcm16(channels[c][start + i + pair + 1])) << 4)));
                }
            }
        }
    }

    private static void WriteHeader(BinaryWriter file, int format, int channels, int blockSize, int bits, int bytesPerSecond, int bytes)
    {
        // An ADPCM header also stores the number of frames per block.
        var isAdpcm = format == WavFile.AdpcmFormat;
        file.Write("RIFF"u8);
        // The RIFF size leaves out its own first 8 bytes: 4 for "WAVE", 8 + 16 for the format
        // chunk and 8 for the data chunk header make 36, and ADPCM adds 4.
        file.Write((isAdpcm ? 40 : 36) + bytes);
        file.Write("WAVEfmt "u8);
        file.Write(isAdpcm ? 20 : 16);
        file.Write((short)format);
        file.Write((short)channels);
        file.Write(Track.SampleRate);
        file.Write(bytesPerSecond);
        file.Write((short)blockSize);
        file.Write((short)bits);
        if (isAdpcm)
        {
            file.Write((short)2);
            file.Write((short)FramesPerBlock);
        }

        file.Write("data"u8);
        file.Write(bytes);
    }

    /// <summary>
    /// Clamping comes first because louder samples would not fit into a short; 1.5 becomes 32767,
    /// just as 1 does.
    /// </summary>
    private static short ToPcm16(float sample) => (short)Math.Round(Math.Clamp(sample, -1, 1) * 32767);
}
