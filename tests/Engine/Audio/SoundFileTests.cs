/*
 * Checks the shipped wav files for loudness and clean ends, and the codec by packing and unpacking
 * a sine. Test names come from the sounds folder beside the test program, so a new file is covered
 * without a change here.
 */
using System.IO;
using Driftrow.Engine.Audio;
using Driftrow.Engine.Headless;
using Driftrow.Engine.Resources;

namespace Driftrow.Tests.Audio;

/// <summary>The sound files that ship.</summary>
public sealed class SoundFileTests
{
    private static readonly string folder = Path.Combine(AppContext.BaseDirectory, "assets", "sounds");

    public static TheoryData<string> Names =>
        [.. Directory.GetFiles(folder, "*.wav").Select(path => "sounds/" + Path.GetFileNameWithoutExtension(path))];

    [Theory]
    [MemberData(nameof(Names))]
    public void It_neither_clips_nor_clicks_where_it_begins_and_ends(string name)
    {
        using var app = new HeadlessApp();
        Assert.True(ResourceStore.Has(name));
        var clip = AudioClip.Load(name);
        var samples = clip.Samples.ToArray();
        // The cast matters: Math.Abs of a short throws for -32768, while an int has room for
        // 32768.
        Assert.InRange(samples.Max(s => Math.Abs((int)s)), 1000, 25000);

        // Played once it begins and ends in silence, as a loop its end leads into its beginning; both leave no jump.
        var usual = Enumerable
            .Range(clip.Channels, samples.Length - clip.Channels)
            .Max(i => Math.Abs(samples[i] - samples[i - clip.Channels]));
        // Samples of the channels alternate, so ^clip.Channels is the first channel in the last
        // frame. If the largest step inside is 600, end and beginning may differ by 300.
        Assert.InRange(Math.Abs(samples[0] - samples[^clip.Channels]), 0, usual / 2);
    }

    [Fact]
    public void Packed_samples_stay_close_to_the_sound()
    {
        var packer = new AdpcmCodec(0, 0);
        var unpacker = new AdpcmCodec(0, 0);
        for (var i = 0; i < 2000; i++)
        {
            var wanted = (short)(8000 * Math.Sin(i * 0.05));
            var heard = unpacker.Decode(packer.Encode(wanted));
            // The codec starts from zero and needs some samples to adapt to the sine, so the first
            // 51 are not judged.
            if (i > 50)
                Assert.InRange(heard - wanted, -150, 150);
        }
    }
}
