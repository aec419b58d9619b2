/*
 * Plays made-up clips through a HeadlessApp whose sound device is a Loudspeaker, and checks the
 * samples that come out. Sound moves on by 100 samples with each call of Hear, not with app steps,
 * so the number of Hear calls decides where a clip stands. Clips and device both run at 1000
 * samples a second, which makes a clip's index match the heard sample. The last two tests need no
 * loudspeaker: one runs on the app's clock, the other reads bytes.
 */
using System.IO;
using System.Numerics;
using Driftrow.Engine;
using Driftrow.Engine.Audio;
using Driftrow.Engine.Headless;

namespace Driftrow.Tests.Audio;

public sealed class AudioTests : IDisposable
{
    /// <summary>Half a second that rises evenly, so that a sample tells its place.</summary>
    private static readonly AudioClip ramp = new("ramp", 1000, 1, Enumerable.Range(0, 500).Select(i => (short)(i * 32)).ToArray());

    /// <summary>
    /// A constant 16384 / 32768 = 0.5, so what is heard divided by 0.5 is the gain in force.
    /// </summary>
    private static readonly AudioClip steady = new("steady", 1000, 1, Enumerable.Repeat((short)16384, 1000).ToArray());

    private readonly Loudspeaker speaker = new();
    private readonly HeadlessApp app;

    public AudioTests() => app = new HeadlessApp(platform: new HostPlatform { Sound = speaker });

    public void Dispose() => app.Dispose();

    /// <summary>
    /// Loops by default, so that a clip of a second or less does not run out in the middle of a
    /// test.
    /// </summary>
    private static AudioSource Source(AudioClip clip, Mixer? mixer = null) =>
        new SceneObject("source").Add<AudioSource>(s =>
        {
            s.Clip = clip;
            s.Loops = true;
            s.Output = mixer;
        });

    [Fact]
    public void A_muted_mixer_silences_loops_but_not_single_sounds()
    {
        var mixer = new Mixer();
        var loop = Source(steady, mixer);
        loop.Play();
        mixer.Set("masterVolume", -20);
        // The first tenth may still hold the change of volume, so the end of the second is
        // measured: 0.5 at -20 dB is 0.5 * 0.1 = 0.05.
        speaker.Hear();
        Assert.Equal(0.05f, speaker.Hear()[^1], 3);

        mixer.Set("masterVolume", -80);
        speaker.Hear();
        Assert.All(speaker.Hear(), s => Assert.Equal(0, s));
        Assert.True(loop.IsPlaying);
        // PlayAt is given no mixer, so the -80 above does not touch it: 0.5 * 0.5 = 0.25.
        AudioSource.PlayAt(steady, Vector3.Zero, volume: 0.5f);
        Assert.Equal(0.25f, speaker.Hear()[^1], 3);

        Assert.True(mixer.TryGet("masterVolume", out var volume));
        Assert.Equal(-80, volume);
        Assert.False(mixer.Set("treble", 1));
    }

    [Fact]
    public void A_pause_keeps_the_place_and_a_stop_forgets_it()
    {
        var loop = Source(ramp);
        loop.Play();
        speaker.Hear();
        loop.Pause();
        speaker.Hear();
        Assert.All(speaker.Hear(), s => Assert.Equal(0, s));
        Assert.False(loop.IsPlaying);
        loop.Play();
        // Starting over would end at sample 99. More than sample 250 can only be reached from the
        // kept place.
        Assert.True(speaker.Hear()[^1] > 250 * 32 / 32768f);
        loop.Stop();
        loop.Play();
        speaker.Hear();
        // Two tenths from the start end at sample 199, so the place reached before the stop is
        // gone.
        Assert.Equal(199 * 32 / 32768f, speaker.Hear()[^1], 3);
    }

    [Fact]
    public void Nothing_jumps_when_volumes_change_or_sounds_end()
    {
        var loop = Source(steady);
        loop.Play();
        var heard = new List<float>(speaker.Hear());
        Action[] changes =
        [
            () => loop.Volume = 0.2f,
            loop.Pause,
            loop.Play,
            () => app.Window.IsMinimised = true,
            () => app.Window.IsMinimised = false,
            () => loop.Object.SetActive(false),
        ];
        foreach (var change in changes)
        {
            change();
            app.Step();
            heard.AddRange(speaker.Hear());
        }

        Assert.Equal(0, heard[^1], 3);
        // At 0.02 a sample, going from 0.5 to silence takes at least 25 samples. A change applied
        // at once would show as a step of up to 0.5.
        for (var i = 1; i < heard.Count; i++)
            Assert.InRange(heard[i] - heard[i - 1], -0.02f, 0.02f);
    }

    [Fact]
    public void A_crowd_of_sounds_stays_within_bounds()
    {
        for (var i = 0; i < 50; i++)
            AudioSource.PlayAt(steady, Vector3.Zero);
        for (var i = 0; i < 20; i++)
            Source(steady).Play();
        // Plain adding of 70 sounds at 0.5 would give 35. The lower bound also rules out a crowd
        // that is turned down too far.
        Assert.All(speaker.Hear(), s => Assert.InRange(s, 0.7f, 1));
    }

    [Fact]
    public void Without_a_device_sounds_still_take_their_time()
    {
        using var silent = new HeadlessApp();
        var source = Source(ramp);
        // The ramp lasts 0.5 seconds: still playing after 0.4, over after 0.6. As a loop it would
        // not end.
        source.Loops = false;
        source.Play();
        silent.Run(0.4);
        Assert.True(source.IsPlaying);
        silent.Run(0.2);
        Assert.False(source.IsPlaying);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(20)]
    [InlineData(36)]
    public void A_file_cut_short_says_so(int length)
    {
        byte[] whole =
        [
            .. "RIFF"u8,
            40,
            0,
            0,
            0,
            .. "WAVEfmt "u8,
            16,
            0,
            0,
            0,
            1,
            0,
            1,
            0,
            0x40,
            0x1f,
            0,
            0,
            0x80,
            0x3e,
            0,
            0,
            2,
            0,
            16,
            0,
            .. "data"u8,
            4,
            0,
            0,
            0,
            1,
            0,
            0xff,
            0x7f,
        ];
        // Reading the whole file first shows that the later error comes from the cut and not from
        // the bytes.
        Assert.Equal([1, 32767], WavFile.Read("whole", whole).Samples.ToArray());
        var error = Assert.Throws<InvalidDataException>(() => WavFile.Read("broken", whole[..length]));
        Assert.Contains("broken", error.Message);
    }
}
