/*
 * Puts the preference file through restarts, kills, damage, a second opener and a blocked write,
 * on a real folder. Open creates a new PreferenceFile on that folder and returns the loaded
 * values; changes go in through Add and are on disk after Close. A store has to be closed before
 * the next Open, since a second one at the same time is refused. The kill test runs this assembly
 * as a separate program, in which SteadyWriter writes until it is killed, and compares its frame
 * file with the stored preferences.
 */
using System.Diagnostics;
using System.IO;
using System.Threading.Tasks;
using Driftrow.Engine.Storage;
using Xunit.Abstractions;

namespace Driftrow.Tests.Storage;

public sealed class PreferenceFileTests(ITestOutputHelper output)
{
    /// <summary>
    /// Shared by all stores of one test and passed to the writer process, so that each start finds
    /// what the last one left.
    /// </summary>
    private readonly string folder = Folders.Temporary().UserData;

    /// <summary>Set DRIFTROW_KILLS for a longer run.</summary>
    [Fact]
    public async Task A_kill_at_any_moment_loses_a_second_at_most()
    {
        var kills = int.Parse(Environment.GetEnvironmentVariable("DRIFTROW_KILLS") ?? "5");
        // Counted in frames, of which SteadyWriter.Rate make a second.
        var worst = 0L;
        var stored = 0;
        for (var i = 0; i < kills; i++)
        {
            // The folder is the one argument that the program's Main expects.
            using var writer = Process.Start(
                new ProcessStartInfo("dotnet", ["exec", GetType().Assembly.Location, folder])
                {
                    RedirectStandardOutput = true,
                    RedirectStandardError = true,
                }
            )!;
            // Every other kill may hit the start; the rest hit an app that has been running for a while.
            if (i % 2 == 0)
                await Task.WhenAny(writer.WaitForExitAsync(), Pause(Random.Next(1500)));
            // Zero lines for even rounds, 30 to 59 for odd ones, at one line a frame. If the
            // writer dies, ReadLineAsync gives null at once, so the loop still ends and the
            // assertion below reports the death.
            for (var frames = i % 2 * (SteadyWriter.Rate + Random.Next(SteadyWriter.Rate)); frames > 0; frames--)
                await writer.StandardOutput.ReadLineAsync();
            // The error output is read only after an exit, because reading to the end would wait
            // for a running process.
            Assert.False(writer.HasExited, writer.HasExited ? writer.StandardError.ReadToEnd() : "");
            writer.Kill();
            // Kill doesn't wait for the end, and the writer must have let go of the folder before
            // it is opened here.
            await writer.WaitForExitAsync();
            var (began, last) = SteadyWriter.ReadFrames(folder);
            // The first kills may come before the first frame.
            if (last == 0)
                continue;

            var values = Open(out var store);
            Assert.Equal(PreferenceProblem.None, store.Problem);
            // The writer sets both in the same frame, so a difference would mean that a frame was
            // stored by half.
            Assert.Equal(values.GetValueOrDefault(SteadyWriter.First), values.GetValueOrDefault(SteadyWriter.Second));
            store.Close();
            // A run too short to store anything lost its whole length.
            var kept = long.Parse((string)values.GetValueOrDefault(SteadyWriter.First, "0"));
            // A smaller number was left by an earlier run.
            if (kept >= began)
                stored++;
            // If a run began at 101 and ended at 160, a stored 140 means 20 lost frames. A stored
            // 80 is from an earlier run, so the loss is counted from 100 and is the run's whole 60
            // frames.
            worst = Math.Max(worst, last - Math.Max(kept, began - 1));
        }

        output.WriteLine($"{kills} kills, {stored} of them after something was stored, at most {worst} frames lost");
        Assert.InRange(worst, 0, SteadyWriter.Rate);
        // Without a single stored run the limit above would prove little.
        Assert.InRange(stored, 1, kills);
    }

    [Fact]
    public void Values_come_back_as_they_were_written()
    {
        // Names and texts that storage libraries like to cut or change.
        var values = new Dictionary<string, object>
        {
            ["int"] = int.MinValue,
            ["float"] = 0.1f,
            ["nan"] = float.NaN,
            ["endless"] = float.NegativeInfinity,
            ["whole"] = 3f,
            ["text"] = "4",
            ["empty"] = "",
            ["Text"] = "two lines\n\"quoted\" ümlaut 🦈",
            ["nul"] = "a\0b",
            ["half"] = "\ud83e!",
            [""] = 1,
        };
        var written = new PreferenceChanges();
        foreach (var (name, value) in values)
            written.Values[name] = value;
        // Null stands for a deletion, so this name must not come back; the count below checks
        // that.
        written.Values["gone"] = null;
        Open(out var store);
        store.Add(written);
        store.Close();

        var read = Open(out store);
        store.Close();
        Assert.Equal(PreferenceProblem.None, store.Problem);
        Assert.Equal(values.Count, read.Count);
        foreach (var (name, value) in values)
        {
            // Half a character can't be stored; a question mark in a box takes its place.
            Assert.Equal(name == "half" ? "\ufffd!" : value, read[name]);
        }
    }

    [Theory]
    [InlineData("emptied")]
    [InlineData("cut in half")]
    [InlineData("cut at a page")]
    [InlineData("all zeros")]
    [InlineData("a block of zeros")]
    [InlineData("a few zeros in a long text")]
    [InlineData("other content")]
    [InlineData("removed")]
    [ExpectsError("The preferences were damaged")]
    public void A_damaged_file_falls_back_to_the_last_good_start(string damage)
    {
        // The third run starts with 200 and ends with 300. The copy dates from a good start, so
        // 200 is what comes back once the file is damaged.
        Write("money", "100");
        Write("money", "200");
        Write("money", "300");
        Damage(Path.Combine(folder, "preferences.db"), damage);

        var values = Open(out var store);
        Assert.Equal(PreferenceProblem.RestoredFromCopy, store.Problem);
        Assert.Equal("200", values["money"]);
        // The damaged file is kept beside the new one, unless there was no file to keep.
        Assert.Equal(damage != "removed", File.Exists(store.Path + ".damaged"));
        store.Close();

        // A second start without a problem shows that the restored values were written back and
        // not just held in memory.
        Assert.Equal("200", Open(out store)["money"]);
        Assert.Equal(PreferenceProblem.None, store.Problem);
        store.Close();
    }

    [Fact]
    public void A_second_copy_of_the_app_is_refused()
    {
        Open(out var store);
        Assert.Throws<PreferencesInUseException>(() => Open(out _));
        store.Close();
    }

    [Fact]
    [ExpectsError("can't be written")]
    public void A_file_that_cannot_be_written_is_loaded_and_not_replaced_by_the_older_copy()
    {
        Write("money", "20000");
        Write("money", "77777");
        var path = new PreferenceFile(folder).Path;
        // File rights don't hold for root; a folder in the place of the write-ahead log stops everybody.
        Directory.CreateDirectory(path + "-wal");

        Assert.Equal("77777", Open(out var store)["money"]);
        Assert.Equal(PreferenceProblem.CannotWrite, store.Problem);
        // The change is taken without an exception but doesn't reach the disk.
        store.Add(new PreferenceChanges { Values = { ["money"] = "1" } });
        store.Flush();
        store.Close();

        Directory.Delete(path + "-wal");
        // Neither the refused "1" nor the copy's 20000 has replaced the value.
        Assert.Equal("77777", Open(out store)["money"]);
        store.Close();
    }

    private static void Damage(string path, string damage)
    {
        var bytes = File.ReadAllBytes(path);
        switch (damage)
        {
            case "emptied":
                bytes = [];
                break;
            case "cut in half":
                bytes = bytes[..(bytes.Length / 2)];
                break;
            case "cut at a page":
                bytes = bytes[..^4096];
                break;
            case "all zeros":
                Array.Clear(bytes);
                break;
            case "a block of zeros":
                // Rounds the middle down to the start of a block: for 45056 bytes, 22528 / 4096 is
                // 5, so zeros begin at 20480.
                Array.Clear(bytes, bytes.Length / 2 / 4096 * 4096, 4096);
                break;
            case "a few zeros in a long text":
                // Hits the inside of the filler that Write stores, so the text changes while what
                // surrounds it stays whole.
                Array.Clear(bytes, bytes.AsSpan().IndexOf("xxxxxxxxxxxxxxxxxxxx"u8) + 20, 9);
                break;
            case "other content":
                new Random(1).NextBytes(bytes);
                break;
            default:
                File.Delete(path);
                // Returns early, since the write below would create the file again.
                return;
        }

        File.WriteAllBytes(path, bytes);
    }

    /// <summary>One whole run of an app that writes a value.</summary>
    private void Write(string name, string value)
    {
        Open(out var store);
        // The filler spreads the file over several blocks of 4096 bytes, so that cuts and zeros
        // leave other parts intact.
        var changes = new PreferenceChanges { Values = { [name] = value, ["filler"] = new string('x', 20_000) } };
        store.Add(changes);
        store.Close();
    }

    private static Random Random { get; } = new(1);

    private static async Task Pause(int milliseconds)
    {
        // A timer refuses a period of zero, which the random number can be.
        using var timer = new System.Threading.PeriodicTimer(TimeSpan.FromMilliseconds(milliseconds + 1));
        await timer.WaitForNextTickAsync();
    }

    private Dictionary<string, object> Open(out PreferenceFile store)
    {
        store = new PreferenceFile(folder);
        return store.Open();
    }
}
